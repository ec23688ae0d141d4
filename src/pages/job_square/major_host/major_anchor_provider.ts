import { fetchModule, ModuleParam } from "#http/module_api";
import { DefaultJobItemViewModel } from "#jobs/default_job_item_view_model";
import { JobItemRow } from "#jobs/job_item_row";
import { type JobEntity, SecondaryJobsData } from "#jobs/job_records";
import { EmptyItemViewModel } from "#kit/list/empty_rows";
import type { UKBaseItemAdapter } from "#kit/list/item_adapter";
import { type ListPage, UKListViewProvider } from "#kit/list/list_view_provider";
import { RefreshType } from "#kit/page/page_view_provider";
import { px } from "#kit/screen_util";
import type { PageContext } from "#platform/page_context";
import type { MajorHostPageProvider } from "./major_host_page_provider";

const jobsGroup = 1094;
/** Scrolled further, the jobs have left the page's header behind. */
export const headerDistance = 138;

/** Loads the jobs of the chosen platform page by page. */
export class MajorAnchorProvider extends UKListViewProvider {
  #tagIds: string;
  /** The platform whose jobs are on the screen. */
  #shown: { tagIds: string; index: number };

  constructor(
    page: PageContext,
    private readonly host: MajorHostPageProvider,
  ) {
    super(page);
    this.#tagIds = host.tagIds || (host.data?.detailList[0]?.tagIds ?? "");
    this.#shown = { tagIds: this.#tagIds, index: host.selectedIndex };
  }

  override init(): void {
    const presenter = this.stateViewPresenter;
    const text = presenter.noMoreDataText();
    presenter.noMoreDataText = () => (this.data?.[0] instanceof EmptyItemViewModel ? "" : text);
    super.init();
  }

  /** Whether the jobs on the screen are still those of the platform before. */
  get isChanging(): boolean {
    return this.#tagIds !== this.#shown.tagIds;
  }

  changeTab(tagIds: string, index: number): void {
    this.#tagIds = tagIds;
    this.host.select(index);
    if (this.scroller && !this.host.isHeaderInView) this.scroller.scrollTop = headerDistance + 1;
    void (this.data ? this.onRefresh() : this.beginLoading());
    this.safetyNotifyListeners();
  }

  protected override async onRequest(refreshType: RefreshType): Promise<ListPage<UKBaseItemAdapter>> {
    const listIndex = this.host.selectedIndex;
    const params = { pageSize: String(this.pageSize), pageNum: this.pageNum, tagIds: this.#tagIds };
    const page = await fetchModule(new ModuleParam(jobsGroup, SecondaryJobsData, params));
    const jobs = page?.results ?? [];
    const isEnd = page?.isEnd ?? true;
    if (jobs.length === 0 && refreshType !== RefreshType.loadMore) {
      return { items: [new EmptyItemViewModel(this.emptyPageModel.noDataInfo, px(360))], isEnd: true };
    }
    return { items: jobs.map((job, index) => jobRow(job, { index, listIndex })), isEnd };
  }

  protected override onPageSuccess(answer: ListPage<UKBaseItemAdapter>): void {
    this.#shown = { tagIds: this.#tagIds, index: this.host.selectedIndex };
    super.onPageSuccess(answer);
  }

  /** Jobs that can't be had leave those of the platform before on the screen, under its own tab. */
  protected override async onError(error: unknown): Promise<void> {
    if (this.data && this.isChanging) {
      this.#tagIds = this.#shown.tagIds;
      this.host.select(this.#shown.index);
    }
    await super.onError(error);
  }
}

function jobRow(job: JobEntity, distinctFields: { index: number; listIndex: number }): JobItemRow {
  return new JobItemRow(new DefaultJobItemViewModel(job, { positionId: "220010010000", distinctFields }));
}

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

const jobsGroup = 1094;
/** Scrolled further, the jobs have left the page's header behind. */
export const headerDistance = 138;

export interface PlatformChoice {
  /** Of the platform's tab. */
  index: number;
  /** The tags that select its jobs. */
  tagIds: string;
}

/** Loads the jobs of the chosen platform page by page. */
export class MajorAnchorProvider extends UKListViewProvider<UKBaseItemAdapter, PlatformChoice> {
  constructor(page: PageContext, first: PlatformChoice) {
    super(page);
    this.choice = first;
  }

  override init(): void {
    const presenter = this.stateViewPresenter;
    const text = presenter.noMoreDataText();
    presenter.noMoreDataText = () => (this.data?.[0] instanceof EmptyItemViewModel ? "" : text);
    super.init();
  }

  override async choose(platform: PlatformChoice): Promise<void> {
    if (this.scroller) this.showFirstRow(this.scroller);
    await super.choose(platform);
  }

  protected override showFirstRow(scroller: HTMLElement): void {
    scroller.scrollTop = Math.min(scroller.scrollTop, headerDistance + 1);
  }

  protected override async onRequest(refreshType: RefreshType): Promise<ListPage<UKBaseItemAdapter>> {
    const { tagIds, index: listIndex } = this.choice;
    const params = { pageSize: String(this.pageSize), pageNum: this.pageNum, tagIds };
    const page = await fetchModule(new ModuleParam(jobsGroup, SecondaryJobsData, params));
    const jobs = page?.results ?? [];
    const isEnd = page?.isEnd ?? true;
    if (jobs.length === 0 && refreshType !== RefreshType.loadMore) {
      return { items: [new EmptyItemViewModel(this.emptyPageModel.noDataInfo, px(360))], isEnd: true };
    }
    return { items: jobs.map((job, index) => jobRow(job, { index, listIndex })), isEnd };
  }
}

function jobRow(job: JobEntity, distinctFields: { index: number; listIndex: number }): JobItemRow {
  return new JobItemRow(new DefaultJobItemViewModel(job, { positionId: "220010010000", distinctFields }));
}

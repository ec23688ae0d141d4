import { MrvPageRouter } from "#bridge/mrv_page_router";
import { NotificationCenter } from "#bridge/notification_center";
import { fetchModule, ModuleParam } from "#http/module_api";
import { listData } from "#http/readers";
import { DefaultJobItemViewModel } from "#jobs/default_job_item_view_model";
import { JobItemRow } from "#jobs/job_item_row";
import { JobEntity } from "#jobs/job_records";
import { jsonToList, jsonToMapWithStringKeyNullable } from "#json/json_safety";
import { type ListPage, UKListViewProvider } from "#kit/list/list_view_provider";

const savedJobsGroup = 1175;

const readJobs = listData(JobEntity);

/** A page without its list isn't one of a user who has saved nothing. */
const readResults = (data: unknown) => {
  const page = jsonToMapWithStringKeyNullable(data);
  return page && { jobs: readJobs(page.results), sent: jsonToList(page.results).length };
};

/** Loads the saved jobs page by page, and anew when the host says that they changed. */
export class MineCollectionProvider extends UKListViewProvider<JobItemRow> {
  /** Counts the jobs that were ever listed here, for tracking. */
  #itemIndex = -1;

  override init(): void {
    super.init();
    Object.assign(this.emptyPageModel.noDataInfo, {
      buttonTitle: "去逛逛",
      action: () => void MrvPageRouter.open(this.page, "USER_SELECT_TAB", { tabIndex: 0 }),
    });
    this.addRemover(NotificationCenter.addEventListener("partJob_collection_changed_notification", () => this.renew()));
  }

  protected override async onRequest(): Promise<ListPage<JobItemRow>> {
    const params = {
      pageSize: this.pageSize,
      pageNum: this.pageNum,
      // The very first request goes without it.
      ...(this.#itemIndex >= 0 && { apiType: "favorite" }),
    };
    const page = await fetchModule(new ModuleParam(savedJobsGroup, readResults, params));
    return { items: (page?.jobs ?? []).map((job) => this.#rowOf(job)), sent: page?.sent };
  }

  #rowOf(job: JobEntity): JobItemRow {
    const distinctFields = { index: ++this.#itemIndex };
    const card = new DefaultJobItemViewModel(job, { positionId: "130010011000", distinctFields });
    card.showButton = false;
    return new JobItemRow(card);
  }
}

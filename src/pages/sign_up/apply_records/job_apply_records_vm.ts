import { AutoRefreshListViewController, RefreshListViewDataPresenter } from "#kit/list/auto_refresh_list_view";
import { createJobTypeFilter, createTimeFilter } from "./filter_choice";
import { JobApplyRecordsListItemVM } from "./job_apply_records_list_item_vm";
import { JobApplyService } from "./service";

/** The applications of one tab, with filters of its own. */
export class JobApplyRecordsVM extends RefreshListViewDataPresenter<JobApplyRecordsListItemVM> {
  /** Employers answer, and the user changes applications on their own pages. */
  override readonly isOfTheVisit = true;
  readonly controller = new AutoRefreshListViewController();
  readonly jobType = createJobTypeFilter();
  readonly timeEnum = createTimeFilter();
  /** What the server calls the tab: the first one, with all applications, has no name. */
  readonly queryType: string;
  /** The tracking positions of the tab begin with it. */
  readonly positionPrefix: string;

  constructor(readonly listIndex: number) {
    super();
    this.queryType = listIndex === 0 ? "" : String(listIndex);
    this.positionPrefix = String(1055 + listIndex);
  }

  override async fetchDataEntity() {
    const { pageNum, queryType } = this;
    const data = await JobApplyService.fetchListData({
      pageNum: String(pageNum),
      pageSize: String(this.pageSize),
      jobType: this.jobType.key,
      timeEnum: this.timeEnum.key,
      queryType,
    });
    const marksNewContacts = queryType === "" || queryType === "1";
    const list = (data?.results ?? []).map(
      (application) => new JobApplyRecordsListItemVM(application, pageNum === 1, marksNewContacts),
    );
    return { success: true, list };
  }
}

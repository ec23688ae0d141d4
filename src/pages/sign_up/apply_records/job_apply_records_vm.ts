import { ApplicationFee } from "#jobs/application_fee";
import { awaitsPayment } from "#jobs/application_records";
import { AutoRefreshListViewController, RefreshListViewDataPresenter } from "#kit/list/auto_refresh_list_view";
import { createJobTypeFilter, createTimeFilter } from "./filter_choice";
import { JobApplyRecordsListItemVM } from "./job_apply_records_list_item_vm";
import type { JobApplyRecordsListResultsBean } from "./records";
import { JobApplyService } from "./service";

const awaitsEmployer = 30;

/** The server may not have heard yet that a fee is paid. */
async function correct(application: JobApplyRecordsListResultsBean): Promise<void> {
  if (application.secondStatus !== awaitsPayment) return;
  const { isPaid } = await ApplicationFee.of(application.partJobApplyId);
  if (isPaid) application.secondStatus = awaitsEmployer;
}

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
    const applications = data?.results ?? [];
    await Promise.all(applications.map(correct));
    const marksNewContacts = queryType === "" || queryType === "1";
    const list = applications.map(
      (application) => new JobApplyRecordsListItemVM(application, pageNum === 1, marksNewContacts),
    );
    return { success: true, list };
  }
}

import { ApplicationFee } from "#jobs/application_fee";
import { awaitsPayment } from "#jobs/application_records";
import type { UKBaseItemAdapter } from "#kit/list/item_adapter";
import { type ListPage, UKListViewProvider } from "#kit/list/list_view_provider";
import { ViewRow } from "#kit/list/view_row";
import type { PageContext } from "#platform/page_context";
import { aMoment, atMost } from "#platform/time";
import { type FilterName, filters } from "./filters";
import { JobApplyRecordsListItem } from "./job_apply_records_list_item";
import { JobApplyRecordsListItemVM } from "./job_apply_records_list_item_vm";
import type { JobApplyRecordsListResultsBean } from "./records";
import { JobApplyService } from "./service";

const awaitsEmployer = 30;

/** The server may not have heard yet that a fee is paid. */
async function correct(application: JobApplyRecordsListResultsBean): Promise<void> {
  if (application.secondStatus !== awaitsPayment) return;
  const fee = await atMost(aMoment, ApplicationFee.of(application.partJobApplyId));
  if (fee?.state === "paid") application.secondStatus = awaitsEmployer;
}

/** The applications of one tab, with filters of its own. */
export class JobApplyRecordsVM extends UKListViewProvider<UKBaseItemAdapter, Record<FilterName, number>> {
  /** Employers answer, and the user changes applications on their own pages. */
  override isOfTheVisit = true;
  /** The place of what is chosen among the options of each filter. */
  override choice = { jobType: 0, timeEnum: 0 };
  /** What the server calls the tab: the first one, with all applications, has no name. */
  readonly queryType: string;
  /** The tracking positions of the tab begin with it. */
  readonly positionPrefix: string;

  constructor(
    page: PageContext,
    readonly listIndex: number,
  ) {
    super(page);
    this.queryType = listIndex === 0 ? "" : String(listIndex);
    this.positionPrefix = String(1055 + listIndex);
  }

  /** Without applications the list can be asked for again: the first one may have been sent just now. */
  override init(): void {
    Object.assign(this.emptyPageModel.noDataInfo, {
      buttonTitle: "重新加载",
      action: () => this.beginLoading(),
    });
    super.init();
  }

  /** What the server takes for the choice. */
  keyOf(filter: FilterName): string {
    return filters[filter].options[this.choice[filter]]?.[0] ?? "";
  }

  protected override async onRequest(): Promise<ListPage<UKBaseItemAdapter>> {
    const { pageNum, queryType } = this;
    const data = await JobApplyService.fetchListData({
      pageNum: String(pageNum),
      pageSize: String(this.pageSize),
      jobType: this.keyOf("jobType"),
      timeEnum: this.keyOf("timeEnum"),
      queryType,
    });
    const applications = data?.results ?? [];
    await Promise.all(applications.map(correct));
    const marksNewContacts = queryType === "" || queryType === "1";
    const items = applications.map((application) => {
      const viewModel = new JobApplyRecordsListItemVM(application, pageNum === 1, marksNewContacts);
      return new ViewRow(JobApplyRecordsListItem, { viewModel, recordsVM: this });
    });
    return { items };
  }
}

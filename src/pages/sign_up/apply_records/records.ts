import { boolOrNull, int, intOrNull, list, numOrNull, record, textOrNull } from "#json/record";
import { type TrackerModuleDataMixin, trackingFields } from "#tracking/tracker_event";

export class JobApplyRecordsArguments extends record({
  /** The tab shown first. */
  selectedIndex: int,
}) {}

/** One of the user's applications. */
export class JobApplyRecordsListResultsBean
  extends record({
    ...trackingFields,
    partJobApplyId: numOrNull,
    companyAccountId: numOrNull,
    companyId: numOrNull,
    bossAccountId: numOrNull,
    companyUuid: textOrNull,
    companyName: textOrNull,
    status: numOrNull,
    /** How far the application has come. */
    secondStatus: intOrNull,
    expendGoods: boolOrNull,
    userId: numOrNull,
    userUuid: textOrNull,
    partJobId: numOrNull,
    partJobClassId: numOrNull,
    partJobParentClassId: numOrNull,
    jobLineType: numOrNull,
    partJobTitle: textOrNull,
    partJobContactWay: numOrNull,
    partJobContactNo: textOrNull,
    salary: textOrNull,
    salaryRange: textOrNull,
    partJobAddressDetail: textOrNull,
    partJobLogo: textOrNull,
    partJobMobile: textOrNull,
    jobDate: textOrNull,
    call: boolOrNull,
    showMobile: numOrNull,
    todayWhetherEvaluation: boolOrNull,
    whetherEvaluation: boolOrNull,
    jobType: numOrNull,
    evaluationStatus: numOrNull,
    userContacted: boolOrNull,
    distance: textOrNull,
    enterpriseWechat: textOrNull,
    jobWeChatIcon: textOrNull,
    /** Whether the user may reach the employer, or pay, from the list. */
    showContact: boolOrNull,
  })
  implements TrackerModuleDataMixin
{
  trackingOverrides() {
    return { businessType: 1, businessId: this.partJobId };
  }
}

export class JobApplyRecordsListData extends record({
  pageNum: numOrNull,
  pageSize: numOrNull,
  totalCount: numOrNull,
  hasNext: boolOrNull,
  results: list(JobApplyRecordsListResultsBean),
}) {}

/*
 * Describes the page's arguments and the server's answer as classes built from field readers,
 * which turn JSON into typed values. The answer holds a list of applications, and each of them
 * also serves as tracking data for its card.
 */
import { boolOrNull, idOrNull, int, intOrNull, list, numOrNull, record, textOrNull } from "#json/record";
import { type TrackerModuleDataMixin, trackingFields } from "#tracking/tracker_event";

/**
 * The index may lie outside the tabs; the page checks that before it uses it.
 */
export class JobApplyRecordsArguments extends record({
  /** The tab shown first. */
  selectedIndex: int,
}) {}

/** One of the user's applications. */
export class JobApplyRecordsListResultsBean
  extends record({
    ...trackingFields,
    partJobApplyId: idOrNull,
    companyAccountId: idOrNull,
    companyId: idOrNull,
    bossAccountId: idOrNull,
    companyUuid: textOrNull,
    companyName: textOrNull,
    status: numOrNull,
    /** How far the application has come. */
    secondStatus: intOrNull,
    expendGoods: boolOrNull,
    userId: idOrNull,
    userUuid: textOrNull,
    partJobId: idOrNull,
    partJobClassId: idOrNull,
    partJobParentClassId: idOrNull,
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
  /**
   * Tracking files the application under its job: businessId is partJobId, not partJobApplyId, and
   * may be null.
   */
  trackingOverrides() {
    return { businessType: 1, businessId: this.partJobId };
  }
}

/**
 * The list's view model takes just the results from this and treats a missing answer as an empty
 * list.
 */
export class JobApplyRecordsListData extends record({
  pageNum: numOrNull,
  pageSize: numOrNull,
  totalCount: numOrNull,
  hasNext: boolOrNull,
  results: list(JobApplyRecordsListResultsBean),
}) {}

/*
 * Ties the challenge's endpoints to the records that their answers become. The calls made with
 * `change` name no record, so the provider learns where the user stands by fetching the detail
 * again.
 */
import { change, post } from "#http/endpoint";
import { pageOf } from "#http/readers";
import { ClockDetailEntity, MyRecordDetailEntity, PunchGradeVOsBean } from "./records";

export const ClockEarlyService = {
  getClockActivityDetail: post("/activityCenter/punchCard/coin/card/detail", ClockDetailEntity),
  applyClockActivity: change("/activityCenter/punchCard/coin/paid"),
  clockActivity: change("/activityCenter/punchCard/coin/punch"),
  getMyRecordDetail: post("/activityCenter/punchCard/mygrade", MyRecordDetailEntity),
  getMyRecordList: post("/activityCenter/punchCard/mygrade/info", pageOf(PunchGradeVOsBean)),
};

/** The challenge as the record's endpoints know it. */
export const cardPunchId = "30";

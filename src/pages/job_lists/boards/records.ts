import { RankListJobBean } from "#jobs/job_records";
import { jsonToNum, jsonToString } from "#json/json_safety";
import {
  boolOrNull,
  doubleOrNull,
  type Field,
  id,
  int,
  intOrNull,
  list,
  listOf,
  numOrNull,
  object,
  record,
  text,
  textOrNull,
} from "#json/record";

export class HotRankArguments extends record({ pageType: int, jobType: int, circleCode: text }) {}

const num: Field<number> = jsonToNum;

/** The jobs on one page of a board, the hottest first. */
export class PageJobsBean extends record({
  lat: doubleOrNull,
  lon: doubleOrNull,
  pageNum: num,
  pageSize: num,
  totalPageNum: num,
  totalCount: num,
  results: list(RankListJobBean),
  isEnd: boolOrNull,
}) {}

/** What both kinds of board tell of their circle. */
const boardFields = {
  browseCount: numOrNull,
  background: textOrNull,
  headImageUrlList: listOf(jsonToString),
  pageJobs: object(PageJobsBean),
};

export class RankSchoolListRes extends record({ schoolCode: numOrNull, schoolName: textOrNull, ...boardFields }) {}

export class RankBusinessListRes extends record({ areaId: textOrNull, areaName: textOrNull, ...boardFields }) {}

/** The board of another school. */
export class RankSchoolOtherRes extends record({
  schoolName: textOrNull,
  schoolImage: textOrNull,
  hot: intOrNull,
  jobTitles: listOf(jsonToString),
  jobIds: listOf(id),
  schoolCode: numOrNull,
}) {}

/** The board of another business circle. */
export class RankBusinessOtherRes extends record({
  areaId: textOrNull,
  areaImage: textOrNull,
  hot: intOrNull,
  jobTitles: listOf(jsonToString),
  areaName: textOrNull,
}) {}

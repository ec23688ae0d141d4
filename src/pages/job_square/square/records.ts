import { jumpFields } from "#bridge/mrv_page_router";
import { JobSquareBannerEntity } from "#jobs/component_records";
import { JobEntity } from "#jobs/job_records";
import { boolOrNull, idOrNull, intOrNull, list, object, record, textOrNull } from "#json/record";
import { trackingFields } from "#tracking/tracker_event";

/** One place of the feed: banners, a job or a picture that leads somewhere. */
export class DataJsonInfo extends record({
  ...jumpFields,
  ...trackingFields,
  pitType: intOrNull,
  bannerList: list(JobSquareBannerEntity),
  cardId: idOrNull,
  title: textOrNull,
  type: intOrNull,
  TypeDesc: textOrNull,
  coverImg: textOrNull,
  logoImg: textOrNull,
  /** How many people have applied. */
  signCount: textOrNull,
  job: object(JobEntity),
  groupResourceId: idOrNull,
  subTitle: textOrNull,
  groupId: idOrNull,
  image: textOrNull,
  salaryDesc: textOrNull,
  tagDesc: textOrNull,
  color: textOrNull,
  rule: intOrNull,
}) {}

export class DataJsonResult extends record({ isEnd: boolOrNull, results: list(DataJsonInfo) }) {}

export class DataJson extends record({
  dataType: intOrNull,
  dataAlias: textOrNull,
  dataJson: object(DataJsonResult),
}) {}

/** The answer that holds a page of the feed, in the first of its parts. */
export class JobSquareRecommendListEntity extends record({
  dataType: intOrNull,
  dataAlias: textOrNull,
  dataJson: list(DataJson),
}) {}

import { jumpFields } from "#bridge/mrv_page_router";
import { boolOrNull, int, intOrNull, list, numOrNull, record, text, textOrNull } from "#json/record";
import { trackingFields } from "#tracking/tracker_event";

/** One picture of a banner card; a tap opens where it leads. */
export class JobSquareBannerEntity extends record({
  ...jumpFields,
  ...trackingFields,
  groupResourceId: int,
  title: text,
  subTitle: text,
  groupId: int,
  image: text,
  salaryDesc: text,
  tagDesc: text,
  color: text,
  rule: int,
}) {}

/** A chosen job of the job square, shown as a picture with texts. */
export class BoutiqueJobEntity extends record({
  ...jumpFields,
  ...trackingFields,
  color: textOrNull,
  coverImg: textOrNull,
  groupId: numOrNull,
  groupResourceId: numOrNull,
  image: textOrNull,
  salaryDesc: textOrNull,
  subTitle: textOrNull,
  tagDesc: textOrNull,
  title: textOrNull,
}) {}

export class BoutiqueJobList extends record({
  pageNum: intOrNull,
  pageSize: intOrNull,
  totalCount: intOrNull,
  results: list(BoutiqueJobEntity),
  isEnd: boolOrNull,
  callbackToken: textOrNull,
}) {}

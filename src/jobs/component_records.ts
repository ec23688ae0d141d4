import { jumpFields } from "#bridge/mrv_page_router";
import { boolOrNull, id, int, intOrNull, list, record, text, textOrNull } from "#json/record";
import { trackingFields } from "#tracking/tracker_event";
import { BannerEntity } from "./banner_entity";

/** One picture of a banner card; a tap opens where it leads. */
export class JobSquareBannerEntity extends record({
  ...jumpFields,
  ...trackingFields,
  groupResourceId: id,
  title: text,
  subTitle: text,
  groupId: id,
  image: text,
  salaryDesc: text,
  tagDesc: text,
  color: text,
  rule: int,
}) {}

/** A chosen job of the job square, shown as a picture with texts. */
export class BoutiqueJobEntity extends record({ ...BannerEntity.fields, coverImg: textOrNull }) {}

export class BoutiqueJobList extends record({
  pageNum: intOrNull,
  pageSize: intOrNull,
  totalCount: intOrNull,
  results: list(BoutiqueJobEntity),
  isEnd: boolOrNull,
  callbackToken: textOrNull,
}) {}

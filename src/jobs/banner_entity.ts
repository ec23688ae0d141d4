import { jumpFields } from "#bridge/mrv_page_router";
import { idOrNull, record, textOrNull } from "#json/record";
import { trackingFields } from "#tracking/tracker_event";

/**
 * A picture with texts that the operator puts on a page; a tap opens where it leads. Module groups bring lists of
 * them: `new ModuleParam(1226, listData(BannerEntity))`.
 */
export class BannerEntity extends record({
  ...jumpFields,
  ...trackingFields,
  color: textOrNull,
  groupId: idOrNull,
  groupResourceId: idOrNull,
  image: textOrNull,
  salaryDesc: textOrNull,
  subTitle: textOrNull,
  tagDesc: textOrNull,
  title: textOrNull,
}) {}

import { JumpResourceBean } from "#jobs/jump_resource";
import { idOrNull, list, numOrNull, object, record, textOrNull } from "#json/record";

/** A picture that leads somewhere. */
export class ResourcesBean extends record({
  resourceId: idOrNull,
  title: textOrNull,
  subTitle: textOrNull,
  townId: idOrNull,
  resourceType: numOrNull,
  jumpKey: textOrNull,
  image: textOrNull,
  shareImage: textOrNull,
  param: textOrNull,
  salaryDesc: textOrNull,
  tagDesc: textOrNull,
  contentId: idOrNull,
  promotion: numOrNull,
  businessId: idOrNull,
  businessType: numOrNull,
}) {}

/** What one tab shows. */
export class PageResourcesBean extends record({
  title: textOrNull,
  resources: list(ResourcesBean),
  /** Where the tab's past events are. */
  jumpResource: object(JumpResourceBean),
  order: numOrNull,
}) {}

export class CharityResp extends record({
  /** The banners, as the server spells them. */
  fouces: list(ResourcesBean),
  resources: list(PageResourcesBean),
}) {}

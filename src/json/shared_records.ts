import { boolOrNull, doubleOrNull, int, numOrNull, record, text, textOrNull } from "./record";

/** A code and its label, as the server sends enumerations and as pages build their choices. */
export class KeyValue extends record({ key: textOrNull, value: textOrNull, selected: boolOrNull }) {}

/** One picture or video. */
export class ImageEntity extends record({
  imageUrl: textOrNull,
  videoUrl: textOrNull,
  height: doubleOrNull,
  width: doubleOrNull,
}) {}

export class SmallTaskEntity extends record({
  taskBaseId: text,
  name: text,
  quantity: int,
  logoUrl: text,
  applyCnt: int,
  salaryDesc: text,
}) {}

/** One slot of a rewarded video advertisement; the host gets it back as the server sent it. */
export class AdDetailBean extends record({
  adSource: numOrNull,
  adType: numOrNull,
  extra: textOrNull,
  positionId: textOrNull,
  userId: textOrNull,
}) {}

/** A page of the host to open, with its parameter. */
export class JumpResourceBean extends record({ jumpKey: textOrNull, param: textOrNull }) {}

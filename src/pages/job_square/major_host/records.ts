import { list, record, text, textOrNull } from "#json/record";

export class MajorHostArguments extends record({ tagIds: text }) {}

/** A streaming platform; its tags select its jobs. */
export class DetailListBean extends record({ loginImage: textOrNull, brandName: textOrNull, tagIds: text }) {}

export class MajorHostPlatformEntity extends record({
  title: textOrNull,
  /** Texts between commas. */
  lable: textOrNull,
  pic: textOrNull,
  background: textOrNull,
  description: textOrNull,
  detailList: (value: unknown) => list(DetailListBean)(value) ?? [],
}) {}

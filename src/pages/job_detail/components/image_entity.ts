import { doubleOrNull, record, textOrNull } from "#json/record";

/** One picture or video. */
export class ImageEntity extends record({
  imageUrl: textOrNull,
  videoUrl: textOrNull,
  height: doubleOrNull,
  width: doubleOrNull,
}) {}

import { record, textOrNull } from "#json/record";

/** A picture, or a video when it has a video's address; its picture is then the cover. */
export class ImageEntity extends record({ imageUrl: textOrNull, videoUrl: textOrNull }) {}

import { boolOrNull, list, record, textOrNull } from "#json/record";

/** A video when it has a video's address; its picture is then the cover. */
export class MediaListBean extends record({ imageUrl: textOrNull, videoUrl: textOrNull }) {}

export class TopAreaEntity extends record({ mediaList: list(MediaListBean), isShowBanner: boolOrNull }) {
  /** What the header shows: everything that has an address, or the first of it when the header is no banner. */
  get media(): MediaListBean[] {
    const usable = (this.mediaList ?? []).filter(({ imageUrl, videoUrl }) => imageUrl || videoUrl);
    return this.isShowBanner === false ? usable.slice(0, 1) : usable;
  }
}

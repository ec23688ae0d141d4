import { boolOrNull, list, record } from "#json/record";
import { ImageEntity } from "../image_entity";

export class TopAreaEntity extends record({ mediaList: list(ImageEntity), isShowBanner: boolOrNull }) {
  /** What the header shows: everything that has an address, or the first of it when the header is no banner. */
  get media(): ImageEntity[] {
    const usable = (this.mediaList ?? []).filter(({ imageUrl, videoUrl }) => imageUrl || videoUrl);
    return this.isShowBanner === false ? usable.slice(0, 1) : usable;
  }

  /** A header that is no banner gives its picture away, to stand behind the core card; a video stays in the header. */
  get headerImageUrl(): string {
    const [first] = this.isShowBanner === false ? this.media : [];
    return (!first?.videoUrl && first?.imageUrl) || "";
  }
}

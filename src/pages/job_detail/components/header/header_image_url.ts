import type { JsonMap } from "#json/json_safety";
import { TopAreaEntity } from "./top_area_entity";

/**
 * A header that isn't a banner gives its picture away, to stand behind the core card; a video stays in the header.
 * Empty when there is none to give.
 */
export function headerImageUrlOf(widgetInfo: JsonMap | null | undefined): string {
  const header = TopAreaEntity.fromJson(widgetInfo);
  const [first] = header.isShowBanner === false ? header.media : [];
  return (!first?.videoUrl && first?.imageUrl) || "";
}

import type { JsonMap } from "#json/json_safety";
import { listOf, record } from "#json/record";
import { type IconContentEntity, iconContent } from "../icon_content_entity";

class ListContainerIconContentEntity extends record({ list: listOf(iconContent), content: listOf(iconContent) }) {}

/** The elements of a list component, which the server sends under either name; null without any. */
export function readIconContentList(widgetInfo: JsonMap): IconContentEntity[] | null {
  const { list, content } = ListContainerIconContentEntity.fromJson(widgetInfo);
  return [content, list].find((elements) => elements?.length) ?? null;
}

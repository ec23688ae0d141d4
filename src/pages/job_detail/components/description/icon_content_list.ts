import type { JsonMap } from "#json/json_safety";
import { listOf, record } from "#json/record";
import { type IconContentEntity, iconContent } from "../icon_content_entity";

class ListContainerIconContentEntity extends record({ list: listOf(iconContent), content: listOf(iconContent) }) {}

/**
 * Reads a list component, whose elements the server sends under either name. Those that have none of the given parts
 * are left out; null when nothing is left.
 */
export const listOfAny =
  (...parts: ("icon" | "name" | "content")[]) =>
  (widgetInfo: JsonMap): IconContentEntity[] | null => {
    const { list, content } = ListContainerIconContentEntity.fromJson(widgetInfo);
    const elements = [content, list].find((sent) => sent?.length) ?? [];
    const shown = elements.filter((element) => parts.some((part) => element[part]));
    return shown.length > 0 ? shown : null;
  };

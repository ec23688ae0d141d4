import { type JsonMap, jsonToList, jsonToMapWithStringKey, jsonToString } from "../../../../json/json_safety";

/**
 * A header that isn't a banner gives its first picture away, to stand behind the core card; a video before it stays
 * in the header. Empty when there is none to give.
 */
export function headerImageUrlOf(widgetInfo: JsonMap | null | undefined): string {
  if (widgetInfo?.isShowBanner !== false) return "";
  for (const item of jsonToList(widgetInfo.mediaList)) {
    const { videoUrl, imageUrl } = jsonToMapWithStringKey(item);
    if (jsonToString(videoUrl)) return "";
    if (jsonToString(imageUrl)) return jsonToString(imageUrl);
  }
  return "";
}

import { type JsonMap, jsonToMapWithStringKey } from "#json/json_safety";

/** Arguments of pages that name a thing of the operator's, or a kind of it. */
const harmless = new Set([
  "partJobId",
  "mainPartJobId",
  "virtualJobId",
  "applyId",
  "partJobApplyId",
  "mainPartJobApplyId",
  "jobLineType",
  "jobType",
  "pageType",
  "rankingType",
  "labelId",
  "classificationId",
  "secondClassId",
  "tagIds",
  "selectedIndex",
  "goodsId",
  "prizeWinId",
  "orderId",
  "fromType",
  "sectionId",
]);

/** What a crash report may tell of a page's arguments. Any other one may hold what belongs to a person. */
export function harmlessArguments(pageArguments: unknown): JsonMap {
  const members = Object.entries(jsonToMapWithStringKey(pageArguments));
  return Object.fromEntries(members.filter(([name, value]) => harmless.has(name) && typeof value !== "object"));
}

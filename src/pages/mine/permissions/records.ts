import { jsonToList, jsonToMapWithStringKeyNullable, parseJson } from "#json/json_safety";
import { any, boolOrNull, int, intOrNull, record, text } from "#json/record";

/** A permission of the system that the app uses. What isn't shown goes back to the host as it came. */
export class PermissionRow extends record({ name: any, title: text, desc: any, state: any }) {
  get isGranted(): boolean {
    return this.state === granted;
  }
}

/** How the host opens the page of one permission. */
export class PermissionArguments extends record({ name: text, title: text, desc: text, state: any, sectionId: int }) {}

/** One of the app's own settings that need a permission. */
export class PermissionSetting extends record({ id: intOrNull, title: text, content: text, state: boolOrNull }) {}

/** How the host writes that a permission is granted; nothing else means it. */
export const granted = "1";

/** The rows of a list that the host sends as JSON text; null when there is no such text. */
export function readPermissionList<Row>(type: RowType<Row>, listText: unknown): Row[] | null {
  const answer = jsonToMapWithStringKeyNullable(parseJson(listText));
  if (!answer) return null;
  const rows = jsonToList(answer.permissionlist).filter(jsonToMapWithStringKeyNullable);
  return rows.map((row) => type.fromJson(row) as Row);
}

interface RowType<Row> {
  new (): Row;
  fromJson(json: unknown): unknown;
}

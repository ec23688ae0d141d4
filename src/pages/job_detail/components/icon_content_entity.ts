import { jumpFields } from "#bridge/mrv_page_router";
import { type JsonMap, jsonToIntNullable, jsonToMapWithStringKey, jsonToString } from "#json/json_safety";
import { type Field, intOrNull, record, text, textOrNull } from "#json/record";

/** A requirement, a course, a question: whatever has a picture, a heading and a text. Read by `iconContent`. */
export class IconContentEntity extends record({
  ...jumpFields,
  key: text,
  icon: text,
  name: text,
  content: text,
  subIcon: textOrNull,
  strContent: textOrNull,
  state: intOrNull,
}) {}

/** A field that holds an `IconContentEntity`. A title wins over the name, a range of hours over the content. */
export const iconContent: Field<IconContentEntity> = (value) => {
  const json = jsonToMapWithStringKey(value);
  const entity = IconContentEntity.fromJson(json);
  entity.name = jsonToString(json.title) || entity.name;
  if (entity.key === "dayTimes") entity.content = hoursText(json) ?? entity.content;
  return entity;
};

function hoursText({ content1, content2 }: JsonMap): string | null {
  const least = jsonToIntNullable(content1);
  const most = jsonToIntNullable(content2);
  if (least === null || most === null) return null;
  return least === most ? `${least}小时` : `${least}~${most}小时`;
}

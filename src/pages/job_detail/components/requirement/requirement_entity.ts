import { jsonToMapWithStringKey, jsonToMapWithStringKeyNullable, jsonToString } from "#json/json_safety";
import { doubleOrNull, type Field, int, intOrNull, listOf, object, record, text, textOrNull } from "#json/record";
import { iconContent } from "../icon_content_entity";

/** Where the work takes place. */
export class RequireAddressEntity extends record({
  /** As the user reads it. */
  distance: textOrNull,
  lat: doubleOrNull,
  lon: doubleOrNull,
  type: intOrNull,
  addressDetail: textOrNull,
}) {
  /** The server sends zeros for a place that it doesn't know. */
  get isKnown(): boolean {
    return (this.lat ?? 0) >= 0.0001 && (this.lon ?? 0) >= 0.0001;
  }
}

/** A working condition. It holds a text, a list or, for the place of work, an address. */
export class DynamicIconContentEntity extends record({
  key: text,
  icon: text,
  name: text,
  strContent: text,
  listContent: listOf(iconContent),
  address: object(RequireAddressEntity),
}) {}

/** The server may send text, list and address under one name, "content", and the heading as "title". */
const condition: Field<DynamicIconContentEntity> = (value) => {
  const { title, content, ...json } = jsonToMapWithStringKey(value);
  return DynamicIconContentEntity.fromJson({
    ...json,
    name: jsonToString(title) || json.name,
    strContent: jsonToString(content) || json.strContent,
    listContent: Array.isArray(content) ? content : json.listContent,
    address: jsonToMapWithStringKeyNullable(content) ?? json.address,
  });
};

const onlineJob = 1;
const onlineKeys = ["job_online_tip", "job_requires", "personal_require"];
const placeKeys = ["job_date", "job_time", "location", "job_requires", "other_requires", "personal_require"];

export class JobDetailRequirementEntity extends record({
  jobMode: int,
  requires: listOf(condition),
  requires2: listOf(iconContent),
}) {
  /** The conditions that the page shows, in its own order and one of each kind. */
  get dynamicIconList(): DynamicIconContentEntity[] {
    const keys = this.jobMode === onlineJob ? onlineKeys : placeKeys;
    return keys.flatMap((wanted) => this.requires?.find((item) => item.key === wanted && isComplete(item)) ?? []);
  }
}

function isComplete({ key, name, address }: DynamicIconContentEntity): boolean {
  return name !== "" && (key !== "location" || Boolean(address?.isKnown));
}

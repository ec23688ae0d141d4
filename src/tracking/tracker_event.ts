/*
 * Builds the events that report what a user saw or tapped. Server records contribute through the
 * shared tracking fields: positionOf picks the position, moduleDataToJson flattens the record, and
 * TrackerEvent merges both with the caller's options. The order of merging in toJson decides which
 * value wins, so it is part of the behaviour.
 */
import { isUniversalJumpModel } from "#bridge/mrv_page_router";
import { type JsonMap, jsonToMapWithStringKeyNullable, jsonToStringNullable, parseJson } from "#json/json_safety";
import { idOrNull, intOrNull, list, mapOrNull, numOrNull, record, textOrNull } from "#json/record";

export const exposure = 1;
export const click = 2;

class DataPoint extends record({ positionId: textOrNull, distinctFields: textOrNull }) {}

/** The fields by which the server's records take part in tracking. */
export const trackingFields = {
  dataSource: textOrNull,
  sourceId: textOrNull,
  distance: textOrNull,
  sourceTag: textOrNull,
  businessType: numOrNull,
  businessId: idOrNull,
  algorithmStrategyId: textOrNull,
  resourceType: intOrNull,
  resourceId: idOrNull,
  contentId: idOrNull,
  ptpModParam: mapOrNull,
  otherParams: mapOrNull,
  dataPoint: list(DataPoint),
};

/** Carries tracking fields for views that have no record of their own. */
export class TrackerModuleData extends record(trackingFields) {}

/** What a record contributes to its events. */
export type TrackerModuleDataMixin = { [K in keyof typeof trackingFields]?: TrackerModuleData[K] } & {
  /** Values that the record tracks in place of the server's. */
  trackingOverrides?(): Partial<TrackerModuleData>;
};

/**
 * dataPoint and otherParams are left out on purpose of this list: the first supplies position and
 * distinct fields, the second is spread into the result key by key.
 */
const moduleDataKeys = [
  "dataSource",
  "sourceId",
  "distance",
  "sourceTag",
  "businessId",
  "algorithmStrategyId",
  "resourceType",
  "resourceId",
  "contentId",
  "businessType",
  "ptpModParam",
] as const;

/**
 * Gives every listed key a value, null where the record has none. Overrides replace the record's
 * values, and otherParams comes last, so it can replace any key and add new ones.
 */
export function moduleDataToJson(data: TrackerModuleDataMixin): JsonMap {
  const values = { ...data, ...data.trackingOverrides?.() };
  const map: JsonMap = {};
  for (const key of moduleDataKeys) map[key] = values[key] ?? null;
  return Object.assign(map, data.otherParams);
}

export interface TrackerEventOptions {
  positionId?: string | null;
  pointId?: string | null;
  pageArgs?: string | null;
  source?: boolean;
  moduleData?: TrackerModuleDataMixin | null;
  type?: number;
  listTag?: unknown;
  remark?: unknown;
  trackingSource?: unknown;
  tracking?: string | null;
  distinctFields?: JsonMap | null;
}

/** The event's own position, else the one that the server gave the record. */
export function positionOf({ positionId, moduleData }: TrackerEventOptions): string | null {
  // An empty position counts as none, so the server's is tried next. If that is missing too, the
  // caller's own value comes back: "" stays "", undefined becomes null.
  return positionId || moduleData?.dataPoint?.[0]?.positionId || (positionId ?? null);
}

/**
 * Left out of the JSON when null or undefined; the order here is their order there.
 */
const optionalKeys = ["pointId", "remark", "tracking", "trackingSource", "pageArgs"] as const;

/** What the user saw or tapped, as the host's collector takes it. */
export class TrackerEvent {
  readonly positionId: string | null;
  /**
   * Null only if the caller gave no fields and the record has no data point.
   */
  readonly distinctFields: JsonMap | null;
  readonly #options: TrackerEventOptions;

  constructor(options: TrackerEventOptions) {
    this.#options = options;
    this.positionId = positionOf(options);
    const { distinctFields = null, moduleData } = options;
    const dataPoint = moduleData?.dataPoint?.[0];
    // The data point carries its fields as JSON text. Text that holds no object adds nothing, and
    // on equal keys the server's value wins over the caller's: { a: 1 } with '{"a":2}' gives { a:
    // 2 }.
    const fields = dataPoint && jsonToMapWithStringKeyNullable(parseJson(dataPoint.distinctFields));
    this.distinctFields = dataPoint ? { ...distinctFields, ...fields } : distinctFields;
  }

  toJson(): JsonMap {
    const map: JsonMap = { positionId: this.positionId };
    for (const key of optionalKeys) addPresent(map, key, this.#options[key]);
    map.source = this.#options.source ?? false;
    map.type = this.#options.type ?? exposure;
    const { moduleData } = this.#options;
    if (moduleData) {
      // Merged after source and type, which otherParams may therefore replace, but before listTag
      // and distinctFields, which win over the record's.
      Object.assign(map, moduleDataToJson(moduleData));
      if (isUniversalJumpModel(moduleData)) map.source = true;
    }
    addPresent(map, "listTag", this.#options.listTag);
    addPresent(map, "distinctFields", this.distinctFields);
    // Has to come last, as the record's sourceId arrives with the merge above. A number such as 5
    // becomes "5"; without any, the position stands in.
    map.sourceId = jsonToStringNullable(map.sourceId) ?? this.positionId;
    return map;
  }
}

/**
 * Only null and undefined count as absent: false, 0 and "" are sent.
 */
function addPresent(map: JsonMap, key: string, value: unknown): void {
  if (value !== null && value !== undefined) map[key] = value;
}

import { jsonToMapWithStringKeyNullable } from "#json/json_safety";

interface RecordType<T> {
  new (): T;
  fromJson(json: unknown): unknown;
}

/**
 * Readers of answers whose data must be of the declared kind. Data of another kind fails the request: it must read
 * neither as an empty resume nor as a text without sensitive words.
 */
export function recordData<T>(type: RecordType<T>): (data: unknown) => T {
  return (data) => {
    if (!jsonToMapWithStringKeyNullable(data)) throw new TypeError(`The answer holds no ${type.name}`);
    return type.fromJson(data) as T;
  };
}

export function listData<T>(readItem: (item: unknown) => T): (data: unknown) => T[] {
  return (data) => {
    if (!Array.isArray(data)) throw new TypeError("The answer holds no list");
    return data.map(readItem);
  };
}

export function textData(data: unknown): string {
  if (typeof data !== "string") throw new TypeError("The answer holds no text");
  return data;
}

export function boolData(data: unknown): boolean {
  if (typeof data !== "boolean") throw new TypeError("The answer holds no truth value");
  return data;
}

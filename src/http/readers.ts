import { jsonToBoolNullable, jsonToList, jsonToMapWithStringKeyNullable } from "#json/json_safety";

/**
 * Readers of what an endpoint answers. Data of another kind than declared fails the request: it must read neither as
 * an empty page nor as a text without sensitive words.
 */
export type Reader<T> = (data: unknown) => T;

interface RecordType<T> {
  // biome-ignore lint/suspicious/noExplicitAny: every record takes values of its own
  new (values?: any): T;
  fromJson(json: unknown): unknown;
}

/** Where a reader is expected, a record's class stands for the reader of such a record. */
export type Readable<T> = Reader<T> | RecordType<T>;

export function readerOf<T>(readable: Readable<T>): Reader<T> {
  return "fromJson" in readable ? recordData(readable) : readable;
}

function recordData<T>(type: RecordType<T>): Reader<T> {
  return (data) => {
    if (!jsonToMapWithStringKeyNullable(data)) throw new TypeError(`The answer holds no ${type.name}`);
    return type.fromJson(data) as T;
  };
}

/** A list; an element that can't be read is left out, and costs the others nothing. */
export function listData<T>(element: Readable<T>): Reader<T[]> {
  const read = readerOf(element);
  return (data) => {
    if (!Array.isArray(data)) throw new TypeError("The answer holds no list");
    return data.flatMap((item) => {
      try {
        return [read(item)];
      } catch {
        return [];
      }
    });
  };
}

interface PageOf<T> {
  results: T[];
  /** How many the server has sent, with those that can't be read. */
  sent: number;
  /** Whether this is the last page; null when the server doesn't say. */
  isEnd: boolean | null;
}

/** One page of a list, {results, isEnd}. An answer without results is an empty page. */
export function pageOf<T>(element: Readable<T>): Reader<PageOf<T>> {
  const read = listData(element);
  return (data) => {
    const page = jsonToMapWithStringKeyNullable(data);
    if (!page) throw new TypeError("The answer holds no page");
    const results = page.results ?? [];
    return { results: read(results), sent: jsonToList(results).length, isEnd: jsonToBoolNullable(page.isEnd) };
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

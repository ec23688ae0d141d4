import {
  type Id,
  type JsonMap,
  jsonToBool,
  jsonToBoolNullable,
  jsonToDoubleNullable,
  jsonToId,
  jsonToIdNullable,
  jsonToInt,
  jsonToIntNullable,
  jsonToMapWithStringKey,
  jsonToMapWithStringKeyNullable,
  jsonToNumNullable,
  jsonToString,
  jsonToStringNullable,
} from "./json_safety";

/** How one field of a record is read; what it holds is written as it is, records by their own `toJson`. */
export type Field<T> = (value: unknown) => T;

// biome-ignore lint/suspicious/noExplicitAny: a table may hold fields of any type
type Fields = Record<string, Field<any>>;
type Values<F extends Fields> = { -readonly [K in keyof F]: ReturnType<F[K]> };

interface RecordClass<F extends Fields> {
  new (values?: Partial<Values<F>>): Values<F> & { toJson(): JsonMap; toJSON(): JsonMap };
  fromJson<T>(this: new (values?: Partial<Values<F>>) => T, json: unknown): T;
  readonly fields: F;
}

export const text: Field<string> = jsonToString;
export const textOrNull: Field<string | null> = jsonToStringNullable;
export const int: Field<number> = jsonToInt;
export const intOrNull: Field<number | null> = jsonToIntNullable;
export const id: Field<Id> = jsonToId;
export const idOrNull: Field<Id | null> = jsonToIdNullable;
export const numOrNull: Field<number | null> = jsonToNumNullable;
/** A number, or a text that holds one: one misshapen price or coordinate must not cost the whole answer. */
export const doubleOrNull: Field<number | null> = jsonToDoubleNullable;
export const bool: Field<boolean> = jsonToBool;
export const boolOrNull: Field<boolean | null> = jsonToBoolNullable;
export const mapOrNull: Field<JsonMap | null> = jsonToMapWithStringKeyNullable;
/** Any value, as it came. */
export const any: Field<unknown> = (value) => value ?? null;

interface Readable<T> {
  // biome-ignore lint/suspicious/noExplicitAny: every record takes values of its own
  new (values?: any): T;
  fromJson(json: unknown): unknown;
}

/** A nested record: null when absent, else read from whatever is there. */
export function object<T>(type: Readable<T> | (() => Readable<T>)): Field<T | null> {
  return (value) => (value === null || value === undefined ? null : (resolve(type).fromJson(value) as T));
}

/** A list of records; null when the value is no list. An element that is no object reads as an empty record. */
export function list<T>(type: Readable<T> | (() => Readable<T>)): Field<T[] | null> {
  return (value) => (Array.isArray(value) ? value.map((element) => resolve(type).fromJson(element) as T) : null);
}

/** A list of plain values. */
export function listOf<T>(element: Field<T>): Field<T[] | null> {
  return (value) => (Array.isArray(value) ? value.map(element) : null);
}

/** Records that name each other are given as functions, since a class can't be used before it is declared. */
function resolve<T>(type: Readable<T> | (() => Readable<T>)): Readable<T> {
  return "fromJson" in type ? type : type();
}

/**
 * Declares a record by the table of its fields, named as the server names them:
 * `class KeyValue extends record({ key: textOrNull, value: textOrNull }) {}`.
 * No record fails because of one field, and writing gives every field, nulls included.
 */
export function record<F extends Fields>(fields: F): RecordClass<F> {
  class DeclaredRecord {
    static readonly fields = fields;

    constructor(values: JsonMap = {}) {
      for (const key in fields) {
        const value = values[key];
        (this as JsonMap)[key] = value === undefined ? fields[key]?.(undefined) : value;
      }
    }

    static fromJson(json: unknown): DeclaredRecord {
      const map = jsonToMapWithStringKey(json);
      const values: JsonMap = {};
      for (const key in fields) values[key] = fields[key]?.(map[key]);
      return new this(values);
    }

    toJson(): JsonMap {
      const map: JsonMap = {};
      for (const key in fields) map[key] = toPlain((this as unknown as JsonMap)[key]);
      return map;
    }

    toJSON(): JsonMap {
      return this.toJson();
    }
  }
  return DeclaredRecord as unknown as RecordClass<F>;
}

function toPlain(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(toPlain);
  const hasWriter = typeof value === "object" && value !== null && "toJson" in value;
  return hasWriter ? (value as { toJson(): JsonMap }).toJson() : (value ?? null);
}

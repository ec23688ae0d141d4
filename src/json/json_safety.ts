/**
 * Lenient converters: server and host are not trusted to send the declared kind of value. None of them fails;
 * each plain one gives a default where its `Nullable` twin gives null.
 */

export type JsonMap = Record<string, unknown>;

const integerText = /^[+-]?(\d+|0x[\da-f]+)$/i;
const decimalText = /^[+-]?(\d+\.?\d*|\.\d+)(e[+-]?\d+)?$/i;
const largestInteger = 2 ** 63;
const trueTexts = ["true", "yes", "1"];

function parseInteger(text: string): number | null {
  const trimmed = text.trim();
  if (!integerText.test(trimmed)) return null;
  const isNegative = trimmed.startsWith("-");
  const digits = trimmed.replace(/^[+-]/, "");
  const value = Number(digits);
  if (isNegative ? value > largestInteger : value >= largestInteger) return null;
  return isNegative && value !== 0 ? -value : value;
}

function parseDouble(text: string): number | null {
  const trimmed = text.trim();
  if (trimmed === "NaN") return Number.NaN;
  if (trimmed === "Infinity" || trimmed === "+Infinity") return Number.POSITIVE_INFINITY;
  if (trimmed === "-Infinity") return Number.NEGATIVE_INFINITY;
  return decimalText.test(trimmed) ? Number(trimmed) : null;
}

export function jsonToIntNullable(value: unknown): number | null {
  if (typeof value === "number") return Number.isFinite(value) ? Math.trunc(value) : null;
  return typeof value === "string" ? parseInteger(value) : null;
}

export function jsonToInt(value: unknown): number {
  return jsonToIntNullable(value) ?? 0;
}

/** An id is only compared and handed on. One that is too long for a number stays a text: rounded, it would name another thing. */
export type Id = number | string;

export function jsonToIdNullable(value: unknown): Id | null {
  const id = jsonToIntNullable(value);
  return id === null || Number.isSafeInteger(id) || typeof value !== "string" ? id : value.trim();
}

export function jsonToId(value: unknown): Id {
  return jsonToIdNullable(value) ?? 0;
}

export function jsonToDoubleNullable(value: unknown): number | null {
  if (typeof value === "number") return value;
  return typeof value === "string" ? parseDouble(value) : null;
}

export function jsonToDouble(value: unknown): number {
  return jsonToDoubleNullable(value) ?? 0;
}

export function jsonToNumNullable(value: unknown): number | null {
  if (typeof value === "number") return value;
  return typeof value === "string" ? (parseInteger(value) ?? parseDouble(value)) : null;
}

export function jsonToNum(value: unknown): number {
  return jsonToNumNullable(value) ?? 0;
}

/** Only a real `false` gives false; a text or number that isn't true gives null. */
export function jsonToBoolNullable(value: unknown): boolean | null {
  if (typeof value === "boolean") return value;
  const isTrue = typeof value === "string" ? trueTexts.includes(value.toLowerCase()) : value === 1;
  return isTrue ? true : null;
}

export function jsonToBool(value: unknown): boolean {
  return jsonToBoolNullable(value) ?? false;
}

export function jsonToStringNullable(value: unknown): string | null {
  if (typeof value === "string") return value;
  return typeof value === "number" || typeof value === "boolean" ? String(value) : null;
}

export function jsonToString(value: unknown): string {
  return jsonToStringNullable(value) ?? "";
}

export function jsonToList(value: unknown): unknown[] {
  return Array.isArray(value) ? value : [];
}

export function jsonToMapWithStringKeyNullable(value: unknown): JsonMap | null {
  return typeof value === "object" && value !== null && !Array.isArray(value) ? (value as JsonMap) : null;
}

export function jsonToMapWithStringKey(value: unknown): JsonMap {
  return jsonToMapWithStringKeyNullable(value) ?? {};
}

/** An integer that may be too long; some stand only in a text. Picture addresses are full of other digits. */
const longInteger = /(?:^|[:,[])\s*-?\d{16,}\s*(?:[,\]}]|$)/;
const textsAndNumbers = /"[^"\\]*(?:\\.[^"\\]*)*"|-?\d[\d.eE+-]*/g;

/** An integer that a number here can't hold becomes a text; all else stays. */
function keepInteger(token: string): string {
  return /^-?\d+$/.test(token) && !Number.isSafeInteger(Number(token)) ? `"${token}"` : token;
}

/**
 * The value of a JSON text, or undefined when it is none. Ids that are too long for a number come as texts, so that
 * they travel on unchanged.
 */
export function parseJson(text: unknown): unknown {
  if (typeof text !== "string") return undefined;
  try {
    return JSON.parse(longInteger.test(text) ? text.replace(textsAndNumbers, keepInteger) : text);
  } catch {
    return undefined;
  }
}

/** The text of a number that the server calls a double: JSON doesn't tell 3 from 3.0, readers of the text do. */
export function doubleText(value: number): string {
  return Number.isInteger(value) && Math.abs(value) < 1e21 ? `${value}.0` : String(value);
}

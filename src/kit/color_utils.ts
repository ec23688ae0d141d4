import { jsonToIntNullable } from "#json/json_safety";

export const UKColorUtils = {
  /** A colour that the server sent as text (00E699, 0x00E699, #00E699, 0xff00E699), always opaque; null for others. */
  colorFromString(text: string | null | undefined): string | null {
    if (!text) return null;
    let literal = text;
    if (!literal.startsWith("0xff") && literal.length === 6) literal = `0xff${literal}`;
    if (literal.startsWith("0x") && literal.length === 8) literal = `0xff${literal.slice(2)}`;
    if (literal.startsWith("#") && literal.length === 7) literal = `0xff${literal.slice(1)}`;
    const value = jsonToIntNullable(literal);
    return value === null ? null : `#${(value & 0xffffff).toString(16).padStart(6, "0")}`;
  },
};

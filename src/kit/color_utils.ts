import { jsonToIntNullable } from "../json/json_safety";

const hex = (value: number, digits: number) => value.toString(16).padStart(digits, "0");

/** The CSS colour of a 24-bit RGB number. */
export function _ukColor(rgb: number): string {
  return `#${hex(rgb & 0xffffff, 6)}`;
}

/** The CSS colour of a 24-bit RGB number with an opacity from 0 to 1. */
export function _ukColorA(rgb: number, opacity: number): string {
  return `${_ukColor(rgb)}${hex(Math.trunc(opacity * 255) & 0xff, 2)}`;
}

export const UKColorUtils = {
  /** A colour that the server sent as text (00E699, 0x00E699, #00E699, 0xff00E699), always opaque; null for others. */
  colorFromString(text: string | null | undefined): string | null {
    if (!text) return null;
    let literal = text;
    if (!literal.startsWith("0xff") && literal.length === 6) literal = `0xff${literal}`;
    if (literal.startsWith("0x") && literal.length === 8) literal = `0xff${literal.slice(2)}`;
    if (literal.startsWith("#") && literal.length === 7) literal = `0xff${literal.slice(1)}`;
    const value = jsonToIntNullable(literal);
    return value === null ? null : _ukColor(value);
  },
};

/*
 * Pins down which spellings of a colour are accepted: alpha digits after "0x" are dropped, while
 * "#" takes six digits only.
 */
import { expect, test } from "vitest";
import { UKColorUtils } from "./color_utils";

test.each([
  ["ffffff", "#ffffff"],
  ["#00E699", "#00e699"],
  ["0x00E699", "#00e699"],
  ["0x8000E699", "#00e699"],
  ["0xff12", "#00ff12"],
  ["#8000E699", null],
  ["zz1122", null],
  ["", null],
])("the colour %s", (text, colour) => {
  expect(UKColorUtils.colorFromString(text)).toBe(colour);
});

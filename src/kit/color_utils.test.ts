import { expect, test } from "vitest";
import { _ukColorA, UKColorUtils } from "./color_utils";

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

test("an opacity is truncated to its byte", () => {
  expect(_ukColorA(0x00e699, 0.5)).toBe("#00e6997f");
});

/*
 * Checks where placeLabel puts a label on a screen of 375 by 812, for elements that measure 100 by
 * 40 unless a case says otherwise.
 */
import { expect, test } from "vitest";
import { placeLabel } from "./inspector_label";

const screen = { width: 375, height: 812 };
const label = { width: 200, height: 60 };

test.each([
  ["above the element", { left: 150, top: 300 }, label, { left: 50, top: 231, side: "above", tip: 120 }],
  ["below it near the top", { left: 0, top: 70 }, label, { left: 10, top: 119, side: "below", tip: 20 }],
  ["at the right edge", { left: 360, top: 300 }, label, { left: 165, top: 231, side: "above", tip: 180 }],
  ["in the middle when wide", { left: 0, top: 300 }, { width: 365, height: 60 }, { left: 5, top: 231, tip: 20 }],
  ["at the top without room", { left: 0, top: 0, height: 812 }, label, { left: 10, top: 10, side: "above" }],
])("the label lies %s", (_, element, size, place) => {
  // In the first case top is 300 - 9 - 60 = 231, left is 150 - 200 / 2 = 50, and the tip is 150 +
  // 20 - 50 = 120.
  expect(placeLabel({ width: 100, height: 40, ...element }, size, screen)).toMatchObject(place);
});

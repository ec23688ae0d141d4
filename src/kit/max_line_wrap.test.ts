/*
 * Checks which children are shown for given widths and line limits.
 */
import { expect, test } from "vitest";
import { childrenThatFit } from "./max_line_wrap";

// With gaps of 4, 80 + 4 + 50 fits one line, but 150 + 4 + 50 is 204.
test.each([
  { widths: [80, 150, 50], maxLine: 1, shown: [true, false, true] },
  { widths: [80, 150, 50], maxLine: 2, shown: [true, true, false] },
  { widths: [210, 40], maxLine: 3, shown: [false, true] },
  { widths: [10], maxLine: 0, shown: [false] },
])("$widths in $maxLine lines of 200: $shown", ({ widths, maxLine, shown }) => {
  expect(childrenThatFit(widths, 200, 4, maxLine)).toEqual(shown);
});

/*
 * Checks how linked columns settle when one of them turns, with a calendar and a small month range
 * as offers. Most cases open a selection on indexes, move it by `turn` or `catchUp` and read what
 * is then chosen; the last looks indexes up from texts.
 */
import { expect, test } from "vitest";
import { dateAdapter } from "./date_adapter";
import { findSelecteds, PickerSelection, type UKPickerAdapter } from "./picker_selection";

const dates = dateAdapter(1926, 2025);

/** Start month, and end month from there on; the last column has nothing after December. */
const months: UKPickerAdapter<number> = {
  columns: [
    () => [10, 11, 12],
    (start) => [10, 11, 12].filter((end) => end >= start),
    (_, end) => (end < 12 ? [1] : []),
  ],
};

// Indexes count from 0: 64 is 1990, 30 the 31st. February 1990 has 28 items, so index 30 drops to
// 27, the 28th. Indexes such as 100 or -26 are held to the column's ends.
test.each([
  { opened: [64, 0, 30], turned: [1, 1], chosen: [1990, 2, 28] },
  { opened: [66, 0, 30], turned: [1, 1], chosen: [1992, 2, 29] },
  { opened: [66, 1, 28], turned: [0, 67], chosen: [1993, 2, 28] },
  { opened: [100, 11, 30], turned: [2, 0], chosen: [2025, 12, 1] },
  { opened: [-26, 5, 30], turned: [2, 40], chosen: [1926, 6, 30] },
])("a turned date wheel leaves a day that exists: $chosen", ({ opened, turned: [column = 0, index = 0], chosen }) => {
  const selection = new PickerSelection(dates, opened);
  selection.turn(column, index);
  expect(selection.chosen).toEqual(chosen);
});

test("columns past their end stand at their last item, those without items at none", () => {
  const selection = new PickerSelection(months, [0, 1]);
  expect(selection.chosen).toEqual([10, 11, 1]);
  selection.turn(0, 2);
  // Start 12 leaves only [12], so end index 1 drops to 0. The empty last column still has index 0
  // but adds nothing to `chosen`.
  expect(selection.chosen).toEqual([12, 12]);
  expect(selection.selecteds).toEqual([2, 0, 0]);
});

test("a turned column leads those after it back to their start when asked to", () => {
  const selection = new PickerSelection(months, [0, 1], true);
  selection.turn(0, 1);
  // Had the end kept index 1, it would be 12, from [11, 12].
  expect(selection.chosen).toEqual([11, 11, 1]);
});

test("wheels that have moved on since they told count, each for itself", () => {
  const selection = new PickerSelection(dates, [64, 0, 30], true);
  selection.catchUp([65, 0, 30]);
  // The turned year resets month and day. Their passed indexes equal those held before the call,
  // so they aren't turned back.
  expect(selection.chosen).toEqual([1991, 1, 1]);
  selection.catchUp([65, 3, 9]);
  expect(selection.chosen).toEqual([1991, 4, 10]);
});

test("texts are found in the column that belongs to those before them", () => {
  expect(findSelecteds(months, ["11", "12"])).toEqual([1, 1]);
  expect(findSelecteds(months, [null, "12", "no such item"])).toEqual([0, 2, 0]);
});

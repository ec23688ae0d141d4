/*
 * Checks that turning the minimum or maximum salary moves the other one along where needed.
 */
import { expect, test } from "vitest";
import { PickerSelection } from "./picker_selection";
import { salaryAdapter } from "./string_column_alert_picker";

// Turns are pairs of column and index. In the first case maximum 3 pulls the minimum from 0 to 3;
// minimum 6 then lifts the maximum to 6, giving 300 and 350.
test.each([
  [
    "a higher minimum takes the maximum along",
    [0, 0],
    [
      [1, 3],
      [0, 6],
    ],
    ["300", "350"],
  ],
  ["the minimum follows a maximum chosen first", [0, 0], [[1, 9]], ["450", "500"]],
  ["a lower maximum takes the minimum along", [8, 12], [[1, 2]], ["100", "150"]],
  ["the highest minimum has an open end", [0, 0], [[0, 20]], ["1000", "1000以上"]],
  ["a negotiable salary has no maximum", [3, 5], [[0, 0]], ["面议", ""]],
  ["no maximum makes it negotiable", [3, 5], [[1, 0]], ["面议", ""]],
])("%s", (_, start, turns, chosen) => {
  const selection = new PickerSelection(salaryAdapter, start);
  for (const [column = 0, index = 0] of turns) selection.turn(column, index);
  expect(selection.chosen).toEqual([...chosen, "元/天"]);
});

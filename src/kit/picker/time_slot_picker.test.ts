/*
 * Checks what a time slot picker stands at when opened on texts, and how its end follows a turned
 * start.
 */
import { expect, test } from "vitest";
import { findSelecteds, PickerSelection } from "./picker_selection";
import { timeSlotAdapter } from "./time_slot_picker";

/**
 * A fixed year keeps the end year's indexes the same whenever the tests run.
 */
const adapter = timeSlotAdapter(2026);

/** The picker opened on a time, one of its columns then turned. */
function choose(opened: string[], column = 0, text?: string) {
  const selection = new PickerSelection(adapter, findSelecteds(adapter, opened));
  if (text) selection.turn(column, selection.columns[column]?.indexOf(text) ?? -1);
  return selection;
}

test.each([
  { opened: [], chosen: ["1990", "01", "至今", ""] },
  { opened: ["2019", "09", "至今", ""], chosen: ["2019", "09", "至今", ""] },
  { opened: ["2019", "09", "2021", "06"], chosen: ["2019", "09", "2021", "06"] },
  { opened: ["1989", "09", "2021", "-1"], chosen: ["1990", "09", "2021", "01"] },
])("opened on $opened it stands at $chosen", ({ opened, chosen }) => {
  expect(choose(opened).chosen).toEqual(chosen);
});

test("the end is never before the start", () => {
  expect(choose(["2021", "09", "2021", "10"]).columns[3]).toEqual(["09", "10", "11", "12"]);
  // End year 2021 had index 6. From 2024 on only four items remain, so it drops to 3, which is
  // 2024. The end month keeps index 1, now 04, as the months begin at 03.
  expect(choose(["2019", "03", "2021", "02"], 0, "2024").chosen).toEqual(["2024", "03", "2024", "04"]);
  expect(choose(["2021", "03", "2021", "12"], 1, "11").chosen).toEqual(["2021", "11", "2021", "12"]);
});

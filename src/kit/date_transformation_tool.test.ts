/*
 * Checks the three date texts on one moment built from local parts, so the device's time zone
 * doesn't matter.
 */
import { expect, test } from "vitest";
import { DateTransformationTool } from "./date_transformation_tool";

test("a moment is written in the device's time, with two digits for all but the year", () => {
  // Months count from 0, so 2 is March.
  const ms = new Date(2021, 2, 7, 9, 5, 0).getTime();
  expect(DateTransformationTool.getTimeYMD(ms)).toBe("2021-03-07");
  expect(DateTransformationTool.getTimeYMDHMS(ms)).toBe("2021-03-07 09:05:00");
  expect(DateTransformationTool.formatTimestamp(ms)).toBe("2021-03-07 09:05");
});

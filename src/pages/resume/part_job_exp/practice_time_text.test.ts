import { expect, test } from "vitest";
import { UserSchoolPracticesBean } from "#profile/records";
import { practiceTimeText } from "./practice_time_text";

test.each([
  ["2019-09", "2026-10", "2019.09-至今"],
  ["2019-09", "2026-1", "2019.09-2026.1"],
  ["2019.09", "2025.10", "2019.09-2025.10"],
  ["2019.09", "至今", "2019.09-至今"],
  ["2019", "2026", "2019-2026"],
  ["2019.09", null, ""],
])("in October 2026 a job from %s to %s reads %s", (startTime, endTime, text) => {
  const practice = new UserSchoolPracticesBean({ startTime, endTime });
  expect(practiceTimeText(practice, new Date(2026, 9, 1))).toBe(text);
});

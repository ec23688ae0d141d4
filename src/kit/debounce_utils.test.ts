/*
 * Drives the debounce with a fake clock, so no real seconds pass.
 */
import { expect, test, vi } from "vitest";
import { DebounceUtils } from "./debounce_utils";

test("an action is dropped when another one ran less than 3 seconds ago", () => {
  vi.useFakeTimers();
  const ran: string[] = [];
  // The waits add up: the calls come at 0, 2000 and 3500 ms, and the dropped one doesn't restart
  // the interval.
  for (const [wait, name] of [
    [0, "first"],
    [2000, "too early"],
    [1500, "late enough"],
  ] as const) {
    vi.advanceTimersByTime(wait);
    DebounceUtils.clickDebounce(() => ran.push(name));
  }
  expect(ran).toEqual(["first", "late enough"]);
  vi.useRealTimers();
});

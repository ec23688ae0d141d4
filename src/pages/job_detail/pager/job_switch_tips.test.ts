import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { setErrorReporter } from "#platform/errors";
import { fakeHost } from "#platform/fake_host";
import { JobSwitchTips } from "./job_switch_tips";

/** What the host keeps; the pages read and write it. */
let stored: Record<string, string>;

beforeEach(() => {
  vi.useFakeTimers({ now: new Date(2024, 4, 13, 9) });
  setErrorReporter(() => {});
  stored = {};
  fakeHost(({ method, argument }) => {
    const { method: action, params } = argument as { method?: string; params: Record<string, string> };
    if (method !== "storage") return { code: 0, data: null };
    if (action === "setValue") Object.assign(stored, params);
    return { code: 0, data: action === "getValue" ? (stored[params.key ?? ""] ?? "") : null };
  });
});
afterEach(() => vi.useRealTimers());

const count = "job_switch_tip_count";
const shown = "last_job_switch_date";
const swiped = "last_user_scroll_job_switch_date";

test.each([
  ["for the first time", {}, "count-1"],
  ["for the third time", { [count]: "count-2", [shown]: "2024-5-12" }, "count-3"],
  ["after a long pause", { [count]: "count-1", [shown]: "2024-5-1", [swiped]: "2024-5-9" }, "count-2"],
  ["not after three times", { [count]: "count-3" }, "count-3"],
  ["not with a count that nobody can read", { [count]: "often" }, "often"],
  ["not twice a day", { [count]: "count-1", [shown]: "2024-5-13" }, "count-1"],
  ["not to somebody who swipes", { [count]: "count-1", [shown]: "2024-5-12", [swiped]: "2024-5-10" }, "count-1"],
])("the hint comes %s", async (_, kept, countAfter) => {
  stored = { ...kept };
  const tips = new JobSwitchTips(() => "7", true);
  const wasShown = countAfter !== (kept as Record<string, string>)[count];
  void tips.jobSwitchCount();
  await vi.advanceTimersByTimeAsync(9900);
  expect(tips.showJobSwitchTip).toBe(false);
  await vi.advanceTimersByTimeAsync(800);
  expect(tips).toMatchObject({ showJobSwitchTip: wasShown, isPeeking: wasShown });
  expect(stored[count]).toBe(countAfter);
  await vi.advanceTimersByTimeAsync(3000);
  expect(tips.showJobSwitchTip).toBe(false);
});

test.each([true, false])("without the hint a swipe is remembered too (a touch keeps it away: %s)", async (mayTeach) => {
  const tips = new JobSwitchTips(() => "7", mayTeach);
  void tips.jobSwitchCount();
  await vi.advanceTimersByTimeAsync(5000);
  if (mayTeach) tips.dismissTips();
  tips.noteSwipe();
  void tips.jobSwitchCount();
  await vi.advanceTimersByTimeAsync(20_000);
  expect(stored).toEqual({});
  tips.dispose();
  await vi.advanceTimersByTimeAsync(0);
  expect(stored).toEqual({ [swiped]: "2024-5-13" });
});

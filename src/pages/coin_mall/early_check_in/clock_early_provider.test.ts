/*
 * Tests the challenge's provider against a fake server and a fake host, with the clock in the
 * test's hands. `openChallenge` sets these up and starts a provider at a given time; the tests
 * then move the clock or send the page away and back, and look at the button status and at how
 * often a dialog was shown.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { fakeServer } from "#http/fake_server";
import type { JsonMap } from "#json/json_safety";
import { DialogUtil } from "#kit/dialog_util";
import { setErrorReporter } from "#platform/errors";
import { PageContext } from "#platform/page_context";
import { ClockEarlyProvider } from "./clock_early_provider";

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

/** The page of a user who is logged in, opened at that time. */
function openChallenge(time: Date, detail: () => JsonMap | null) {
  // The fake host's memory: a day noted through setValue is found again by getValue, but only
  // within the same test.
  const noted: Record<string, string> = {};
  fakeServer(
    () => {
      const data = detail();
      return data ? { success: true, data: { status: 1, ...data } } : new TypeError("Failed to fetch");
    },
    ({ argument }) => {
      const { method, params } = argument as { method: string; params: Record<string, string> };
      if (method === "setValue") Object.assign(noted, params);
      const data = method === "isLogin" || (method === "getValue" && noted[params.key ?? ""]);
      return { code: 0, msg: "", data: data || "" };
    },
  );
  vi.setSystemTime(time);
  const page = new PageContext("1", "activity/clock_early", null);
  const challenge = new ClockEarlyProvider(page);
  challenge.init();
  // Spying on a method twice yields the same spy, so the calls of an earlier test must be cleared.
  return { challenge, page, shares: vi.spyOn(DialogUtil, "showCenterDialog").mockClear() };
}

test("each day's share is told once, also on a page that stays open", async () => {
  const detail = { buttonStatus: 7, todayRewardAmount: 1288 };
  const { page, shares } = openChallenge(new Date(2026, 4, 18, 13), () => detail);
  // The wait of 2000 ms outlasts the provider's 500 ms before the dialog.
  const lookAgain = async () => {
    page.tell("onBackground");
    page.tell("onForeground");
    await vi.advanceTimersByTimeAsync(2000);
  };
  for (const day of [1, 2]) {
    await lookAgain();
    await lookAgain();
    expect(shares).toHaveBeenCalledTimes(day);
    vi.setSystemTime(new Date(2026, 4, 18 + day, 13));
  }
});

test("a page that stays open goes on with the challenge, by the times that it names, also after a lost answer", async () => {
  setErrorReporter(() => {});
  const detail = () => {
    const hour = new Date().getHours() + new Date().getMinutes() / 60;
    if (hour >= 10 && hour < 11) return null;
    const buttonStatus = hour < 5.5 ? 3 : hour < 12 ? 5 : 7;
    return { buttonStatus, todayRewardAmount: hour < 12 ? 0 : 1288, punchBeginTime: "2026-05-18 05:30:00" };
  };
  const { challenge, shares } = openChallenge(new Date(2026, 4, 18, 5, 29), detail);
  const minute = 60_000;
  // The minutes add up from 5:29: 5:29:30 is still before the check-in, 5:30:30 lies after the
  // reload at 5:30:03, and 12:00:30 after the one at 12:00:03.
  for (const [minutes, standing] of [
    [0.5, 3],
    [1, 5],
    [6.5 * 60, 7],
  ] as const) {
    await vi.advanceTimersByTimeAsync(minutes * minute);
    expect(challenge.data?.buttonStatus).toBe(standing);
  }
  expect(shares).toHaveBeenCalledTimes(1);
});

import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { fakeServer } from "#http/fake_server";
import { PageContext } from "#platform/page_context";
import { ClockEarlyProvider } from "./clock_early_provider";

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

test("each day's share is told once, also on a page that stays open", async () => {
  const noted: Record<string, string> = {};
  fakeServer(
    () => ({ success: true, data: { status: 1, buttonStatus: 7, todayRewardAmount: 1288 } }),
    ({ argument }) => {
      const { method, params } = argument as { method: string; params: Record<string, string> };
      if (method === "setValue") Object.assign(noted, params);
      const data = method === "isLogin" || (method === "getValue" && noted[params.key ?? ""]);
      return { code: 0, msg: "", data: data || "" };
    },
  );
  vi.setSystemTime(new Date(2026, 4, 18, 12));
  const page = new PageContext("1", "activity/clock_early", null);
  const challenge = new ClockEarlyProvider(page);
  challenge.onShared = vi.fn();
  challenge.init();
  const lookAgain = async () => {
    page.tell("onBackground");
    page.tell("onForeground");
    await vi.advanceTimersByTimeAsync(2000);
  };
  for (const shares of [1, 2]) {
    await lookAgain();
    await lookAgain();
    expect(challenge.onShared).toHaveBeenCalledTimes(shares);
    vi.setSystemTime(new Date(2026, 4, 18 + shares, 12));
  }
});

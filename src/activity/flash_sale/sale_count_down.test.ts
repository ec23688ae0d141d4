import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { SaleCountDown } from "./sale_count_down";

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

test("a sale is counted down to its beginning, then to its end", () => {
  const turned = vi.fn();
  const sale = new SaleCountDown({ beginExpireTime: 5, endExpireTime: 65 }, turned);
  const shown = () => `${sale.caption} ${sale.countDowner.text}`;
  expect(shown()).toBe("距离开始还剩 00:00:05");
  vi.advanceTimersByTime(5000);
  expect(shown()).toBe("距离结束还剩 00:01:00");
  vi.advanceTimersByTime(60_000);
  expect(shown()).toBe("已结束 00:00:00");
  expect(turned).toHaveBeenCalledTimes(2);
});

test("a sale that is over, or whose page has closed, asks for nothing", () => {
  const turned = vi.fn();
  expect(new SaleCountDown({ beginExpireTime: 0, endExpireTime: null }, turned).phase).toBe("finished");
  new SaleCountDown({ beginExpireTime: 1, endExpireTime: 2 }, turned).dispose();
  vi.advanceTimersByTime(10_000);
  expect(turned).not.toHaveBeenCalled();
});

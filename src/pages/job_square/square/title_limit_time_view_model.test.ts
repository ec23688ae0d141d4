import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { JobSquareSeckillEntity } from "./seckill_records";
import { onlyPeopleStr, TitleLimitTimeViewModel } from "./title_limit_time_view_model";

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const slots = (...all: object[]) => all.map((slot) => JobSquareSeckillEntity.fromJson(slot));

test.each([
  { statuses: [1, 2, 2], index: 1 },
  { statuses: [1, 3], index: 0 },
])("of slots with the statuses $statuses the one at $index is shown first", ({ statuses, index }) => {
  const sale = new TitleLimitTimeViewModel(slots(...statuses.map((status) => ({ status }))), () => {});
  expect(sale.currentIndex).toBe(index);
});

test("a slot that the user looks at stays when the slots are loaded anew, until it is over", () => {
  const [shown] = slots({ id: 3 });
  const indexWith = (status: number) =>
    new TitleLimitTimeViewModel(slots({ id: 1, status: 3 }, { id: 2, status: 2 }, { id: 3, status }), () => {}, shown)
      .currentIndex;
  expect([1, 2, 3].map(indexWith)).toEqual([2, 2, 1]);
});

test("slots are loaded anew when one begins or ends, but not for a sale that has been replaced", () => {
  const refresh = vi.fn();
  const times = slots({ endExpireTime: 5, beginExpireTime: 0 }, { beginExpireTime: 5, endExpireTime: 90 });
  const sale = new TitleLimitTimeViewModel(times, refresh);
  vi.advanceTimersByTime(5000);
  expect(refresh).not.toHaveBeenCalled(); // the server may still be behind
  vi.advanceTimersByTime(1000);
  expect(refresh).toHaveBeenCalledTimes(1);
  sale.dispose();
  vi.advanceTimersByTime(100_000);
  expect(refresh).toHaveBeenCalledTimes(1);
});

test("a sale that is shown late has what is left of its time, and one that has ended meanwhile is behind", () => {
  const shownLate = slots({ status: 2, endExpireTime: 60 }, { status: 2, endExpireTime: 5 });
  vi.advanceTimersByTime(8000);
  const { ends } = new TitleLimitTimeViewModel(shownLate, () => {});
  expect(ends.map(({ text }) => text)).toEqual(["00:00:52", "00:00:00"]);
  expect(shownLate.map(({ isBehind }) => isBehind)).toEqual([false, true]);
});

test.each([
  { status: 1, remainJobCount: 3, text: "仅限3人" },
  { status: 2, remainJobCount: 10, text: "仅剩10人" },
  { status: 2, remainJobCount: 11, text: "" },
  { status: 3, remainJobCount: 3, text: "" },
])("$remainJobCount places at status $status read「$text」", ({ status, remainJobCount, text }) => {
  const [slot] = slots({ status, seckillContent: 1, job: { remainJobCount } });
  expect(slot && onlyPeopleStr(slot)).toBe(text);
});

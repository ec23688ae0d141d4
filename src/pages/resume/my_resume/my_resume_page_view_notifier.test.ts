import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { MyResumePageViewNotifier } from "./my_resume_page_view_notifier";

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});

test("the figures count up to the score, and down to a lower one, and end on it exactly", async () => {
  const notifier = new MyResumePageViewNotifier();
  const shown: number[] = [];
  notifier.addListener(() => shown.push(notifier.animatePercent));
  notifier.countTo(81, 37);
  await vi.advanceTimersByTimeAsync(2000);
  expect(shown.length).toBeGreaterThan(10);
  expect(shown).toEqual([...shown].sort((a, b) => a - b));
  expect(notifier).toMatchObject({ animatePercent: 81, animateCompetitive: 37 });

  shown.length = 0;
  notifier.countTo(40, 20);
  await vi.advanceTimersByTimeAsync(600);
  expect(notifier.animatePercent).toBeGreaterThan(40);
  await vi.advanceTimersByTimeAsync(2000);
  expect(shown).toEqual([...shown].sort((a, b) => b - a));
  expect(notifier).toMatchObject({ animatePercent: 40, animateCompetitive: 20 });

  notifier.countTo(0, 5);
  await vi.advanceTimersByTimeAsync(2000);
  expect(notifier).toMatchObject({ animatePercent: 0, animateCompetitive: 5, pointerTurn: 0 });
});

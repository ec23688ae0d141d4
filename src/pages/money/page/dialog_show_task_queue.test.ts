/*
 * Tests the queue of pop-ups with a page context and fake timers, so its pauses pass without real
 * waiting. The overlay's layers tell what is shown, and the promises from show tell what each
 * caller learns.
 */
import { expect, test, vi } from "vitest";
import { PageContext } from "#platform/page_context";
import { DialogShowTaskQueue } from "./dialog_show_task_queue";

test("pop-ups come one after the other, however they close; dropped ones keep nobody waiting", async () => {
  vi.useFakeTimers();
  const page = new PageContext("1", "", null);
  const queue = new DialogShowTaskQueue(page);
  const shown = () => page.overlay.layers.filter(({ isOpen }) => isOpen);
  const answers = ["first", "second", "third", "fourth"].map((text) => queue.show(() => text));
  await vi.advanceTimersByTimeAsync(1000);
  expect(shown()).toHaveLength(1);
  shown()[0]?.close("yes");
  // Half of the pause of 200 ms: the page is still bare. The next 100 ms bring the second pop-up.
  await vi.advanceTimersByTimeAsync(100);
  expect(shown()).toHaveLength(0);
  await vi.advanceTimersByTimeAsync(100);
  expect(shown()).toHaveLength(1);
  // Going back closes the second without a value, and clear drops the two that still wait, hence
  // three times undefined.
  page.back();
  queue.clear();
  await vi.advanceTimersByTimeAsync(1000);
  expect(shown()).toHaveLength(0);
  expect(await Promise.all(answers)).toEqual(["yes", undefined, undefined, undefined]);
  void queue.show(() => "later");
  await vi.advanceTimersByTimeAsync(200);
  expect(shown()).toHaveLength(1);
  vi.useRealTimers();
});

test("an invitation that is due while the guest logs in is dropped, too", async () => {
  vi.useFakeTimers();
  const page = new PageContext("1", "", null);
  const queue = new DialogShowTaskQueue(page);
  // This login never ends, so the queue is still waiting for the page when clear empties it.
  void page.askOnce("login", () => new Promise(() => {}), { isForPage: true });
  page.tell("onPageHide");
  const answer = queue.show(() => "invitation");
  await vi.advanceTimersByTimeAsync(1000);
  queue.clear();
  page.tell("onPageShow");
  await vi.advanceTimersByTimeAsync(1000);
  expect(page.overlay.layers).toHaveLength(0);
  expect(await answer).toBeUndefined();
  vi.useRealTimers();
});

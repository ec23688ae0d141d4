import { useState } from "preact/hooks";
import { afterAll, beforeAll, expect, test, vi } from "vitest";
import { drawInPage, fakePage } from "#platform/fake_page";
import { PageFrame } from "./page_frame";
import { usePlaceAbove } from "./place_above";

beforeAll(() => void vi.useFakeTimers());
afterAll(() => void vi.useRealTimers());

const pass = (milliseconds: number) => vi.advanceTimersByTimeAsync(milliseconds);

/** A page with a button, and above it the place of a notice, or of a card, which is there only while it is needed. */
function open({ isCard = false } = {}) {
  const page = fakePage();
  const tapped = vi.fn();
  const test = { page, tapped, learn: (_isNeeded: boolean) => {} };
  function Notice() {
    const [isNeeded, setNeeded] = useState<boolean | null>(null);
    test.learn = setNeeded;
    const place = usePlaceAbove(isNeeded);
    return (isNeeded || !isCard) && place.around(<p>notice</p>);
  }
  const root = drawInPage(
    <PageFrame bar={<Notice />}>
      <button type="button" onClick={tapped}>
        content
      </button>
    </PageFrame>,
    page,
  );
  return Object.assign(test, {
    button: root.querySelector("button"),
    hasNotice: () => root.querySelector("p") !== null,
    isHeld: () => root.querySelector("[data-held]") !== null,
  });
}

test.each([
  ["in time has its place at once", 500, true],
  ["late has it once nobody has touched the screen for a moment", 1500, false],
])("a notice that is known %s, and loses it while the page is covered", async (_, time, isInTime) => {
  const { page, button, learn, hasNotice, isHeld } = open();
  await pass(time - 1);
  expect(isHeld()).toBe(isInTime);
  learn(true);
  await pass(900);
  expect([hasNotice(), isHeld()]).toEqual([isInTime, false]);
  button?.dispatchEvent(new Event("touchstart", { bubbles: true }));
  await pass(900);
  expect(hasNotice()).toBe(isInTime);
  await pass(200);
  learn(false);
  await pass(2000);
  expect(hasNotice()).toBe(true);
  page.tell("onPageHide");
  await pass(10);
  expect(hasNotice()).toBe(false);
});

test("a card that goes and comes back is like a late one", async () => {
  const { learn, hasNotice } = open({ isCard: true });
  const seen: boolean[] = [];
  for (const [isNeeded, time] of [
    [true, 10],
    [false, 10],
    [true, 900],
    [true, 200],
  ] as const) {
    learn(isNeeded);
    await pass(time);
    seen.push(hasNotice());
  }
  expect(seen).toEqual([true, false, false, true]);
});

test.each([
  ["has just moved", 40, 0],
  ["leaves where it is, but for its own beat", 10, 1],
])("a tap on what a late notice %s", async (_, shift, taps) => {
  const { button, tapped, learn, hasNotice } = open();
  const rectOf = () => new DOMRect(0, hasNotice() ? shift : 0);
  Object.assign(button as object, { getBoundingClientRect: rectOf });
  await pass(1500);
  learn(true);
  await pass(1100);
  button?.click();
  expect([hasNotice(), tapped.mock.calls.length]).toEqual([true, taps]);
  await pass(1000);
  button?.click();
  expect(tapped).toHaveBeenCalledTimes(taps + 1);
});

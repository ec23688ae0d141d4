import { useState } from "preact/hooks";
import { afterAll, beforeAll, expect, test, vi } from "vitest";
import { drawInPage, fakePage } from "#platform/fake_page";
import { PageFrame } from "./page_frame";
import { usePlaceAbove } from "./place_above";

beforeAll(() => void vi.useFakeTimers());
afterAll(() => void vi.useRealTimers());

const pass = (milliseconds: number) => vi.advanceTimersByTimeAsync(milliseconds);

/** A page with a button, and above it the place of a notice. */
function open() {
  const page = fakePage();
  const tapped = vi.fn();
  const test = { page, tapped, learn: (_isNeeded: boolean) => {} };
  function Notice() {
    const [isNeeded, setNeeded] = useState<boolean | null>(null);
    test.learn = setNeeded;
    return usePlaceAbove(isNeeded).around(<p>notice</p>);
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

test("no tap hits what a late notice has just moved", async () => {
  const { button, tapped, learn, hasNotice } = open();
  await pass(1500);
  learn(true);
  await pass(1100);
  button?.click();
  expect([hasNotice(), tapped.mock.calls.length]).toEqual([true, 0]);
  await pass(1000);
  button?.click();
  expect(tapped).toHaveBeenCalledOnce();
});

import { useState } from "preact/hooks";
import { afterAll, beforeAll, expect, test, vi } from "vitest";
import { drawInPage, fakePage } from "#platform/fake_page";
import { PageFrame } from "./page_frame";
import { usePlaceAbove } from "./place_above";

beforeAll(() => void vi.useFakeTimers());
afterAll(() => void vi.useRealTimers());

test.each([
  ["in time", 500, [true, false]],
  ["late", 1500, [false, true]],
])(
  "a notice that is known %s has its place, and later changes wait until the page is covered",
  async (_, time, seen) => {
    const page = fakePage();
    let learn = (_isNeeded: boolean) => {};
    function Notice() {
      const [isNeeded, setNeeded] = useState<boolean | null>(null);
      learn = setNeeded;
      return usePlaceAbove(isNeeded).current ? <p>notice</p> : null;
    }
    const root = drawInPage(<PageFrame bar={<Notice />}>content</PageFrame>, page);
    const pass = (milliseconds: number) => vi.advanceTimersByTimeAsync(milliseconds);
    const hasNotice = () => root.querySelector("p") !== null;
    const isHeld = () => root.querySelector("[data-held]") !== null;

    await pass(time - 1);
    expect(isHeld()).toBe(time < 1000);
    learn(true);
    await pass(10);
    expect([hasNotice(), isHeld()]).toEqual([seen[0], false]);
    learn(!seen[0]);
    await pass(10);
    expect(hasNotice()).toBe(seen[0]);
    page.tell("onPageHide");
    await pass(10);
    expect(hasNotice()).toBe(seen[1]);
  },
);

import type { Locator } from "@playwright/test";
import { expect } from "./stand_in_host";

/** What scrolls the rows of a page. */
const scrollerOf = (page: Locator) =>
  page.locator("[data-index]").first().locator("xpath=ancestor::*[contains(@class, 'scroller')][1]");

export const scrollTo = (page: Locator, top: number) =>
  scrollerOf(page).evaluate((scroller, to) => scroller.scrollTo(0, to), top);

export const scrolled = (page: Locator) => scrollerOf(page).evaluate(({ scrollTop }) => scrollTop);

/**
 * Scrolls down, a screen at a time, until this is in view. Further rows come late and change the heights of others, so
 * that no single scroll is sure to lead there.
 */
export async function scrollUntil(page: Locator, wanted: Locator): Promise<void> {
  const scrollOn = () => scrollerOf(page).evaluate((scroller) => scroller.scrollBy(0, 0.8 * scroller.clientHeight));
  await expect(async () => {
    if (await wanted.isVisible()) await wanted.scrollIntoViewIfNeeded({ timeout: 1000 });
    else await scrollOn();
    await expect(wanted).toBeInViewport({ timeout: 100 });
  }).toPass({ intervals: [50], timeout: 30_000 });
}

/*
 * Counts the layers on each page's overlay, and the calls that reach the host, to check that
 * covers replace, outlast and close each other properly.
 */
import { expect, test, vi } from "vitest";
import { fakeHost } from "#platform/fake_host";
import { PageContext } from "#platform/page_context";
import { UKLoadingHUD } from "./loading_hud";

test("a request that ends late leaves the cover of the next one alone", () => {
  const pages = ["one", "other"].map((name) => new PageContext(name, name, null));
  const [hideFirst, hideSecond] = pages.map((page) => UKLoadingHUD.show(page));
  const layers = () => pages.map(({ overlay }) => overlay.layers.length);
  expect(layers()).toEqual([0, 1]);
  hideFirst?.();
  // The second cover already took the first one's layer, so this late call finds nothing to close
  // and must leave `latest` alone.
  expect(layers()).toEqual([0, 1]);
  hideSecond?.();
  expect(layers()).toEqual([0, 0]);
});

test("who has left a cover doesn't wait behind the next one", async () => {
  const page = new PageContext("1", "page", null);
  let answer = () => {};
  const work = () => new Promise<void>((resolve) => (answer = resolve));
  const next = vi.fn(() => "shown");
  const first = UKLoadingHUD.during(page, work, next);
  page.back();
  const hideSecond = UKLoadingHUD.show(page);
  // The first cover was closed by going back before the second opened, so it still counts as left
  // and `next` is skipped.
  answer();
  expect([await first, next.mock.calls]).toEqual([undefined, []]);
  hideSecond();
  const waited = UKLoadingHUD.during(page, work, next);
  answer();
  expect(await waited).toBe("shown");
});

test("going back leaves the cover, and not the page below it", () => {
  const host = fakeHost();
  const page = new PageContext("1", "page", null);
  UKLoadingHUD.show(page);
  page.back();
  expect(page.overlay.layers).toHaveLength(0);
  // The cover's layer uses up the step back, so no pop reaches the host.
  expect(host.argumentsOf("pop")).toEqual([]);
});

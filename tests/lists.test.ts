/*
 * Drives the sample list of the gallery, and two pages with a picture at their top, through touch
 * gestures, lost connections and changes of size. Rows are found by their number together with the
 * load that brought them, so one locator tells both that a row is there and whether it was fetched
 * anew. The tests that compare places after a change of layout first wait until the rows have
 * their heights, because a late change would look like a jump.
 */
import type { Locator } from "@playwright/test";
import { scrollTo, scrollUntil } from "./scrolling";
import { expect, test } from "./stand_in_host";
import { drag } from "./touch";

test.use({ phone: { gallery: "yes" } });

/** Rows of the sample list carry their number and the load that they came with. */
const row = (list: Locator, number: number, load: number) => list.getByText(`第 ${number} 行 ${load}`, { exact: true });

test("a list goes on at its end, where only the rows near the screen exist", async ({ host }) => {
  const list = await host.open("gallery/list", { pages: 3 });
  await expect(row(list, 1, 1)).toBeVisible();
  await expect(row(list, 4, 1)).toBeVisible(); // the third row is broken
  // With 20 rows to a load, page * 20 - 19 is the first row of a load: 21 for page 2 and 41 for
  // page 3.
  for (const page of [2, 3]) await scrollUntil(list, row(list, page * 20 - 19, page));
  await scrollUntil(list, list.getByText("没有更多数据了 ~"));
  await expect(row(list, 60, 3)).toBeInViewport();
  // The list has been scrolled through 60 rows by now, yet fewer than 20 may be in the document,
  // so those far from the screen must have been removed.
  expect(await list.locator("[data-index]").count()).toBeLessThan(20);
});

test("the content follows a pull and is loaded anew when it is let go far enough down", async ({ host }) => {
  const list = await host.open("gallery/list");
  const top = async () => Math.round((await row(list, 1, 1).boundingBox())?.y ?? 0);
  await expect(row(list, 1, 1)).toBeVisible();
  const rest = await top();
  // Goes down 200 pixels and back up to 20 before letting go. That must not load: new content
  // would replace row 1 of load 1, and it could not return to its resting place.
  await drag(host, [
    [180, 300],
    [180, 500],
    [180, 320],
  ]);
  await expect.poll(top).toBe(rest);

  await drag(host, [
    [180, 300],
    [180, 500],
  ]);
  await expect(row(list, 1, 2)).toBeVisible();
  await expect(row(list, 3, 2)).toBeVisible(); // what couldn't be drawn before is tried again
  await expect.poll(async () => (await row(list, 1, 2).boundingBox())?.y).toBeCloseTo(rest, 0);
});

for (const [name, popUp] of [
  ["activity/make_money", "签到成功"],
  ["find/multi_youth", ""],
] as const) {
  test(`the picture at the top of ${name} fills what a pull opens, until the new content rests`, async ({ host }) => {
    const page = await host.open(name);
    await expect(page).toContainText(popUp);
    if (popUp) await host.back();
    await expect(page.getByRole("dialog")).toHaveCount(0);
    // Not awaited here: the watch has to run in the page while the drag below goes on, and its
    // result is read afterwards.
    const widestGap = page.locator("main [data-grows]").evaluate(async (picture) => {
      const [main, height] = [picture.closest("main"), picture.clientHeight];
      const gaps: number[] = [];
      // Waits for a first pulled frame, then ends at the first frame that is at rest again. With a
      // picture 200 pixels high, a bottom at 202 counts as pulled and one at 200.5 doesn't.
      for (let isPulled = false; isPulled || gaps.length === 0; ) {
        await new Promise(requestAnimationFrame);
        // Looked up anew for each frame, since new content may bring another element. If there is
        // none, both values are 0 and the frame counts as at rest.
        const { top = 0, bottom = 0 } = main?.querySelector("[data-grows]")?.getBoundingClientRect() ?? {};
        isPulled = bottom > height + 1;
        if (isPulled) gaps.push(top);
      }
      return Math.max(...gaps);
    });
    await drag(host, [
      [180, 300],
      [180, 500],
    ]);
    expect(await widestGap).toBeLessThan(1);
  });
}

test("lost loads say so, keep what is shown, and can be tried again", async ({ host }) => {
  await host.setNetwork("absent");
  const list = await host.open("gallery/list");
  await expect(list).toContainText("网络君已失联");
  await host.setNetwork("normal");
  await list.getByRole("button", { name: "重新加载" }).click();
  await expect(row(list, 1, 1)).toBeVisible();

  // This time rows are on the screen, so a lost load must leave them there and speak through a
  // toast, not take the page's place as the first failure did.
  await host.setNetwork("absent");
  await drag(host, [
    [180, 300],
    [180, 500],
  ]);
  await host.toast("网络不给力");
  await expect(row(list, 1, 1)).toBeVisible();
  await scrollUntil(list, list.getByRole("button", { name: "加载失败,点击重试" }));
  await host.setNetwork("normal");
  await expect(list).not.toContainText("网络不给力");
  await drag(host, [
    [180, 500],
    [180, 300],
  ]);
  // Lost loads use up no number: row 1 came with load 1 and row 21 comes with load 2, although
  // loads failed before both. The drag alone brings it, without a tap on the button.
  await expect(row(list, 21, 2)).toBeVisible();
});

test("a list keeps its place when something above it grows, covered or not", async ({ host }) => {
  // Taken by position, so that it still means the list when another page lies over it.
  const list = host.module.locator(".page-container").first();
  await host.open("gallery/list", { pages: 1 });
  await scrollTo(list, 1100);
  await host.pass(100); // until all rows have their heights
  const place = await row(list, 12, 1).boundingBox();
  const bringNotice = () =>
    list.evaluate((page) => {
      const notice = document.createElement("div");
      notice.style.height = "60px";
      // The notice pushes the rows down by 60 pixels, so the page has to scroll by as much for row
      // 12 to keep its place.
      page.querySelector("[data-index]")?.parentElement?.before(notice);
      // Resolves after the next frame, which gives the page the chance to correct its scroll
      // position before the row is measured.
      return new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)));
    });
  await bringNotice();
  expect(await row(list, 12, 1).boundingBox()).toEqual(place);
  await host.open("mine/aboutUs");
  await expect(list).toBeHidden();
  // A hidden list has no boxes to measure, so the correction can show only after the step back,
  // and the last check polls for it.
  await bringNotice();
  await host.back();
  await expect.poll(() => row(list, 12, 1).boundingBox()).toEqual(place);
});

for (const [place, find] of [
  ["the first row", (list: Locator) => scrollTo(list, 200)],
  ["a later row", (list: Locator) => scrollUntil(list, row(list, 32, 2))],
] as const) {
  test(`who unfolds his phone goes on reading where he was: ${place}`, async ({ host }) => {
    const list = await host.open("gallery/list", { pages: 3 });
    await list.evaluate(() => {
      const heights = new CSSStyleSheet();
      // Ties the row heights to the width of the frame: the padding is 210 pixels at a width of
      // 700 and 112.5 at 375, so a new width moves whatever lies further down.
      heights.replaceSync("[data-index] { padding-bottom: 30vw }");
      document.adoptedStyleSheets = [...document.adoptedStyleSheets, heights];
    });
    await host.pass(500); // until all rows have their heights
    await find(list);
    const look = () =>
      list.evaluate((page) => {
        const top = page.querySelector("main")?.getBoundingClientRect().top ?? 0;
        const rows = [...page.querySelectorAll<HTMLElement>("[data-index]")];
        const boxes = rows.map((element) => element.getBoundingClientRect());
        // The first row is the one that reaches more than a pixel below the top of main.
        // Neighbours may be a pixel apart, and the row at index 0 is compared with itself.
        return {
          firstRow: rows[boxes.findIndex(({ bottom }) => bottom > top + 1)]?.dataset.index,
          lieTogether: boxes.every(({ top }, index) => Math.abs(top - (boxes[index - 1]?.bottom ?? top)) <= 1),
        };
      });
    await host.pass(500); // until it rests
    const before = await look();
    expect(before.lieTogether).toBe(true);
    for (const width of ["700px", "375px"]) {
      await host.page
        .locator("#module")
        .evaluate((frame, value) => Object.assign(frame.style, { width: value }), width);
      await host.pass(500);
      expect(await look()).toEqual(before);
    }
  });
}

test.describe("logged out", () => {
  test.use({ phone: { gallery: "yes", login: "no" } });

  test("a list for users waits for the login", async ({ host }) => {
    const list = await host.open("gallery/list", { needsLogin: true });
    await expect(list).toContainText("你尚未登录");
    await list.getByRole("button", { name: "立即登录" }).click();
    await host.choose("Log in");
    await expect(row(list, 1, 1)).toBeVisible();
  });
});

for (const platform of ["android", "ios"] as const) {
  test.describe(platform, () => {
    test.use({ phone: { gallery: "yes", platform } });

    test("a finger that turns back from a pull scrolls on", async ({ host }) => {
      if (platform === "ios") {
        // An init script takes effect from the next load on, hence the reload.
        await host.page.addInitScript(() => {
          CSS.supports = () => false; // as Safari answers for single directions of touch-action
        });
        await host.page.reload();
      }
      const list = await host.open("gallery/list");
      await expect(row(list, 1, 1)).toBeVisible();
      // One touch: 40 pixels down begin a pull, then 340 go up. The upward part must scroll the
      // list within the same gesture, far enough for row 1 to leave the screen.
      await drag(host, [
        [180, 500],
        [180, 540],
        [180, 200],
      ]);
      await expect(row(list, 1, 1)).not.toBeInViewport();
    });
  });
}

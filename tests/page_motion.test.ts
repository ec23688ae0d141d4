/*
 * Measures how pages move over each other: sliding in and out, being covered by pop-ups or native
 * pages, and following a finger on iOS. Pages live in the module's frame, while the status bar
 * belongs to the host's page around it. `framesOf` samples positions inside the browser while a
 * page opens or closes, and `slowDown` has to come before it to stretch the motion. `expectRest`
 * then checks that nothing of the motion is left.
 */
import type { Locator } from "@playwright/test";
import { expect, type HostDriver, test } from "./stand_in_host";
import { drag, tapQuickly } from "./touch";

// The slides are what is measured here, so the browser must not report a wish for reduced motion.
test.use({ contextOptions: { reducedMotion: "no-preference" } });

const containers = (host: HostDriver) => host.module.locator(".page-container");
const statusBar = (host: HostDriver) => host.page.locator("#status-bar");

interface Frame {
  /** How far the upper page is from its place. */
  left: number;
  isLowerSeen: boolean;
  lowerLeft: number;
}

/** Opens or closes a page and notes each frame in which two pages are seen, and the one after. */
function framesOf({ page }: HostDriver, change: "open" | "back"): Promise<Frame[]> {
  // This function runs in the browser and can use nothing from this module but `change`, which is
  // handed over as its argument.
  return page.evaluate(async (change) => {
    const module = (document.querySelector("#module") as HTMLIFrameElement).contentWindow as Window;
    const frames: Frame[] = [];
    const isSeen = (page: HTMLElement) => module.getComputedStyle(page).visibility === "visible";
    // Watching starts before the change does, so that its first frames aren't missed. If the
    // change never completes, the promise stays open and the test runs into its time limit.
    const done = new Promise<void>((resolve) => {
      module.requestAnimationFrame(function note() {
        // The document's order is taken as the stacking order. With a single page `upper` is
        // undefined, and the frame isn't noted.
        const [lower, upper] = module.document.querySelectorAll<HTMLElement>(".page-container");
        if (lower && upper && isSeen(upper)) {
          const [lowerLeft, left] = [lower, upper].map((page) => page.getBoundingClientRect().left);
          frames.push({ left: left ?? 0, isLowerSeen: isSeen(lower), lowerLeft: lowerLeft ?? 0 });
        }
        // Opening is over once the lower page is hidden, closing once the upper one is gone. So
        // "open" needs one visible page beforehand and "back" needs two; with fewer, "back" would
        // end at the first frame. As the frame is noted before this check, the last one after
        // opening shows the page at rest.
        const hasChanged = change === "open" ? lower && !isSeen(lower) : !upper;
        if (hasChanged) resolve();
        else module.requestAnimationFrame(note);
      });
    });
    if (change === "open") void window.standInHost.open("mine/permission_list");
    else void window.standInHost.pages.back();
    await done;
    return frames;
  }, change);
}

const leftOf = (page: Locator) => page.evaluate((element) => element.getBoundingClientRect().left);

/** Slowly, so that a busy machine too draws some frames of a motion. */
async function slowDown({ page }: HostDriver): Promise<void> {
  const devTools = await page.context().newCDPSession(page);
  await devTools.send("Animation.enable");
  // At 0.3 a motion of 300 ms takes a full second. This goes through the DevTools protocol, which
  // needs a Chromium browser.
  await devTools.send("Animation.setPlaybackRate", { playbackRate: 0.3 });
}

/** There is one page, in its place and as bright as ever. */
async function expectRest(host: HostDriver): Promise<void> {
  // These two checks wait for the motion to end. The position below is read just once, so it has
  // to come after them.
  await expect(containers(host)).toHaveCount(1);
  await expect(host.module.locator(".page-shade")).toHaveCount(0);
  expect(await leftOf(containers(host))).toBe(0);
}

test("a page slides in and out over the one below, which is drawn for as long and gives way", async ({ host }) => {
  await slowDown(host);
  await host.open("mine/aboutUs");
  for (const change of ["open", "back"] as const) {
    const frames = await framesOf(host, change);
    // At least one frame must catch the upper page under way while the lower one is pushed to the
    // left, as with `left` 200 and `lowerLeft` -60.
    expect(frames.filter(({ left, lowerLeft }) => left > 0 && left < 375 && lowerLeft < 0).length).toBeGreaterThan(0);
    // A hidden lower page beside an upper one that isn't in place yet would leave a gap, so no
    // such frame is allowed.
    expect(frames.filter(({ left, isLowerSeen }) => left > 0 && !isLowerSeen)).toEqual([]);
    if (change === "open") expect(frames.at(-1)).toEqual({ left: 0, isLowerSeen: false, lowerLeft: 0 });
  }
  await expectRest(host);
});

test("whoever goes back while a page still comes in finds the one below as it was", async ({ host }) => {
  await slowDown(host);
  await host.open("mine/aboutUs");
  await host.page.evaluate(async () => {
    const lower = window.frames[0]?.document.querySelector(".page-container");
    void window.standInHost.open("mine/permission_list");
    // Waits for the lower page to leave its place, the sign that the other is coming in. Going
    // back happens in the same browser function, because a round trip to the test could outlast
    // the motion.
    while (lower?.getBoundingClientRect().left === 0) await new Promise(requestAnimationFrame);
    await window.standInHost.pages.back();
  });
  await expectRest(host);
});

test("a pop-up page covers nothing, but a native page over it does", async ({ host }) => {
  const about = await host.open("mine/aboutUs").then((page) => page.getByText("版权所有"));
  await host.open("mine/base_info_dialog_page", { sex: "OTHER" });
  await expect(host.module.getByRole("dialog")).toBeVisible();
  await expect(host.module.getByText("版权所有")).toBeVisible();
  await host.hide();
  await expect(about.first()).toBeHidden();
});

test("a page that a native one covers isn't seen, nor is what makes itself visible in it", async ({ host }) => {
  // The status bar is masked, so a change of its icons doesn't make two pictures differ.
  const look = () => host.module.locator(":root").screenshot({ mask: [statusBar(host)] });
  const nothing = await look();
  const about = await host.open("mine/aboutUs");
  // An element that sets `visibility: visible` shows even inside a hidden parent. Hiding the page
  // by `visibility` alone would therefore leave this text on the screen.
  await about.getByText("版权所有").evaluate(({ style }) => style.setProperty("visibility", "visible"));
  await host.hide();
  await expect.poll(async () => nothing.equals(await look())).toBe(true);
});

test("a double tap on the way back closes one page, and a page that closes asks once", async ({ host }) => {
  await host.open("mine/aboutUs");
  await host.open("mine/aboutUs");
  const top = await host.open("mine/aboutUs");
  await tapQuickly(top.getByLabel("返回"), 2);
  // Leaves time for a wrong second close to happen before the pages are counted: three were
  // opened, two must remain.
  await host.pass(500);
  await expect(containers(host)).toHaveCount(2);
  await expect.poll(() => host.calls("pop")).toHaveLength(1);
});

test("quick taps on a control that stays where it is all count", async ({ host }) => {
  const page = await host.open("mine/select_job_intention");
  const job = page.getByRole("button", { name: "家教" });
  await expect(job).toHaveAttribute("aria-pressed", "false");
  await tapQuickly(job, 3);
  await expect(job).toHaveAttribute("aria-pressed", "true");
  // Three taps lead from false to true, and two more back to true. Had only one of these two
  // counted, the state would now be false.
  await tapQuickly(job, 2);
  await expect(job).toHaveAttribute("aria-pressed", "true");
});

test("the page in view decides the status bar's icons, also after going back", async ({ host }) => {
  await host.open("mine/aboutUs");
  const workDetailData = JSON.stringify({ pageInfo: { pageType: 3 }, containerList: [], globalData: {} });
  await host.open("job/work_detail", { partJobId: "1", workDetailData });
  await expect(statusBar(host)).toHaveAttribute("data-icons", "light");
  await host.back();
  await expect(statusBar(host)).toHaveAttribute("data-icons", "dark");
});

/** Safari moves the same touch on with the finger. */
function reuseTouches(): void {
  const touches = Object.getOwnPropertyDescriptor(TouchEvent.prototype, "touches");
  // One object serves all events. Code that keeps the touch from x = 10 and compares it at x = 110
  // finds 110 in both and a distance of 0, so it must copy the numbers.
  const finger = {};
  Object.defineProperty(TouchEvent.prototype, "touches", {
    get(this: TouchEvent) {
      const [now] = touches?.get?.call(this) ?? [];
      return now ? [Object.assign(finger, { clientX: now.clientX, clientY: now.clientY })] : [];
    },
  });
}

test.describe("on iOS", () => {
  test.use({ phone: { platform: "ios", gallery: "yes" } });
  test.beforeEach(({ page }) => page.addInitScript(reuseTouches));

  test("a page follows the finger from the left edge, and closes when it is let go far enough", async ({ host }) => {
    const about = (await host.open("mine/aboutUs")).getByText("版权所有");
    await expect(about).toBeVisible();
    const between = await host.page.evaluate(() => window.standInHost.open("mine/permission_list"));
    const list = await host.open("mine/permission_list");
    // Takes away the page in the middle, so the swipe must uncover the first page, which didn't
    // lie directly below when the top one opened.
    await host.page.evaluate((id) => window.standInHost.pages.close(String(id), null, false), between);
    await expect(containers(host).first()).toBeHidden();
    await drag(
      host,
      [
        [10, 400],
        [110, 410],
      ],
      { letGo: false },
    );
    // The finger has moved 100 pixels and is still down, so the page must have come along by more
    // than 80.
    await expect.poll(() => leftOf(list)).toBeGreaterThan(80);
    await expect(containers(host).first()).toBeVisible();
    expect(await leftOf(containers(host).first())).toBeLessThan(0);
    // Lets go after a rest at the same point. 100 pixels aren't enough to close the page, so it
    // returns to 0; the 290 of the next drag are.
    await drag(host, [[110, 410]], { rests: true });
    await expect.poll(() => leftOf(list)).toBe(0);
    await expect(containers(host).first()).toBeHidden();

    await drag(
      host,
      [
        [10, 400],
        [300, 410],
      ],
      { rests: true },
    );
    await expectRest(host);
  });

  test("a swipe from the left edge closes the pop-up on top, and leaves the page", async ({ host }) => {
    const page = await host.open("gallery/dialogs");
    await page.getByText("Two dialogs").click();
    await expect(page.getByRole("dialog")).toHaveCount(2);
    const swipe: [number, number][] = [
      [10, 400],
      [300, 402],
    ];
    await drag(host, swipe);
    await expect(page.getByRole("dialog")).toHaveCount(1);
    await expect(page.getByText("下面的对话框")).toBeVisible();
    // The pop-up uses up the swipe, so the host isn't asked to close the page.
    expect(await host.calls("pop")).toHaveLength(0);
  });
});

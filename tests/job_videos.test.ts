import { expect, type HostDriver, test } from "./stand_in_host";
import { drag } from "./touch";

/** Opens a job whose header begins with two videos. */
async function openJob(host: HostDriver, pageArguments: object = { partJobId: "1005" }) {
  const page = await host.open("job/work_detail", pageArguments);
  await expect(page.locator("video")).toHaveCount(2);
  const [first, second] = (await page.locator("video").elementHandles()) as [Video, Video];
  for (const video of [first, second]) await video.evaluate((element) => element.toggleAttribute("loop", true));
  const play = page.getByRole("button", { name: "播放" });
  const scrollTo = (top: number) =>
    page.locator("[data-scroller]").evaluate((list, place) => list.scrollTo(0, place), top);
  return { page, first, second, play, scrollTo, close: page.getByRole("button", { name: "关闭" }) };
}

type Video = import("@playwright/test").ElementHandle<HTMLVideoElement>;

const expectPlaying = (video: Video, is = true) =>
  expect.poll(() => video.evaluate(({ paused, readyState }) => !paused && readyState > 2)).toBe(is);

const swipeHeader = (host: HostDriver, from: number, to: number) =>
  drag(host, [
    [from, 200],
    [to, 200],
  ]);

test("the controls of a video drive it alone, and one turned away is quiet", async ({ host }) => {
  const { first, second, play, close } = await openJob(host);
  await play.first().click();
  await expectPlaying(first);
  await swipeHeader(host, 330, 30);
  await expectPlaying(first, false);
  await expect(close).toHaveCount(0);

  await play.last().click();
  await expectPlaying(second);
  await expectPlaying(first, false);
  await swipeHeader(host, 30, 330);
  await expectPlaying(second, false);
});

test("a video that is scrolled away goes on in a small window, until the user closes it or comes back", async ({
  host,
}) => {
  const { page, first, play, scrollTo, close } = await openJob(host);
  const isInPage = () => first.evaluate((video) => video.closest("[data-scroller]") !== null);
  await play.first().click();
  await expectPlaying(first);
  await scrollTo(700);
  await expect(close).toBeVisible();
  await expect.poll(isInPage).toBe(false);
  await expectPlaying(first);

  await scrollTo(0);
  await expect(close).toHaveCount(0);
  await expect.poll(isInPage).toBe(true);
  await expectPlaying(first);

  await scrollTo(700);
  await close.click();
  await expect(close).toHaveCount(0);
  await expectPlaying(first, false);
  await scrollTo(0);
  await expect(page.getByRole("button", { name: "播放" })).toHaveCount(2);
});

test("no video is heard from a page, a job or an app that the user has left", async ({ host }) => {
  const { first, play } = await openJob(host, { partJobId: "1002", partJobList: '["1002","1001"]' });
  await play.first().click();
  await expectPlaying(first);
  await host.hide();
  await expectPlaying(first, false);
  await host.show();
  await expectPlaying(first);
  // The event of a short pause comes when the video is playing again: it must change nothing.
  await host.page.evaluate(() => [false, true].map((isShown) => window.standInHost.pages.setTopShown(isShown)));
  await first.evaluate((video) => new Promise((resolve) => video.addEventListener("timeupdate", resolve)));
  await expect(play).toHaveCount(1);
  await host.setForeground(false);
  await expectPlaying(first, false);
  await host.setForeground(true);
  await expectPlaying(first);

  const swipePage = (from: number, to: number) =>
    drag(host, [
      [from, 600],
      [to, 600],
    ]);
  await swipePage(330, 30);
  await expectPlaying(first, false);
  await swipePage(30, 330);
  await expectPlaying(first);
  await host.back();
  await expectPlaying(first, false);
});

test("on Wi-Fi a video starts by itself, muted; one that can't be loaded says so and can be tried again", async ({
  host,
}) => {
  const media = "**/media/**";
  await host.page.evaluate(() => window.standInHost.settings.set("wifi", "yes"));
  let tries = 0;
  await host.page.route(media, (route) => {
    tries++;
    return route.abort();
  });
  await host.page.reload();
  const { first, second, play } = await openJob(host);
  await host.toast("视频加载失败...");
  await expectPlaying(first, false);

  await expect(host.module.getByText("视频加载失败...")).toHaveCount(0);
  expect(tries).toBe(1);
  await host.page.unroute(media);
  await play.first().click();
  await expectPlaying(first);
  expect(await first.evaluate(({ muted }) => muted)).toBe(true);
  await expectPlaying(second, false);
});

test("a tap before the player has come is counted, and starts the video as soon as it can", async ({ host }) => {
  const bringPlayer = await host.hold("**/video_component*.{js,tsx}*");
  const page = await host.open("job/work_detail", { partJobId: "1005" });
  const play = page.getByRole("button", { name: "播放" });
  await play.first().click();
  await expect(play).toHaveCount(1);
  bringPlayer();
  await expect
    .poll(() =>
      page
        .locator("video")
        .first()
        .evaluate((video: HTMLVideoElement) => !video.paused),
    )
    .toBe(true);
  const taps = async () => (await host.tracked()).filter(({ positionId }) => positionId === "822516471469");
  await expect.poll(taps).toMatchObject([{ remark: '{"isPlay":true}' }]);
});

test("a header that begins with a video stays at it when the player comes", async ({ host }) => {
  const bringPlayer = await host.hold("**/video_component*.{js,tsx}*");
  const page = await host.open("job/work_detail", { partJobId: "1017" });
  const counter = page.getByText("1/3");
  await expect(counter).toBeVisible();
  // The pager snaps to what it has snapped to before, wherever that goes.
  const firstPage = await counter.locator("xpath=preceding-sibling::*/*[1]").elementHandle();
  bringPlayer();
  await expect(page.locator("video")).toHaveCount(1);
  expect(await firstPage?.evaluate((element) => element.querySelectorAll("video").length)).toBe(1);
  await expect(counter).toBeVisible();
});

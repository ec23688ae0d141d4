import { expect, type HostDriver, test } from "./stand_in_host";

const route = "activity/make_money";

/** Parameters with which a page was asked for. */
async function opened(host: HostDriver): Promise<Record<string, unknown>[]> {
  const pushes = (await host.calls("push")) as { arguments: { jumpKey: string; param: string } }[];
  return pushes.map(({ arguments: { jumpKey, param } }) => {
    const entries = JSON.parse(param) as { key: string; value: unknown }[];
    return { jumpKey, ...Object.fromEntries(entries.map(({ key, value }) => [key, value])) };
  });
}

test("the page comes with one request; a browsed job pays once, and further jobs follow", async ({ host }) => {
  const page = await host.open(route);
  await expect(page).toContainText("今日还可领150金币");
  const groups = host
    .requests("/plate/general/module/list")
    .map(({ param }) => JSON.parse(param ?? "[]").map(({ groupId }: { groupId: number }) => groupId));
  expect(groups).toEqual([[1116, 1117, 1071, 1140, 1119, 1219, 1216, 1112, 1166, 1118, 1218]]);

  const job = page.locator("[data-index='0']");
  await job.scrollIntoViewIfNeeded();
  await job.click();
  expect(await opened(host)).toMatchObject([
    { jumpKey: "USER_PART_JOB_DETAIL_PAGE", partJobId: "1601", actId: 1594, newBrowserJob: 1 },
  ]);
  const pages = host.module.locator(".page-container");
  await expect(pages).toHaveCount(2);
  await host.back();
  await expect(pages).toHaveCount(1);
  await host.post("kMRVBrowserJobFinishedNotifi", { partJobId: 1601, actId: 1, money: "0.3" });
  await expect(job).toContainText("查看领金币");
  await host.post("kMRVBrowserJobFinishedNotifi", { partJobId: 1601, actId: "1594", money: "0.3" });
  await expect(job).not.toContainText("查看领金币");
  await expect(page.locator("[data-index='1']")).toContainText("查看领金币");
});

test("whoever leaves is asked once a day, and gets out also when the host says nothing", async ({ host }) => {
  const page = await host.open(route);
  await expect(page).toContainText("今日还可领150金币");
  await host.back();
  await expect(page).toContainText("150金币未领取");
  await host.back();
  await expect(page).not.toContainText("150金币未领取");
  await host.back();
  await expect(page).toHaveCount(0);

  await host.open(route);
  await expect(page).toContainText("今日还可领150金币");
  await host.answer("storage.getValue", () => new Promise(() => {}));
  await page.getByLabel("返回").click();
  await expect(page).toHaveCount(0);
});

test("a watched video pays once, whatever becomes of the new figures", async ({ host }) => {
  let endVideo = (_isWatched: boolean) => {};
  await host.answer("ad_manager.start_video_ad", () => new Promise((resolve) => (endVideo = resolve)));
  const page = await host.open(route);
  const start = page.getByText("去领取");
  await start.click();
  await expect.poll(() => host.calls("ad_manager.start_video_ad")).toHaveLength(1);
  await page.getByText("看视频", { exact: true }).dispatchEvent("click");
  await host.page.route("**/plate/general/module/list", (request) => request.abort());
  endVideo(true);
  await expect(page).toContainText("恭喜你获得30金币");
  await expect(page).toContainText("看视频赚金币3/5");
  expect(host.requests("/activityCenter/coin/activity/task/finish")).toMatchObject([{ type: "10" }]);
  expect(await host.calls("ad_manager.start_video_ad")).toHaveLength(1);

  await page.getByText("继续赚金币").dispatchEvent("click");
  await expect.poll(() => host.calls("ad_manager.start_video_ad")).toHaveLength(2);
  endVideo(false);
  await expect(page).toContainText("没有获得30金币哦～");
  expect(host.requests("/activityCenter/coin/activity/task/finish")).toHaveLength(1);
});

test.describe("logged out", () => {
  test.use({ phone: { login: "no" } });

  test("surveys and coins lead to the login; then the page shows the user's own", async ({ host }) => {
    const page = await host.open(route);
    await expect(page.getByText("请先登录")).toHaveCount(2);
    await page.getByText("领6.67元").click();
    await host.choose("Log in");
    await expect(page).toContainText("1280金币");
    await expect(page).toContainText("今日还可领150金币");
    await host.setLoggedIn(false);
    await expect(page.getByText("请先登录")).toHaveCount(2);
  });
});

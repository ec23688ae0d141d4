import { scrolled, scrollTo, scrollUntil } from "./scrolling";
import { expect, type HostDriver, test } from "./stand_in_host";
import { drag } from "./touch";

const feedPath = "/bffCoc/dataAgg/execute";
const groupsPath = "/plate/general/module/list";

/** The page numbers of the requests for the feed. */
const askedPages = (host: HostDriver) =>
  host.requests(feedPath).map(({ dataAggParamJson }) => JSON.parse(JSON.parse(dataAggParamJson ?? "")["2"]).pageNum);

test("the flash sale gives way to its header, and comes back", async ({ host }) => {
  const page = await host.open("jobSquare");
  await expect(page).toContainText("文三路");
  const header = page.getByText("整点开抢!");
  await expect(page.getByText("抢名额")).toBeVisible();
  await drag(
    host,
    [
      [180, 600],
      [180, 440],
    ],
    { rests: true },
  );
  await expect.poll(() => scrolled(page)).toBe(230);
  await header.click();
  await expect.poll(() => host.opened()).toMatchObject([{ jumpKey: "USER_PART_JOB_DETAIL_PAGE" }]);
  await host.back();
  await drag(
    host,
    [
      [180, 420],
      [180, 600],
    ],
    { rests: true },
  );
  await expect.poll(() => scrolled(page)).toBe(0);
});

test("the feed goes on to its end", async ({ host }) => {
  await host.page.route(`**/api/*${feedPath}`, async (route) => {
    const isLast = askedPages(host).at(-1) === 3;
    const response = await route.fetch();
    const json = await response.json();
    json.data.dataJson[0].dataJson.isEnd = isLast;
    await route.fulfill({ response, json });
  });
  const page = await host.open("jobSquare");
  await expect(page).toContainText("文三路");
  await scrollUntil(page, page.locator("img[src*=ic_mrv_logo_tips]"));
  expect(askedPages(host)).toEqual([1, 2, 3]);
});

test.describe("on a phone whose columns have half a pixel", () => {
  test.use({ phone: { width: 360 } });

  test("cards keep their sides", async ({ host }) => {
    const page = await host.open("jobSquare");
    await expect(page.getByText("立即报名").first()).toBeVisible();
    await scrollUntil(page, page.locator("[data-index='20']"));
    await expect(page.locator("[data-index='20']")).toHaveCSS("left", "0px");
    await expect(page.locator("[data-index='21']")).toHaveCSS("left", "180px");
  });
});

test("a reminder stands in the calendar and on its slot, also when the slots can't be loaded anew", async ({
  host,
}) => {
  const page = await host.open("jobSquare");
  await page.getByText("即将开始").first().click();
  await host.respond(groupsPath, null, { success: false });
  await page.getByText("提醒我").first().click();
  await host.choose("Allow");
  await host.toast("您已经预约成功啦");
  await expect(page.getByText("已预约")).toBeInViewport();
});

/** A flash sale with this many slots, each with this many seconds left. */
async function answerSale(host: HostDriver, count: number, endExpireTime: number): Promise<void> {
  const titleOf = (id: number) => `岗位${id}：${"开业".repeat(20)}`;
  const slotOf = (id: number) => ({ id, status: 2, endExpireTime, job: { title: titleOf(id) } });
  const data = Array.from({ length: count }, (_, index) => slotOf(index + 1));
  await host.respond(groupsPath, [{ groupId: 1198, dataJson: JSON.stringify({ success: true, data }) }]);
}

test("each slot of a long sale can be swiped to", async ({ host }) => {
  await answerSale(host, 5, 3600);
  const page = await host.open("jobSquare");
  const left = () => page.getByText("岗位1").evaluate((title) => title.getBoundingClientRect().left);
  const start = await left();
  for (const index of [0, 1, 2, 3, 4]) {
    await expect.poll(left).toBeCloseTo(start - index * 0.93 * 375, -1);
    await drag(
      host,
      [
        [320, 300],
        [80, 300],
      ],
      { flings: true },
    );
  }
});

test("a slot that ends leaves the feed where it is", async ({ host }) => {
  await answerSale(host, 2, 5);
  const page = await host.open("jobSquare");
  await expect(page.getByText("岗位1")).toBeVisible();
  await scrollTo(page, 1000);
  await host.pass(100); // until all cards have their heights
  const place = await scrolled(page);
  await host.answered(groupsPath);
  expect(place).toBeGreaterThan(800);
  expect(await scrolled(page)).toBe(place);
  expect(askedPages(host).filter((page) => page === 1)).toHaveLength(1);
});

test("a next page that fails can be tried again, and a lost reload leaves the jobs on the screen", async ({ host }) => {
  const page = await host.open("jobSquare");
  const card = page.getByText("立即报名").first();
  const retry = page.getByText("加载失败,点击重试");
  await expect(card).toBeVisible();
  await host.setNetwork("failing");
  await scrollUntil(page, retry);
  const reload = host.answered(feedPath);
  await host.post("get_home_address_event", { isRefreshList: true });
  await reload;
  expect(askedPages(host).at(-1)).toBe(1);
  await expect(card).toBeVisible();
  await host.setNetwork("normal");
  await scrollUntil(page, retry);
  await retry.click();
  await expect.poll(() => askedPages(host).at(-1)).toBe(2);
});

test("the flash sale stands without the feed, and the feed without the flash sale", async ({ host }) => {
  await host.respond(feedPath, null, { success: false, msg: "busy" });
  const page = await host.open("jobSquare");
  await expect(page.getByText("抢名额")).toBeVisible();
  await host.page.unroute(`**/api/*${feedPath}`);
  await host.respond(groupsPath, null, { success: false, msg: "busy" });
  await page.getByText("重新加载").click();
  await expect(page.getByText("立即报名").first()).toBeVisible();

  const other = await host.open("jobSquare");
  await expect(other.getByText("立即报名").first()).toBeVisible();
  await expect(other.getByText("抢名额")).toBeHidden();
});

test("curated jobs: what can't be read costs only its own place", async ({ host }) => {
  const page = await host.open("find/multi_youth");
  await expect(page).toContainText("家教");
  await expect(page).toContainText("Morvi精选");
  await page.getByText("零基础学短视频剪辑").first().click();
  await expect.poll(() => host.opened()).toMatchObject([{ jumpKey: "USER_PART_JOB_DETAIL_PAGE" }]);
  await host.back();
  await host.back();

  const group = (groupId: number, data: unknown) => ({ groupId, dataJson: JSON.stringify({ success: true, data }) });
  await host.respond(groupsPath, [group(1144, [5, { title: "家教" }]), group(1146, "?"), group(1147, [])]);
  const broken = await host.open("find/multi_youth");
  await expect(broken).toContainText("家教");
  await expect(broken).not.toContainText("Morvi精选");
  await expect(broken.getByText("加载失败,点击重试")).toBeVisible();
});

test("live-stream hosts choose a platform; one whose jobs are lost isn't shown over those of another", async ({
  host,
}) => {
  const bringFirst = await host.hold(`**/api/*${groupsPath}`, "1094");
  const page = await host.open("major_host/big_platform", { tagIds: "3" });
  const { y: top } = (await page.getByText("海风游戏").last().boundingBox()) ?? {};
  bringFirst();
  const tags = () => host.requests(groupsPath).map(({ param }) => JSON.parse(param ?? "[]")[0].bizParam?.tagIds);
  await expect(page.getByText("立即报名").first()).toBeVisible();
  expect(tags().at(-1)).toBe("3");
  expect((await page.getByText("海风游戏").last().boundingBox())?.y, "where the platforms stood before the jobs").toBe(
    top,
  );
  await page.getByText("海风游戏").last().click();
  await expect.poll(() => tags().at(-1)).toBe("6");

  await scrollTo(page, 400);
  await expect(page.getByText("大平台主播", { exact: true })).toBeVisible();
  await expect(page.getByText("海风游戏").first()).toBeInViewport({ ratio: 1 });
  const bring = await host.hold(`**/api/*${groupsPath}`);
  await page.getByText("音浪电台").first().click();
  await expect.poll(() => scrolled(page)).toBe(139);
  await expect.poll(() => tags().at(-1)).toBe("4");
  const jobs = host.answered(groupsPath);
  bring();
  await jobs;

  await host.setNetwork("failing");
  await page.getByText("小鹿购物").first().click();
  await host.toast("服务器错误，请稍后重试");
  await expect(page.getByText("音浪电台").first()).toHaveCSS("font-weight", "600");

  await host.setNetwork("normal");
  const bringAnew = await host.hold(`**/api/*${groupsPath}`, "1094");
  await host.setLoggedIn(false);
  await expect(page.getByText("小鹿购物").filter({ visible: true }), "the platforms of the header alone").toHaveCount(
    1,
  );
  bringAnew();
});

test("live-stream hosts whose first jobs are lost get those of the platform that they choose next", async ({
  host,
}) => {
  await host.page.route(`**/api/*${groupsPath}`, (route) =>
    route.request().postData()?.includes("1094") ? route.abort() : route.fallback(),
  );
  const page = await host.open("major_host/big_platform");
  const platform = page.getByText("云上课堂").last();
  await expect(page.getByText("重新加载")).toBeVisible();
  const lost = host.page.waitForEvent("requestfailed", (request) => request.url().endsWith(groupsPath));
  await platform.click();
  await lost;
  await expect(page.getByText("重新加载")).toBeVisible();
  await expect(platform).toHaveCSS("font-weight", "600");
  await host.page.unroute(`**/api/*${groupsPath}`);
  await page.getByText("重新加载").click();
  await expect(page.getByText("立即报名").first()).toBeVisible();
  expect(host.requests(groupsPath).at(-1)?.param).toContain('"tagIds":"3"');
});

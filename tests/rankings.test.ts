import { scrolled, scrollTo, scrollUntil } from "./scrolling";
import { expect, test } from "./stand_in_host";
import { drag } from "./touch";

const route = "partJob/new_rank_list";
const modules = "/plate/general/module/list";

test("the rankings of a label: podium, further pages, another ranking, and what the label recommends", async ({
  host,
}) => {
  const page = await host.open(route, { labelId: "1", rankingType: "5" });
  await expect(page.getByRole("heading", { name: "日结兼职" })).toBeVisible();
  await expect(page.getByRole("tab", { selected: true })).toContainText("高薪榜");
  await expect(page.locator("img[src*=rank_top1]")).toBeVisible();
  await expect(page.getByText("TOP4", { exact: true })).toBeVisible();

  const signed = page.locator("img[src*=rank_signed_button]");
  await expect(signed).toHaveCount(1);
  await host.post("apply_partJob_success_notification", { partJobId: 5251 });
  await expect(signed).toHaveCount(2);
  await page.locator("[data-index='0']").click({ position: { x: 330, y: 120 } });
  await expect.poll(() => host.opened()).toMatchObject([{ jumpKey: "USER_PART_JOB_DETAIL_PAGE" }]);
  await expect(host.module.locator(".page-container")).toHaveCount(2);
  await host.back();

  await page.getByRole("tab", { name: "夜班榜" }).click();
  await expect(page).toContainText("这里空空如也，先去看看其它榜单吧～");
  await expect(page).toContainText("为你推荐");
});

test("a lost next page can be tried again, and isn't taken for the end", async ({ host }) => {
  const page = await host.open(route, { labelId: "2", rankingType: 4 });
  await expect(page.getByText("TOP4", { exact: true })).toBeVisible();
  await expect(page.getByRole("tab")).toHaveCount(0);
  await host.setNetwork("failing");
  const retry = page.getByText("加载失败,点击重试");
  await scrollUntil(page, retry);
  await host.setNetwork("normal");
  await retry.click();
  await expect(retry).toHaveCount(0);
  const tokens = host.requests(modules).map(({ param = "" }) => JSON.parse(param)[0].bizParam.callbackToken);
  expect(tokens[0]).toBeNull();
  expect(new Set(tokens.slice(1, 3))).toEqual(new Set(["ranking-4-1"]));
});

test("a ranking that is lost isn't empty, and comes when it is tried again", async ({ host }) => {
  await host.setNetwork("absent");
  const page = await host.open(route, { labelId: "1", rankingType: 5 });
  const retry = page.getByText("重新加载");
  await expect(retry).toBeVisible();
  await host.setNetwork("normal");
  await retry.click();
  await expect(page.getByRole("tab")).toHaveCount(5);
  await expect(page.getByText("TOP4", { exact: true })).toBeVisible();
  await host.setNetwork("failing");
  await page.getByRole("tab", { name: "好评榜" }).click();
  await expect(retry).toBeVisible();
  await host.setNetwork("normal");
  await retry.click();
  await expect(page.locator("[data-selected]").getByText("TOP8", { exact: true })).toBeVisible();

  await drag(host, [
    [180, 400],
    [180, 700],
  ]);
  const tokens = () =>
    host.requests(modules).map(({ param = "" }) => JSON.parse(param)[0].bizParam.callbackToken as unknown);
  await expect.poll(tokens).toContain("ranking-7-1");
});

test("in place of a ranking that is lost stands what its label recommends, until the user comes back", async ({
  host,
}) => {
  await host.page.route(`**/api/*${modules}`, (request) =>
    request.request().postData()?.includes("1121") ? request.abort() : request.fallback(),
  );
  const page = await host.open(route, { labelId: "2", rankingType: 4 });
  await expect(page).toContainText("这里空空如也，先去看看其它榜单吧～");
  await expect(page).toContainText("为你推荐");
  await host.page.unroute(`**/api/*${modules}`);
  await host.hide();
  await host.show();
  await expect(page.getByText("TOP4", { exact: true })).toBeVisible();
});

test("a ranking waits for its tabs only for a moment, and has them when the user is back", async ({ host }) => {
  const answer = await host.hold("**/labelCenter/new/collection/page/detailsByLabelId");
  const page = await host.open(route, { labelId: "1", rankingType: 5 });
  await expect(page).toContainText("TOP4");
  await expect(page.getByRole("tab")).toHaveCount(0);
  await host.hide();
  await host.show();
  await host.pass(5000); // nobody waits for them now
  answer();
  await expect(page.getByRole("tab", { selected: true })).toContainText("高薪榜");
});

test("whoever reads on in a ranking keeps his place when its tabs come, and has them when he returns to its top", async ({
  host,
}) => {
  const labels = "/labelCenter/new/collection/page/detailsByLabelId";
  await host.respond(labels, null, { success: false });
  const page = await host.open(route, { labelId: "1", rankingType: 5 });
  await expect(page).toContainText("TOP4");
  await host.page.unroute(`**/api/*${labels}`);
  const returnToPage = () => Promise.all([host.answered(labels), host.hide().then(() => host.show())]);
  await scrollTo(page, 300);
  await returnToPage();
  expect(await scrolled(page)).toBe(300);
  await scrollTo(page, 0);
  await returnToPage();
  await expect(page.getByRole("tab", { selected: true })).toContainText("高薪榜");
});

test("what comes late of a label's only ranking still counts", async ({ host }) => {
  const details = "/labelCenter/new/rankingList/detailsById";
  await host.respond(details, { type: 6 });
  const answer = await host.hold(`**${details}`);
  const page = await host.open(route, { labelId: "2", rankingType: 5 });
  await expect(page).toContainText("TOP4");
  answer();
  const types = () => host.requests(modules).map(({ param = "" }) => JSON.parse(param)[0].bizParam.rankingType);
  await expect.poll(types).toEqual([5, 6]);
});

test("without tabs and without a ranking the page still opens", async ({ host }) => {
  const labels = "/labelCenter/new/collection/page/detailsByLabelId";
  await host.respond(labels, { rankingConfigParams: "none" });
  await host.respond("/labelCenter/new/rankingList/detailsById", { name: "无名榜" });
  const page = await host.open(route, { labelId: "3", rankingType: "best" });
  await expect(page).toContainText("这里空空如也，先去看看其它榜单吧～");
  await host.respond(labels, null, { success: false });
  await host.respond("/labelCenter/new/rankingList/detailsById", null, { success: false });
  await expect(await host.open(route)).toContainText("TOP4");

  const returned = await host.open(route, { labelId: "1", rankingType: 6 });
  await expect(returned).toContainText("TOP4");
  await host.page.unroute(`**/api/*${labels}`);
  await host.hide();
  await host.show();
  await expect(returned.getByRole("tab", { selected: true })).toContainText("新职榜");
  await expect(returned).toContainText("TOP4");
});

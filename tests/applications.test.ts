/*
 * Checks the list of the user's applications: its tabs, its filters, its scroll position and its
 * banner. Many of the tests count requests as well as look at the page, because a tab that loads
 * too often would look right all the same. Gestures are played as real drags, and answers are held
 * back where a finger or a login has to come in between.
 */
import { scrolled, scrollTo } from "./scrolling";
import { expect, type HostDriver, test } from "./stand_in_host";
import { drag } from "./touch";

const path = "/jobApplyCenter/applyUserApp/userApplyList";

/** The tab and filters of each request so far. */
const asked = (host: HostDriver) =>
  host.requests(path).map(({ pageNum, queryType, jobType, timeEnum }) => [pageNum, queryType, jobType, timeEnum]);

test("tabs load when they are first seen, begin anew by a filter, and keep it and their place", async ({ host }) => {
  const page = await host.open("mine/jobApplyRecords", { selectedIndex: "1" });
  const inView = page.locator("[role=tab][aria-selected=true]");
  await expect(inView).toHaveText("已报名");
  await scrollTo(page, 900);
  await page.getByText("全部时间").click();
  await page.getByText("近30天").click();
  await expect.poll(() => scrolled(page)).toBe(0);
  // One request for the tab and one for the filter; scrolling to 900 has not asked for a further
  // page.
  expect(asked(host)).toHaveLength(2);
  // A drag of 240 to the left moves on to the next tab.
  await drag(host, [
    [300, 600],
    [60, 600],
  ]);
  await expect(inView).toHaveText("已录取");
  // The first exact match is the tab itself, the second is the state of an application in the
  // list, so this waits for the loaded content.
  await expect(page.getByText("已录取", { exact: true }).nth(1)).toBeVisible();
  await page.getByRole("tab", { name: "全部" }).click();
  await expect(page.getByRole("tabpanel").first()).toContainText("待录取");
  await page.getByRole("tab", { name: "已报名" }).click();
  await expect(page.getByText("近30天")).toBeInViewport();
  // Going back to 已报名 adds no fifth request. The filter "30" belongs to that tab alone: the two
  // tabs opened after it ask with an empty `timeEnum`.
  expect(asked(host)).toEqual([
    ["1", "1", "", ""],
    ["1", "1", "", "30"],
    ["1", "2", "", ""],
    ["1", "", "", ""],
  ]);
});

test("whoever scrolls while the list is loaded anew can scroll back", async ({ host }) => {
  const page = await host.open("mine/jobApplyRecords", { selectedIndex: 1 });
  await expect(page.getByText("汉堡餐厅服务组")).toBeVisible();
  const answer = await host.hold(`**${path}`);
  await host.hide();
  await host.show();
  // The finger stays down while the answer arrives, so the list is replaced in the middle of a
  // scroll.
  await drag(
    host,
    [
      [180, 600],
      [180, 300],
    ],
    { letGo: false },
  );
  const answered = host.answered(path);
  answer();
  await answered;
  // Takes up the held finger where it was, at 300, and lets it rest before it leaves, so that no
  // fling adds to the distance.
  await drag(host, [[180, 300]], { rests: true });
  await expect.poll(() => scrolled(page)).toBeGreaterThan(100);
  await drag(host, [
    [180, 300],
    [180, 700],
  ]);
  await expect.poll(() => scrolled(page)).toBe(0);
});

test("an application that was cancelled on its page is shown so in the list", async ({ host }) => {
  const list = await host.open("mine/jobApplyRecords", { selectedIndex: 1 });
  await list.getByText("汉堡餐厅服务组").click();
  await host.topPage.getByText("放弃排队").click();
  await host.topPage.getByText("确认放弃", { exact: true }).click();
  await expect(host.topPage).toContainText("报名已取消");
  await host.back();
  await expect(host.topPage).toContainText("我的报名");
  await expect(host.topPage).not.toContainText("汉堡餐厅服务组");
});

test("going back closes the list of filters and leaves everything as it was", async ({ host }) => {
  const page = await host.open("mine/jobApplyRecords");
  const filter = page.getByRole("button", { name: "全部类型" });
  // The colour of the button is the sign of an open list. It is compared with its own earlier
  // value, so no colour is written down here.
  const ground = () => filter.evaluate((button) => getComputedStyle(button).backgroundColor);
  const closed = await ground();
  await filter.click();
  await expect.poll(ground).not.toBe(closed);
  await host.back();
  await expect.poll(ground).toBe(closed);
  await expect(page.getByText("实习")).toBeHidden();
  // Still the one request of the start: opening and closing the filters must not load the list
  // again.
  await expect.poll(() => asked(host)).toHaveLength(1);
});

test("refused applications aren't taken for none", async ({ host }) => {
  await host.respond(path, null, { success: false, code: 500, msg: "busy" });
  const page = await host.open("mine/jobApplyRecords");
  await expect(page).toContainText("服务器君累趴下啦");
  await host.respond(path, { results: [] });
  await page.getByText("重新加载").click();
  await expect(page).toContainText("空空如也");
});

test("the operator's banner is asked for once, whatever changes meanwhile", async ({ host }) => {
  const modules = "/plate/general/module/list";
  // Other questions go to the same path, so the banner's is told apart by the number in its
  // `param`.
  const questions = () => host.requests(modules).filter(({ param }) => param?.includes("1226"));
  // Never let go, so the login below arrives while the first question is still open.
  await host.hold(`**${modules}`, "1226");
  await host.open("mine/jobApplyRecords");
  await expect.poll(questions).toHaveLength(1);
  await host.post("MRVLoginNotfication", { isLogin: true });
  await host.pass(500);
  expect(questions()).toHaveLength(1);
});

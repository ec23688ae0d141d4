/*
 * Checks what the tab "mine/page" shows and which calls it makes while its surroundings change:
 * login, server answers, network, and the app going away and coming back. The tests open the tab
 * through `host`, change something there, and wait for the page to follow. Locators are looked up
 * anew at each use, so one taken before a change also serves after it. Calls and requests reach
 * the host some time after the tap that causes them, so their counts are mostly polled.
 */
import { expect, test } from "./stand_in_host";

const moduleList = "/plate/general/module/list";
const offer = "支付宝一键完善简历";

test("the tab shows the user, follows the scroll and leads on", async ({ host }) => {
  const tab = await host.open("mine/page");
  await tab.getByText(offer).waitFor();
  await tab.getByRole("dialog").getByLabel("关闭").click();
  await expect(tab.getByRole("heading", { name: "林小夏" })).toBeVisible();
  await expect(tab.getByText("全部报名")).toContainText("34");
  await expect(tab.getByText("工资收入（元）")).toContainText("326.50");
  // The parent's text runs the entries together, so this pattern holds only if the four stand next
  // to each other in this order.
  await expect(tab.getByText("更多服务").locator("..")).toContainText(/我的收藏用户协议切换至招聘者隐私政策/);

  // One jump past the header, as a quick finger does it.
  const user = tab.locator("header").getByText("林小夏");
  // The name must be missing from the header first, or its being visible after the jump would
  // prove nothing about scrolling.
  await expect(user).toHaveCount(0);
  await tab.locator("main").evaluate((scroller) => scroller.scrollTo(0, 300));
  await expect(user).toBeVisible();

  await tab.getByText("待录取").click();
  // `toMatchObject` wants exactly one opened page but allows it further fields.
  await expect.poll(() => host.opened()).toMatchObject([{ jumpKey: "USER_JOB_APPLY_RECORD_LIST", selectedIndex: 1 }]);
});

test("after logout nothing of the user is left; taps lead to the login, which loads the tab again", async ({
  host,
}) => {
  const tab = await host.open("mine/page");
  await tab.getByText(offer).waitFor();
  await host.setLoggedIn(false);
  await expect(tab.getByRole("heading", { name: "登录/注册" })).toBeVisible();
  await expect(tab).not.toContainText(/林小夏|326.50|12.50|1280|简历分/);
  await expect(tab.getByText(offer)).toHaveCount(0);

  // Two clicks in quick succession must still ask for one login, and must not push the page that
  // the entry leads to for a user.
  await tab.getByText("全部报名").dblclick();
  await expect.poll(() => host.calls("login")).toHaveLength(1);
  expect(await host.calls("push")).toEqual([]);
  await host.choose("Log in");
  await expect(tab.getByRole("heading", { name: "林小夏" })).toBeVisible();
});

test("a tab that is opened anew has at once what is known; of the last user it has nothing", async ({ host }) => {
  const tab = await host.open("mine/page");
  await tab.getByText("工资收入（元）").waitFor();
  await host.back();
  // From here on answers from the API wait until `answer()` is called, so what the new tab shows
  // next can't come from the server.
  const answer = await host.hold("**/api/**");
  await host.open("mine/page");
  await expect(tab.getByRole("heading", { name: "林小夏" })).toBeVisible();
  await expect(tab.getByText("工资收入（元）")).toContainText("326.50");

  await host.setLoggedIn(false);
  await expect(tab.getByRole("heading", { name: "登录/注册" })).toBeVisible();
  await host.setLoggedIn(true);
  // Neither the login heading nor the former user's data may stand here, although the answers are
  // still held. The name comes back only after their release below.
  await expect(tab).not.toContainText(/登录|林小夏|326.50/);
  answer();
  await expect(tab.getByRole("heading", { name: "林小夏" })).toBeVisible();
});

for (const platform of ["android", "ios"] as const) {
  test.describe(`while an ${platform} host is later than its word`, () => {
    test.use({ phone: { platform, loginDelay: "500" } });

    test("the tab shows who is there", async ({ host }) => {
      const tab = await host.open("mine/page");
      const name = tab.getByRole("heading", { level: 1 });
      await expect(name).toHaveText("林小夏");
      // The wait is set up before the logout, so that a quick answer isn't missed. Once it has
      // come, the name is checked, as a load under a late login state could bring the old user
      // back.
      const loaded = host.answered(moduleList);
      await host.setLoggedIn(false);
      await loaded;
      await expect(name).toHaveText("登录/注册");
      await host.setLoggedIn(true);
      await expect(name).toHaveText("林小夏");
    });
  });
}

test("figures that the server doesn't have are 0", async ({ host }) => {
  await host.respond(moduleList, []);
  await host.respond("/accountCenter/user/information/refresh", null);
  const tab = await host.open("mine/page");
  await expect(tab.getByRole("heading", { name: "Nobbin" })).toBeVisible();
  // The whole text is compared here. A mere search for "0全部报名" would also accept "10全部报名".
  await expect(tab.getByText("全部报名")).toHaveText("0全部报名");
  await expect(tab.getByText("红包（元）")).toHaveText("0红包（元）");
  await expect(tab).toContainText("视频赚金币 0/0");
});

test("banners follow the operator at each return", async ({ host }) => {
  const tab = await host.open("mine/page");
  const banners = tab.locator("img[src*='/banners/']");
  await expect(banners).not.toHaveCount(0);
  // `dataJson` is JSON text within the JSON answer, so the empty list is encoded twice.
  await host.respond(moduleList, [{ groupId: 1074, dataJson: JSON.stringify({ success: true, data: [] }) }]);
  await host.hide();
  await host.show();
  await expect(banners).toHaveCount(0);
  // Removes the page's routes, the empty answer among them, so that the next return finds banners
  // again.
  await host.page.unrouteAll();
  await host.hide();
  await host.show();
  await expect(banners).not.toHaveCount(0);
});

test("the offer comes once in each version; what was authorised is taken over", async ({ host }) => {
  const tab = await host.open("mine/page");
  await tab.getByRole("button", { name: "一键完善" }).click();
  await host.choose("Authorise");
  await tab.getByText("一键确认").waitFor();
  const news = () => host.calls("userResumeInfoDidChange");
  expect(await news()).toEqual([]); // the resume is as it was
  await tab.getByText("一键确认").click();
  await host.toast("同步成功");
  await expect.poll(news).toHaveLength(1);
  await expect(tab).toContainText("学生党");

  // Both ways back are taken: a return to the open tab, then a tab opened anew. The resume's new
  // text is awaited before the offer is looked for, so its absence isn't just that of an unloaded
  // page.
  await host.hide();
  await host.show();
  await host.back();
  await host.open("mine/page");
  await expect(host.topPage).toContainText("学生党");
  await expect(host.topPage.getByText(offer)).toHaveCount(0);
});

test("an authorisation that the server doesn't know is started once more, not without end", async ({ host }) => {
  await host.respond("/openCenter/alipay/zhimaCreditQuery", false);
  const tab = await host.open("mine/page");
  await tab.getByRole("button", { name: "一键完善" }).click();
  await host.choose("Authorise");
  // The first choice answers the user's tap, the second the one restart. After that a toast ends
  // the matter, and the count stays at 2.
  await host.choose("Authorise");
  await host.toast("暂未查询到授权结果，请稍后重试");
  await expect.poll(() => host.calls("authorize.startAuthorize")).toHaveLength(2);
});

test.describe("while the server is down", () => {
  test.use({ phone: { network: "failing" } });

  test("the user's data is asked for again", async ({ host }) => {
    const tab = await host.open("mine/page");
    const retry = tab.getByText("个人信息加载失败");
    // The failure must be seen before the network recovers, or the first load might simply
    // succeed. Nothing is tapped afterwards: the tab recovers by itself.
    await retry.waitFor();
    await host.setNetwork("normal");
    await expect(tab.getByRole("heading", { name: "林小夏" })).toBeVisible();
    await expect(retry).toHaveCount(0);
  });
});

test.describe("on iOS", () => {
  test.use({ phone: { platform: "ios", login: "no" } });

  test("the tab has wages in place of assets, and loads when the app comes back", async ({ host }) => {
    const tab = await host.open("mine/page");
    await expect(tab.getByText("提现")).toBeVisible();
    await expect(tab).not.toContainText("做任务赚现金");
    await expect(tab.getByText("更多服务").locator("..")).toContainText(/我的收藏切换至招聘者用户协议/);
    // Reads the group's id out of the JSON in each request's `param`. Three groups are loaded at
    // the start and again on the return to the foreground, which makes 3 + 3 = 6 requests.
    const groups = () => host.requests(moduleList).map(({ param }) => JSON.parse(param ?? "[]")[0].groupId);
    await expect.poll(() => groups().sort()).toEqual([1074, 1141, 1215]);
    await host.setForeground(false);
    await host.setForeground(true);
    await expect.poll(() => groups().length).toBe(6);
    await expect.poll(() => host.calls("minePageWillAppear")).toHaveLength(1);
  });

  test("the prompt for basic information comes once for several taps, and again once it is closed", async ({
    host,
  }) => {
    await host.answer("baseInfoDialog", null); // the phone needs seconds to show it
    const tab = await host.open("mine/page");
    await host.setLoggedIn(true);
    await tab.getByRole("dialog").getByLabel("关闭").click();
    const prompts = () => host.calls("baseInfoDialog");
    const ask = async () => {
      await tab.getByText("使用芝麻工作证完善简历").click();
      await host.pass(1000); // until then a tap counts as the second half of a double tap
    };
    await ask();
    await ask();
    expect(await prompts()).toHaveLength(1);
    // Leaving and returning stands for the prompt being closed. Only then may a tap ask again,
    // which brings the total from 1 to 2.
    await host.hide();
    await host.show();
    await ask();
    expect(await prompts()).toHaveLength(2);
  });
});

import { expect, type HostDriver, test } from "./stand_in_host";

const route = "activity/clock_early";
const detail = "/activityCenter/punchCard/coin/card/detail";
const staked = "/activityCenter/punchCard/coin/paid";

/** Goes on from the evening to the morning, and so on, while the app lies in the background. */
async function passTime(host: HostDriver) {
  // The server moves on first. Returning to the foreground then lets the page find the new time of
  // day; the other way round it could read the old one.
  await host.page.evaluate(() => fetch(`${window.standInHost.apiAddress}/sample/next_time_of_day`, { method: "POST" }));
  await host.setForeground(false);
  await host.setForeground(true);
}

test("the user stakes coins once, clocks in next morning and gets a share at noon", async ({ host }) => {
  await host.answer("pushMsgManager.app_push_state", { app_push_state: "true" });
  await host.answer("jobSquarePlugin.request_calendar", null);
  const page = await host.open(route);
  await page.getByText("消耗500金币参与").click();
  await page.getByText("一定记得来").click();
  await page.getByText("12点瓜分金币奖池").click(); // nothing more to do today
  expect(host.requests(staked)).toHaveLength(1);

  await passTime(host);
  await page.locator("img[src*=button_status2]").click(); // "立即打卡"
  await expect(page).toContainText("打卡成功");
  await page.getByLabel("关闭").click();
  await expect(page).toContainText("今日打卡成功，12点开奖");

  await passTime(host);
  await expect(page).toContainText("今日手气最佳");
  await page.getByText("开心收下").click();
  // The third step leads round to the evening again, so the next challenge is offered and
  // yesterday's result must be gone.
  await passTime(host);
  await expect(page).toContainText("消耗500金币参与");
  await expect(page).not.toContainText("今日手气最佳");
});

test("where the host's animation can't be loaded the module's own plays", async ({ host }) => {
  // The host names a path that leads nowhere, so the two drawings expected below can't come from
  // it.
  await host.answer("local_file.get_lottie_file_path", "/gone.json");
  const page = await host.open(route);
  await expect(page.locator("[class*=animation] > svg")).toHaveCount(2);
});

test("videos bring the coins that are missing", async ({ host }) => {
  const challenge = { status: 1, buttonStatus: 2, payAmount: 500 };
  // Coins equal to the price, 500 of 500, bring the notice that they are too few; with 501 further
  // down the stake goes through.
  await host.respond(detail, { ...challenge, userCoinAmount: 500 });
  await host.answer("ad_manager.start_video_ad", true);
  const page = await host.open(route);
  await page.getByText("消耗500金币参与").click();
  await expect(page).toContainText("当前金币余额不足500哦");
  await host.respond(detail, { ...challenge, userCoinAmount: 501 });
  // Set after the new figure but before the video, so that the page's next look at its coins hangs
  // until `answer` is called.
  const answer = await host.hold(`**${detail}`);
  await page.getByText("看视频，赚金币").click();
  await expect(page).toContainText("请在「金币账户」中查看");
  // The second video isn't completed, which must give a toast and no further coins.
  await host.answer("ad_manager.start_video_ad", false);
  await page.getByText("继续赚金币").click();
  await host.toast("任务未完成");
  // The tap comes while 501 is still on its way. It has to wait for that answer rather than refuse
  // by the old 500.
  await page.getByText("消耗500金币参与").click(); // sooner than the page knows of the new coins
  answer();
  await expect(page).toContainText("参与成功");
});

test("who has clocked in takes part in the next challenge at once", async ({ host }) => {
  await host.respond(detail, { status: 1, buttonStatus: 5, payAmount: 500, userCoinAmount: 501 });
  const page = await host.open(route);
  await page.getByText("12点瓜分金币奖池").click();
  await page.getByText("继续参与，明日领金币").click();
  await expect(page).toContainText("参与成功");
  expect(host.requests(staked)).toHaveLength(1);
});

test("who has clocked in isn't told that his coins are too few when only the page was lost", async ({ host }) => {
  await host.respond(detail, { status: 1, buttonStatus: 5, payAmount: 500, userCoinAmount: 501 });
  const page = await host.open(route);
  await expect(page).toContainText("12点瓜分金币奖池");
  // One look-up fails and later ones pass. The user has 501 coins for a price of 500, so the
  // failure must not be read as a lack of coins.
  await host.page.route(`**/api/*${detail}`, (request) => request.abort(), { times: 1 });
  await page.getByText("12点瓜分金币奖池").click();
  await page.getByText("继续参与，明日领金币").click();
  await expect(page).toContainText("参与成功");
});

test("a stake whose answer is lost isn't paid again", async ({ host }) => {
  // The server receives the stake before the page loses the answer. The look-up is blocked in
  // between, so the page can't find out at once that it has paid.
  await host.page.route(`**/api/*${staked}`, async (request) => {
    await request.fetch();
    await host.page.route(`**/api/*${detail}`, (lookUp) => lookUp.abort());
    await request.abort();
  });
  const page = await host.open(route);
  await page.getByText("消耗500金币参与").click();
  await host.toast("服务器错误，请稍后重试");
  await host.page.unroute(`**/api/*${detail}`);
  // Loading again must show the stake as made, not offer it a second time.
  await page.getByText("重新加载").click();
  await expect(page.getByText("12点瓜分金币奖池")).toBeVisible();
  expect(host.requests(staked)).toHaveLength(1);
});

test("who leaves the page while the stake is paid, and taps again, pays once", async ({ host }) => {
  const answer = await host.hold(`**/api/*${staked}`);
  await (await host.open(route)).getByText("消耗500金币参与").click();
  // The stake has to be on its way before the user leaves, otherwise there would be nothing to pay
  // twice.
  await expect.poll(() => host.requests(staked)).toHaveLength(1);
  await host.back(); // out of the loading box
  await host.back();
  await expect(host.module.locator(".page-container")).toHaveCount(0);
  const page = await host.open(route);
  await page.getByText("消耗500金币参与").click();
  // Time for a second stake to be sent, if the new page were to send one. Only then is the first
  // answered, and the page opened later must take that answer as its own.
  await host.pass(500);
  answer();
  await expect(page).toContainText("参与成功");
  expect(host.requests(staked)).toHaveLength(1);
});

test("whoever loads lost records again gets their totals, too", async ({ host }) => {
  await host.setNetwork("failing");
  // Installed before the page opens, so that its timers can be moved on by hand.
  await host.page.clock.install();
  const page = await host.open("activity/my_record");
  // The button is looked for before each jump. Timers that come due within these 1 + 4 + 16 = 21
  // seconds must not leave the page without a way to load again.
  for (const wait of [1000, 4000, 16_000]) {
    await expect(page).toContainText("重新加载");
    await host.page.clock.fastForward(wait);
  }
  await host.setNetwork("normal");
  await page.getByText("重新加载").click();
  await expect(page).toContainText("15460");
});

test.describe("without a login", () => {
  test.use({ phone: { login: "no" } });

  test("who isn't logged in is led to the login and then pays like everybody", async ({ host }) => {
    const page = await host.open(route);
    await page.getByText("新人免费参与").click();
    await expect.poll(() => host.calls("login")).toHaveLength(1);
    // The login succeeds while the network is gone, so the page can't learn yet what this user has
    // to pay.
    await host.setNetwork("absent");
    await host.choose("Log in");
    await page.getByText("新人免费参与").click();
    await host.toast("服务器错误，请稍后重试");
    await host.setNetwork("normal");
    // Once the page can ask, the free offer turns into the price of 500 coins. The tap was meant
    // for the free one, so no stake may be sent for it.
    await page.getByText("新人免费参与").click();
    await expect(page).toContainText("消耗500金币参与");
    expect(host.requests(staked)).toHaveLength(0);
  });
});

test("the way back is seen on a page that can't be loaded, too", async ({ host }) => {
  await host.setNetwork("absent");
  const page = await host.open(route);
  // The status bar belongs to the host's page, not to the module: dark icons on the error page,
  // light ones once the content is there.
  const statusBar = host.page.locator("#status-bar");
  await expect(page).toContainText("网络君已失联");
  await expect(statusBar).toHaveAttribute("data-icons", "dark");
  await host.setNetwork("normal");
  await page.getByText("重新加载").click();
  await expect(statusBar).toHaveAttribute("data-icons", "light");
});

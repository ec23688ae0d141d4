/*
 * Plays through the coin page: the sign-in, paid videos, browsed jobs, the resume, logins and
 * logouts, and leaving. The page gets its figures by asking for numbered groups at one path, and
 * many tests hold back, abort or replace those answers to see what it shows meanwhile. Payments
 * are checked by the text on the screen and by counting requests to the server. Tests that begin
 * with openSigned start with one sign-in sent and its pop-up closed, so their counts and steps
 * back are reckoned from there.
 */
import { expect, type HostDriver, test } from "./stand_in_host";

const route = "activity/make_money";

const signIn = "/activityCenter/activity/play/finish";

/**
 * The page once it has signed the user in. A touch has ended the countdown to the pop-up for users who do nothing:
 * while a busy machine is at a test, it would come.
 */
async function openPage(host: HostDriver) {
  const page = await host.open(route);
  // Both counts must be 1 before the touch, so that a test starts from a sign-in already sent; the
  // resume test, for one, later expects 2 in all.
  await expect.poll(() => host.requests(signIn)).toHaveLength(1);
  await expect.poll(() => host.calls("storage.setValue")).toHaveLength(1);
  await page.locator("header").first().dispatchEvent("pointerdown");
  return page;
}

/** The page of a user who has seen what today's sign-in brought. */
async function openSigned(host: HostDriver) {
  const page = await openPage(host);
  await expect(page).toContainText("签到成功");
  // This step back closes the pop-up and not the page, so the next one in a test is meant for the
  // page itself.
  await host.back();
  await expect(page).not.toContainText("签到成功");
  return page;
}

test("the page comes with one request; a browsed job pays once, and further jobs follow", async ({ host }) => {
  const page = await openSigned(host);
  // Turns each request into the list of group ids it asked for. The parameter is JSON text, and a
  // missing one counts as an empty list.
  const groups = () =>
    host
      .requests("/plate/general/module/list")
      .map(({ param }) => JSON.parse(param ?? "[]").map(({ groupId }: { groupId: number }) => groupId));
  const all = [1116, 1117, 1071, 1140, 1119, 1219, 1216, 1112, 1166, 1118, 1218];
  // toEqual also compares the order. After eleven groups at the start, the second request asks for
  // six and leaves out 1166, the jobs, which are therefore not fetched twice.
  await expect.poll(groups).toEqual([all, [1116, 1071, 1140, 1216, 1119, 1118]]);

  const job = page.locator("[data-index='0']");
  await job.scrollIntoViewIfNeeded();
  await job.click();
  await expect
    .poll(() => host.opened())
    .toMatchObject([{ jumpKey: "USER_PART_JOB_DETAIL_PAGE", partJobId: "1601", actId: 1594, newBrowserJob: 1 }]);
  const pages = host.module.locator(".page-container");
  await expect(pages).toHaveCount(2);
  await host.back();
  await expect(pages).toHaveCount(1);
  // Names the right job but another actId than the 1594 it was opened with, so it must not pay.
  await host.post("kMRVBrowserJobFinishedNotifi", { partJobId: 1601, actId: 1 });
  await expect(job).toContainText("查看领金币");
  // Here actId is text where the opened page had a number, and both must count as the same. Row 0
  // then loses its offer, while row 1 has one.
  await host.post("kMRVBrowserJobFinishedNotifi", { partJobId: 1601, actId: "1594" });
  await expect(job).not.toContainText("查看领金币");
  await expect(page.locator("[data-index='1']")).toContainText("查看领金币");
});

test("what can't be had costs only its own part, and the jobs can be tried again", async ({ host }) => {
  const path = "/plate/general/module/list";
  // Answers with one group out of those asked for. The balance can be shown from it, while the
  // jobs need a retry and the amount still to be had reads 0.
  await host.respond(path, [{ groupId: 1119, dataJson: '{"success":true,"data":{"coinAmount":"7"}}' }]);
  const page = await host.open(route);
  await expect(page).toContainText("7金币");
  await expect(page).toContainText("今日还可领0金币");
  const retry = page.getByText("加载失败,点击重试");
  await expect(retry).toBeVisible();
  await host.page.unroute(`**/api/*${path}`);
  await retry.click();
  await expect(page).toContainText("今日还可领150金币");
  await expect(page).toContainText("查看领金币");
  const retried = JSON.parse(host.requests(path)[1]?.param ?? "[]");
  // toMatchObject also compares the length of an array: the retry may ask for the jobs and for
  // 1118, and for no other group.
  expect(retried).toMatchObject([{ groupId: 1166, bizParam: { pageNum: "1" } }, { groupId: 1118 }]);
});

test("without the coins for jobs none are promised, and who isn't known to have signed in is signed in", async ({
  host,
}) => {
  // Group 1118 is left out, so no coins for jobs are known. The sign-in group has day 1 at status
  // 0, and a sign-in request is expected to follow.
  const groups = {
    1166: { results: [{ partJobId: 1, title: "图书馆整理员" }], isEnd: true },
    1216: [{ playTemplateId: 14, playId: 14, signDay: 1, signDetailList: [{ day: 1, reward: "20", status: 0 }] }],
    1218: { newComerEntranceVO: { newComer: false } },
  };
  const answers = Object.entries(groups).map(([groupId, data]) => ({
    groupId: Number(groupId),
    dataJson: JSON.stringify({ success: true, data }),
  }));
  await host.respond("/plate/general/module/list", answers);
  const page = await host.open(route);
  await expect(page).toContainText("图书馆整理员");
  // Exact, because the line 今日还可领0金币 contains the same words.
  await expect(page.getByText("0金币", { exact: true })).toBeVisible();
  await expect(page).toContainText("今日还可领0金币");
  await expect(page).not.toContainText("查看领金币");
  await expect.poll(() => host.requests(signIn)).toHaveLength(1);
});

test("whoever leaves is asked once a day, and gets out also when the host says nothing", async ({ host }) => {
  await openSigned(host);
  const page = await host.open(route); // lies on the first one
  await expect(page).toContainText("今日还可领150金币");
  await host.back();
  await expect(page).toContainText("150金币未领取");
  // Closes the question and stays on the page.
  await host.back();
  await expect(page).not.toContainText("150金币未领取");
  // The question has been put once, so both pages now close at the first step back: one is left,
  // then none.
  for (const left of [1, 0]) {
    await host.back();
    await expect(host.module.locator(".page-container")).toHaveCount(left);
  }

  // With this answer a read from storage never settles. The page must close all the same instead
  // of waiting for it.
  await host.answer("storage.getValue", () => new Promise(() => {}));
  await host.open(route);
  await expect(page).toContainText("今日还可领150金币");
  await page.getByLabel("返回").click();
  await expect(page).toHaveCount(0);
});

test("a watched video pays once, whatever becomes of the new figures", async ({ host }) => {
  // Each start of a video puts its own resolve function here, so endVideo ends the latest one.
  // Before a start has been seen, calling it does nothing.
  let endVideo = (_isWatched: boolean) => {};
  await host.answer("ad_manager.start_video_ad", () => new Promise((resolve) => (endVideo = resolve)));
  const page = await openSigned(host);
  const start = page.getByText("去领取");
  await start.click();
  await expect.poll(() => host.calls("ad_manager.start_video_ad")).toHaveLength(1);
  // A second tap while the video runs. dispatchEvent reaches the element even if something covers
  // it, and the count of starts must still be 1 afterwards.
  await page.getByText("看视频", { exact: true }).dispatchEvent("click");
  // From here on the new figures can't be fetched, so the page has to count the video itself to
  // get to 3/5.
  await host.page.route("**/plate/general/module/list", (request) => request.abort());
  endVideo(true);
  await expect(page).toContainText("恭喜你获得30金币");
  await expect(page).toContainText("看视频赚金币3/5");
  expect(host.requests("/activityCenter/coin/activity/task/finish")).toMatchObject([{ type: "10" }]);
  await expect.poll(() => host.calls("ad_manager.start_video_ad")).toHaveLength(1);

  await page.getByText("继续赚金币").dispatchEvent("click");
  await expect.poll(() => host.calls("ad_manager.start_video_ad")).toHaveLength(2);
  // A video that wasn't watched to the end must send no claim: the count stays at the 1 of the
  // first video.
  endVideo(false);
  await expect(page).toContainText("没有获得30金币哦～");
  expect(host.requests("/activityCenter/coin/activity/task/finish")).toHaveLength(1);
});

test("the user hears of what he has got, however late the new figures are", async ({ host }) => {
  await host.page.route("**/plate/general/module/list", async (route) => {
    // The request for the whole page contains group 1218, and the later one for new figures
    // doesn't. That one is neither continued nor aborted, so it stays open.
    if (route.request().postData()?.includes("1218")) await route.fallback(); // only the page itself is answered
  });
  const page = await openSigned(host);
  await page.getByText("去领取").click();
  await host.choose("Watched to the end");
  await expect(page).toContainText("恭喜你获得30金币");
});

test("each of two videos is paid, also when the claim for the first is lost while the second is watched", async ({
  host,
}) => {
  const claim = "/activityCenter/coin/activity/task/finish";
  let lose = () => {};
  const isLost = new Promise<void>((resolve) => (lose = resolve));
  // Catches the first claim alone and keeps it open until lose() is called; later claims go
  // through.
  await host.page.route(`**${claim}`, (request) => isLost.then(() => request.abort()), { times: 1 });
  const page = await openSigned(host);
  await page.getByText("去领取").click();
  await host.choose("Watched to the end");
  await expect.poll(() => host.requests(claim)).toHaveLength(1);
  await host.back(); // out of the loading box
  await host.pass(1000); // sooner it would be a double tap
  await page.getByText("去领取").click();
  await host.choose("Watched to the end");
  lose();
  await expect(page).toContainText("恭喜你获得30金币");
  // From 1310 after the sign-in, two videos at 30 each give 1370.
  await expect(page).toContainText("1370金币");
  await expect(page).toContainText("看视频赚金币4/5");
  // Two videos make three claims, as the lost one is sent once more.
  expect(host.requests(claim)).toHaveLength(3);
});

test("a video that comes after the user has left isn't shown", async ({ host }) => {
  const path = "/taskThird/ad/config/sigmob";
  const page = await openSigned(host);
  const answer = await host.hold(`**${path}`);
  // Set up before the answer is let go, so that its arrival can't be missed.
  const fetched = host.answered(path);
  await page.getByText("去领取").click();
  await expect.poll(() => host.requests(path)).toHaveLength(1);
  await host.back();
  await page.getByText("放弃金币").click();
  await expect(host.module.locator(".page-container")).toHaveCount(0);
  answer();
  // Without this wait the list of started videos could be empty merely because the answer hadn't
  // come yet.
  await fetched;
  expect(await host.calls("ad_manager.start_video_ad")).toEqual([]);
});

test("the day's sign-in reaches the server once, and its coins can be doubled", async ({ host }) => {
  // openPage, unlike openSigned, leaves the sign-in pop-up open, and this test goes on from there.
  const page = await openPage(host);
  await expect(page).toContainText("1310金币");
  await page.getByText("看视频继续领金币").dispatchEvent("click");
  await host.choose("Watched to the end");
  await expect(page).toContainText("翻倍成功");
  // A count of 1 means that the result takes the place of the sign-in pop-up instead of lying over
  // it.
  await expect(page.getByRole("dialog")).toHaveCount(1);
  await expect(page).toContainText("1340金币");
  await page.getByText("明日再来").dispatchEvent("click");
  // A tap on a day still to come gets a toast and no request, hence the single sign-in below.
  await page.getByText("第4天").click();
  await host.toast("未到签到时间");
  expect(host.requests(signIn)).toHaveLength(1);
});

test("coins that a video has doubled aren't offered again while the server doesn't know of it yet", async ({
  host,
}) => {
  await host.answer("ad_manager.start_video_ad", true);
  const first = await openSigned(host);
  await first.getByAltText("翻倍领").click();
  await expect(first).toContainText("翻倍成功");
  const page = await host.open(route); // has asked the server
  // Waits for the figures of the second page, so that the next check sees it after the server's
  // answer and not before.
  await expect(page).toContainText("今日还可领150金币");
  await expect(page.getByAltText("已翻倍")).toBeVisible();
});

test("what waits behind another pop-up comes for nobody after a logout", async ({ host }) => {
  // The clock must be replaced before the page loads, or its timers would run on real time.
  // openPage can't be used here, as its touch would end the countdown.
  await host.page.clock.install();
  await host.page.reload();
  const page = await host.open(route);
  await expect(page).toContainText("签到成功");
  await expect.poll(() => host.calls("storage.setValue")).toHaveLength(1); // the user who does nothing is noted
  await host.page.clock.runFor(25_000);
  await host.setLoggedIn(false);
  await expect(page).not.toContainText("签到成功");
  // One more second of the page's clock gives a pop-up that waited behind the closed one its time
  // to come; none may.
  await host.page.clock.runFor(1000);
  await expect(page).toContainText("登录领金币");
  await expect(page).not.toContainText("恭喜你获得");
});

test("the reminder on the sign-in card is gone once notices are allowed", async ({ host }) => {
  const page = await openSigned(host);
  const reminder = page.getByRole("switch", { name: "提醒我" });
  await reminder.click();
  await host.choose("Switch on");
  await expect(reminder).toHaveCount(0);
});

test("surveys that were switched off since the last visit aren't shown", async ({ host }) => {
  const page = await openSigned(host);
  await expect(page).toContainText("问券1");
  await host.answer("yySwitch", { "87": "true" });
  await host.open(route); // lies on the first one
  // Waits for the new page's figures first, because the check below would also pass on a page that
  // is still empty.
  await expect(page).toContainText("今日还可领150金币");
  await expect(page).not.toContainText("问券1");
});

test("the mascot wonders about a tap, and calms down again", async ({ host }) => {
  const page = await openSigned(host);
  const motions = page.locator("[class*=mascot] > div");
  // Waits for the three drawings, so that the tap doesn't come before they are there.
  await expect(motions.locator("svg")).toHaveCount(3);
  await motions.first().click();
  await expect(motions.nth(1)).toBeVisible();
  // The first motion has to return without a second tap.
  await expect(motions.first()).toBeVisible();
});

test("a resume authorised from here pays, also after a lost answer; one authorised elsewhere doesn't", async ({
  host,
}) => {
  const page = await openSigned(host);
  // Comes before the user has asked for anything here. If it were paid, the count of sign-in
  // requests at the end would be 3 and not 2.
  await host.post("authorize_callback_notification", { isSuccess: true });
  await host.page.route("**/openCenter/alipay/zhimaCreditQuery", (request) => request.abort(), { times: 1 });
  const authorize = async () => {
    await page.getByText("授权简历").dispatchEvent("click");
    await host.choose("Authorise");
  };
  await authorize();
  await host.toast("服务器错误，请稍后重试");
  expect(await host.calls("authorize.startAuthorize")).toHaveLength(1);
  await host.pass(1000); // until then a tap counts as the second half of a double tap
  await authorize();
  await host.toast("同步成功");
  await expect(page).toContainText("领取成功");
  // The resume is paid through the same path as the sign-in, so both count here.
  expect(host.requests(signIn)).toHaveLength(2); // the first was the sign-in's
});

test.describe("logged out", () => {
  test.use({ phone: { login: "no" } });

  test("whoever accepts an invitation logs in and is signed in; after a logout nothing of it is seen", async ({
    host,
  }) => {
    const page = await host.open(route);
    await expect(page.getByText("请先登录")).toHaveCount(2);
    await page.getByText("签到领20金币").dispatchEvent("click");
    await host.choose("Log in");
    await expect(page).toContainText("签到成功");
    await expect(page).toContainText("1310金币");
    await host.back();
    await host.setLoggedIn(false);
    await expect(page.getByText("请先登录")).toHaveCount(2);
    await expect(page).toContainText("领6.67元");
    await host.page.route("**/plate/general/module/list", (request) => request.abort());
    await host.setLoggedIn(true);
    // An amount that can't be fetched is shown as a dash, and neither as zero nor as the 1310 from
    // before the logout.
    await expect(page.getByText("–金币", { exact: true })).toBeVisible();
  });

  test("who isn't known to have signed in is invited to it, without a promise of nothing", async ({ host }) => {
    // Group 1218 comes without content, so no amount is known and the invitation must leave the
    // number out.
    await host.respond("/plate/general/module/list", [{ groupId: 1218, dataJson: '{"success":true,"data":{}}' }]);
    await expect(await host.open(route)).toContainText("签到领金币");
  });

  test("who logs in while the page still loads reads what he has", async ({ host }) => {
    const path = "/plate/general/module/list";
    const answer = await host.hold(`**${path}`);
    const page = await host.open(route);
    await expect.poll(() => host.requests(path)).toHaveLength(1);
    // The login falls between the request and its answer, so the page asked while nobody was
    // logged in. It still has to end up with the user's own figures.
    await host.setLoggedIn(true);
    answer();
    await expect(page).toContainText("1310金币");
    await expect(page).toContainText("今日还可领150金币");
  });

  test("who logs in and signs in while the page loads anew is signed in once", async ({ host }) => {
    const page = await host.open(route);
    await expect(page).toContainText("签到领20金币");
    const answer = await host.hold("**/plate/general/module/list");
    await host.setLoggedIn(true);
    await expect(page).not.toContainText("签到领20金币"); // the invitation is for nobody any more
    // Taps while the load that follows the login is held back. The tap and the loaded page could
    // both cause a sign-in; together they may send one.
    await page.getByText("签到", { exact: true }).click();
    await host.pass(500);
    answer();
    await expect(page).toContainText("签到成功");
    await expect(page).toContainText("1310金币");
    expect(host.requests(signIn)).toHaveLength(1);
    expect(host.requests("/activityCenter/zelvo/risk/control/riskCheck")).toHaveLength(1);
  });
});

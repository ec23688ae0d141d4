import { expect, type HostDriver, test } from "./stand_in_host";
import { drag } from "./touch";

const route = "partJob/virtual_invitation";
const modules = "/plate/general/module/list";

/** Parameters of the requests for one module group, oldest first. */
function asked(host: HostDriver, groupId: number): Record<string, unknown>[] {
  return host
    .requests(modules)
    .flatMap(({ param = "[]" }) =>
      (JSON.parse(param) as { groupId: number; bizParam: Record<string, unknown> }[])
        .filter((group) => group.groupId === groupId)
        .map(({ bizParam }) => bizParam),
    );
}

/** Answers for one module group from now on: data, or null for a refusal; undefined leaves it to the host. */
async function answerGroup(host: HostDriver, wanted: number, answer: (bizParam: { partJobId: number }) => unknown) {
  await host.page.route(`**/api/*${modules}`, async (request) => {
    const form = new URLSearchParams(request.request().postData() ?? "");
    const [{ groupId, bizParam }] = JSON.parse(form.get("param") ?? "[]");
    const data = groupId === wanted ? answer(bizParam) : undefined;
    if (data === undefined) return request.fallback();
    const group = { groupId, dataJson: JSON.stringify({ success: data !== null, code: 200, data }) };
    await request.fulfill({ json: { code: 200, success: true, data: [group] } });
  });
}

const today = () => new Date(Date.now() + 8 * 3_600_000).toISOString().slice(0, 10);

/** The host remembers a day with so many invitations left, on which the user has seen how to swipe. */
async function remember(host: HostDriver, invitationNum: string, restInvitationNum: string) {
  const entries = {
    createInvitationNumDate: `${today()}T08:00:00.000`,
    invitationNum,
    restInvitationNum,
    showScrollGuideDate: today(),
  };
  await host.page.evaluate((values) => {
    for (const [key, value] of Object.entries(values)) window.standInHost.storage.set(key, value);
  }, entries);
}
const stored = (host: HostDriver, key: string) =>
  host.page.evaluate((name) => window.standInHost.storage.get(name), key);

const swipe = (host: HostDriver) =>
  drag(host, [
    [300, 400],
    [120, 400],
  ]);

test("the day's invitations are swiped through, and similar jobs follow", async ({ host }) => {
  await remember(host, "3", "3");
  const page = await host.open(route);
  const title = page.getByRole("heading", { level: 1 });
  await expect(title).toHaveText("邀请你报名·3");
  expect(asked(host, 1123)).toMatchObject([{ pageNum: "1", pageSize: "3", labelId: "10921", sortRules: 1 }]);
  for (const left of ["邀请你报名·2", "邀请你报名·1", "邀请你报名"]) {
    await expect(page.getByText("工作要求").or(page.getByText("加载失败，立即刷新")).last()).toBeVisible();
    await host.pass(400);
    await swipe(host);
    await expect(title).toHaveText(left);
  }
  await expect.poll(() => stored(host, "restInvitationNum")).toBe("0");
  await expect(page.getByText("立即报名")).toHaveCount(0);
  await page.getByText("推荐相似职位").click();
  await expect(title).toHaveText("相似职位");
  expect(asked(host, 1123)[1]).toMatchObject({ pageNum: "2", pageSize: "8", callbackToken: "invitations-1" });
});

test("a card whose job is gone can be tried again and swiped away", async ({ host }) => {
  await remember(host, "3", "3");
  let isGone = true;
  await answerGroup(host, 1063, ({ partJobId }) => (partJobId === 1601 && isGone ? null : undefined));
  const page = await host.open(route);
  await expect(page).toContainText("加载失败，立即刷新");
  isGone = false;
  await page.getByRole("button", { name: "刷新" }).click();
  await expect(page).toContainText("1/3");
  isGone = true;
  await host.post("userResumeInfoDidChange");
  await expect(page).toContainText("加载失败，立即刷新");
  await host.pass(400);
  await swipe(host);
  await expect(page.getByRole("heading", { level: 1 })).toHaveText("邀请你报名·1");
});

test("an application goes to the host; its card leaves with the outcome", async ({ host }) => {
  await remember(host, "2", "2");
  const page = await host.open(route);
  await expect(page).toContainText("1/2");
  await page.getByText("立即报名").dblclick();
  await host.choose("Accepted");
  await host.toast("报名成功可在页面右上角「我的报名」查看进度");
  await expect
    .poll(() => host.calls("apply_partJob_no_result_page"))
    .toMatchObject([{ partJobId: 1601, buttonStatus: 1, detailConfirm: { confirmDialogTitle: "商家需要你确认信息" } }]);
  await expect(page.getByRole("heading", { level: 1 })).toHaveText("邀请你报名·1");
  await host.post("apply_partJob_fail_notification", { partJobId: 999, errorMsg: "名额已满" });
  await host.setLoggedIn(false);
  await page.getByText("立即报名").click();
  await expect.poll(() => host.calls("login")).toHaveLength(1);
});

test("who completes his resume in order to apply, and taps twice, hears once that he has applied", async ({ host }) => {
  await remember(host, "4", "4");
  const page = await host.open(route);
  const title = page.getByRole("heading", { level: 1 });
  await expect(page).toContainText("1/4");
  await host.pass(400);
  await swipe(host);
  await expect(title).toHaveText("邀请你报名·3");
  await page.getByText("立即报名").click();
  await expect.poll(() => host.calls("apply_partJob_no_result_page")).toMatchObject([{ partJobId: 1602 }]);
  await host.post("userResumeInfoDidChange");
  await expect(title).toHaveText("邀请你报名·2"); // the new cards are there
  await host.post("apply_partJob_success_notification", { partJobId: 1602 });
  await host.post("apply_partJob_fail_notification", { partJobId: 1602, errorMsg: "您已报名过该职位" });
  await host.toast("报名成功可在页面右上角「我的报名」查看进度");
  await expect(title).toHaveText("邀请你报名·1");
  expect(await host.newToasts()).toEqual([]);
});

test("a job that was applied for doesn't come back with cards that were asked for before", async ({ host }) => {
  await remember(host, "4", "4");
  await host.answer("apply_partJob_no_result_page", null);
  const page = await host.open(route);
  await page.getByText("立即报名").click();
  await expect.poll(() => host.calls("apply_partJob_no_result_page")).toMatchObject([{ partJobId: 1601 }]);
  const answer = await host.hold("**/plate/general/module/list", "1123");
  await host.post("userResumeInfoDidChange");
  await host.post("apply_partJob_success_notification", { partJobId: 1601 });
  await host.pass(3000); // the card has left
  const answered = host.answered("/plate/general/module/list");
  answer();
  await answered;
  await page.getByText("立即报名").click();
  await expect.poll(() => host.calls("apply_partJob_no_result_page")).toMatchObject([{}, { partJobId: 1602 }]);
});

test("a card counts as read once its job is there, and leaves after the application, whatever its id", async ({
  host,
}) => {
  await remember(host, "2", "2");
  const partJobId = "9007199254740993001"; // a number would be rounded to another job's
  const results = [partJobId, 1601].map((id) => ({ partJobId: id, title: "咖啡店员" }));
  await answerGroup(host, 1123, () => ({ jobList: { results, isEnd: true } }));
  await answerGroup(host, 1063, () => ({ partJobId, title: "咖啡店员" }));
  const release = await host.hold(`**/api/*${modules}`, "1063");
  const reads = async () => (await host.tracked()).filter(({ positionId }) => positionId === "829521380000");
  const page = await host.open(route);
  const title = page.getByRole("heading", { level: 1 });
  await expect(title).toHaveText("邀请你报名·2");
  expect(await reads()).toEqual([]);
  release();
  await expect(page).toContainText("咖啡店员");
  await expect.poll(reads).toContainEqual(expect.objectContaining({ type: 2 }));
  await host.post("apply_partJob_success_notification", { partJobId });
  await expect(title).toHaveText("邀请你报名·1");
});

test.describe("logged out", () => {
  test.use({ phone: { login: "no" } });

  test("who logs in to apply finds the same card in front", async ({ host }) => {
    await remember(host, "4", "4");
    const page = await host.open(route);
    await expect(page).toContainText("1/4");
    await host.pass(400);
    await swipe(host);
    await expect(page.getByRole("heading", { level: 1 })).toHaveText("邀请你报名·3");
    await page.getByText("立即报名").click();
    await host.choose("Log in");
    await expect.poll(() => asked(host, 1123)).toHaveLength(2);
    await expect(page).toContainText("Nobnob提醒你阅读");
    await host.pass(1000); // nobody logs in as fast as he taps twice
    await page.getByText("立即报名").click();
    await expect.poll(() => host.calls("apply_partJob_no_result_page")).toMatchObject([{ partJobId: 1602 }]);
  });
});

test("the way to a job is told as soon as the host may locate the user", async ({ host }) => {
  await remember(host, "2", "2");
  await host.answer("location.isOpenLocationPermission", false);
  const page = await host.open(route);
  const ask = page.getByText("开启定位").last();
  await expect(ask).toBeVisible();
  await host.answer("location.isOpenLocationPermission", true);
  await ask.click();
  await host.choose("Allow");
  const way = page.getByText(/距你[\d.]+km，骑行约\d+分钟/);
  await expect(way).toHaveCount(2);
  await way.last().click();
  await expect.poll(() => host.opened()).toMatchObject([{ jumpKey: "WORK_MAP_PAGE" }]);
});

test("odd texts in the host's memory and a lost request leave a deck to go on with", async ({ host }) => {
  await remember(host, "many", "");
  await host.answer("acmConfig.getAcmConfig", "some");
  await host.setNetwork("failing");
  const page = await host.open(route);
  await expect(page).toContainText("加载失败，立即刷新");
  await host.setNetwork("normal");
  await page.getByText("加载失败，立即刷新").click();
  await expect(page).toContainText("工作要求");
});

test("the way to swipe is shown once a day, until the user swipes", async ({ host }) => {
  await host.open(route);
  const guide = host.topPage.locator("[data-guide]");
  await guide.click();
  await expect(guide).toBeVisible();
  await swipe(host);
  await expect(guide).toHaveCount(0);
  await host.back();
  await host.open(route);
  await expect(host.topPage).toContainText("工作要求");
  await expect(guide).toHaveCount(0);
});

/*
 * Checks the page after a successful application: how the applicant gets in touch with the
 * employer, which further steps and tips are offered, and what remains when the server is slow or
 * out of reach. A test opens the page with an application's ids, which decide the case, and then
 * plays the user, the server and the host in turn. Answers are held back or replaced midway to
 * catch the page between two states, so the order of these calls matters. Results are read from
 * the page, from the requests and from the calls to the host.
 */
import { expect, type HostDriver, test } from "./stand_in_host";

const detail = "/jobApplyCenter/applyUserApp/apply/job/detail";

/**
 * Whatever is in `more` ends up inside the JSON text and not beside it: `application(5102, 1001, {
 * contactWay: 5 })` hands the page a way of contact together with the ids.
 */
const application = (applyId: number, jobId = 1001, more = {}) => ({
  paramJson: JSON.stringify({ mainPartJobApplyId: String(applyId), mainPartJobId: String(jobId), ...more }),
});

/** The applications that the host was given to contact the employer. */
const contacted = async (host: HostDriver) =>
  ((await host.calls("applyResultPage.copyContactNo")) as string[]).map((text) => JSON.parse(text));

test("whoever applied for an online job is led to the employer, and gets the fee back", async ({ host }) => {
  const page = await host.open("partJob/apply_result", application(5101));
  const dialog = page.getByRole("dialog");
  await expect(dialog).toContainText("联系成功可退回报名费");
  // A double tap must still give the host one contact only, since the array matched below has a
  // single element.
  await dialog.getByText("添加商家微信").dblclick();
  await host.choose("Close");
  await expect
    .poll(() => contacted(host))
    .toMatchObject([{ mainPartJobApplyId: "5101", contactWay: 2, businessNickname: "商家" }]);
  await expect(dialog).toContainText("已原路退回报名费");

  await dialog.getByText("求职Tips").click();
  await expect(dialog).toHaveCount(0);
  await expect(page).toContainText("已原路退回报名费");
  await expect(page.getByText("立即报名").first()).toBeVisible();
  // Opening the same application again shows that the refund is not just a state of the first
  // page.
  const again = await host.open("partJob/apply_result", application(5101));
  await expect(again).toContainText("已原路退回报名费");
});

test("an employer's form comes before the contact, and can be filled in later", async ({ host }) => {
  const page = await host.open("partJob/apply_result", application(5201));
  const dialog = page.getByRole("dialog");
  await expect(dialog).toContainText("周六和周日都能到岗吗？");
  // `dialog` is looked up anew at each use. Closing the form therefore lets the same locator find
  // the dialog with the contact, whose tips link is tapped next.
  await dialog.getByLabel("关闭").click();
  await dialog.getByText("求职Tips").click();
  await expect(dialog).toHaveCount(0);
  await page.getByText("去填写").click();
  await dialog.getByText("都可以").click();
  await dialog.getByText("完成并提交").click();
  await expect(dialog).toHaveCount(0);
});

test("a nearby employer can be reached in every way it has", async ({ host }) => {
  const page = await host.open("partJob/apply_result", application(5102));
  await page.getByText("电话联系").click();
  await expect
    .poll(() => contacted(host))
    .toMatchObject([
      { mainPartJobApplyId: "5102", contactWay: 5, contactNo: "0571-88120066", client_p_companyWechatNo: "xinglan-hr" },
    ]);
  await host.choose("Close");
  await page.getByText("立即沟通").click();
  await expect.poll(() => host.calls("applyResultPage.imOnline")).toHaveLength(1);
  await expect(page.getByRole("dialog")).toHaveCount(0);
});

test("a server that never answers keeps nobody waiting for the outcome", async ({ host }) => {
  // The handler neither fulfils nor continues the request, so it stays pending for the whole test.
  await host.page.route(`**${detail}`, () => {});
  const page = await host.open("partJob/apply_result", application(5102));
  await expect(page).toContainText("报名成功");
  await expect(page.getByText("立即报名").first()).toBeVisible();
});

test("a late answer still urges the applicant for an online job to contact the employer", async ({ host }) => {
  const answer = await host.hold(`**${detail}`);
  const page = await host.open("partJob/apply_result", application(5101));
  // Waits until the page has asked its other question, so that the held answer really comes after
  // the page has begun its work.
  await expect
    .poll(() => host.requests("/jobApplyCenter/applyUserApp/v2/apply/resume/assistant/query"))
    .toHaveLength(1);
  await host.pass(300); // without the answer, nothing comes up
  answer();
  await expect(page.getByRole("dialog")).toContainText("添加商家微信");
});

test("further steps are offered until they are done", async ({ host }) => {
  const save = "/accountCenter/userResume/update/user/resume/base/data";
  // Held back so that the offer to improve the resume can't appear while the first step is being
  // tested. It is let go further down.
  const tellOfResume = await host.hold("**/openCenter/alipay/zhimaCreditQuery");
  const page = await host.open("partJob/apply_result", application(5104, 1004));
  await page.getByText("去提交").click();
  const sheet = page.getByRole("dialog");
  await sheet.getByText("否", { exact: true }).click();
  // First a refusal, which must leave the sheet open for another try, then a success with the same
  // choice.
  await host.respond(save, null, { success: false, msg: "系统繁忙" });
  await sheet.getByText("确认提交").click();
  await host.toast("系统繁忙");
  await host.respond(save, null, { msg: "提交成功" });
  // Holding the second attempt gives time to see the sheet while it is sending. Without that it
  // could be gone before the buttons are looked at.
  const answer = await host.hold(`**${save}`);
  await sheet.getByText("确认提交").click();
  await expect(sheet.getByText("是", { exact: true })).toBeDisabled(); // what is being sent stays chosen
  answer();
  await expect(sheet).toHaveCount(0);
  // The choice 否 is sent as the text "false", not as a boolean.
  expect(host.requests(save).at(-1)).toMatchObject({ hasComputer: "false" });
  await expect(page.getByText("去提交")).toHaveCount(0);

  tellOfResume();
  const improve = page.getByText("一键完善", { exact: true });
  await expect(improve).toBeVisible();
  await host.pass(1000); // no tap hits what has just come
  await improve.click();
  // A refusal leaves the offer standing. Only the notification of success, posted next, makes it
  // go.
  await host.choose("Refuse");
  await host.toast("授权失败");
  await host.post("authorize_callback_notification", { isSuccess: true });
  await expect(page.getByText("一键完善")).toHaveCount(0);
});

test("after a certification the server words the outcome, after an interview the user calls", async ({ host }) => {
  const certified = await host.open("apply/cert/applySuccess", application(5111));
  await expect(certified.getByRole("dialog")).toContainText("认证已通过，请及时联系商家入职");
  await expect(certified.getByRole("dialog")).toContainText("立即联系商家");
  // Here the ids are passed directly and not as JSON text. `removeIndex` is to be handed on to the
  // host, once, as the last expectation checks.
  const interviewed = await host.open("apply/interview/applySuccess", {
    mainPartJobApplyId: "5121",
    mainPartJobId: "1001",
    removeIndex: 2,
  });
  await interviewed.getByText("拨打商家电话").click();
  await expect.poll(() => contacted(host)).toMatchObject([{ contactWay: 5, contactNo: "13800138006" }]);
  await expect.poll(() => host.calls("navigation.removeIndex")).toEqual([{ index: 2 }]);
});

test("notices can be switched on, and a tip goes once it isn't needed", async ({ host }) => {
  const page = await host.open("partJob/apply_result", application(5102));
  // Matches the button of every tip, so its count tells how many tips are left.
  const tips = page.getByText("立即开启");
  // The tips take turns.
  const wechatTip = page.getByText("开启微信提醒，不错过重要求职消息！");
  await expect(wechatTip).toBeInViewport();
  // Steps up to the parent of the text to close this tip and not the other one.
  await wechatTip.locator("..").getByLabel("关闭").click();
  await host.hide();
  await host.show();
  await host.pass(500);
  await expect(tips).toHaveCount(1);
  // Hiding and showing kept the closed tip away, but a return of the whole app from the background
  // brings it back.
  await host.setForeground(false);
  await host.setForeground(true);
  await expect(wechatTip).toBeInViewport();
  await tips.last().click();
  await expect.poll(() => host.opened()).toMatchObject([{ jumpKey: "USER_CLIENT_OPEN_MINI_APP" }]);
  await host.choose("Bind WeChat");
  // After the binding the app has to come to the foreground again before the tip is expected to be
  // gone.
  await host.setForeground(false);
  await host.setForeground(true);
  await expect(tips).toHaveCount(1);
  await tips.click();
  await host.choose("Switch on");
  await expect(tips).toHaveCount(0);
});

test.describe("without a connection", () => {
  test.use({ phone: { network: "absent" } });

  test("the page says what the host knows, and further jobs can be had later", async ({ host }) => {
    // `contactWay: 5` comes with the parameters, which is why the phone contact can be shown
    // although no request gets through.
    const page = await host.open("partJob/apply_result", application(5102, 1001, { contactWay: 5 }));
    await expect(page).toContainText("电话联系");
    const retry = page.getByText("加载失败,点击重试");
    await expect(retry).toBeVisible();
    // A list that failed to load must not claim to have reached its end.
    await expect(page).not.toContainText("没有更多数据了");
    await host.setNetwork("normal");
    await retry.click();
    await expect(page.getByText("立即报名").first()).toBeVisible();
    // This way of contact wasn't among the parameters, so it shows that the retry also fetched the
    // application's details.
    await expect(page).toContainText("微信联系");
    // A renewed load that fails must not take away the jobs already shown.
    await host.setNetwork("absent");
    await host.post("realNameAuthSuccess");
    await expect(page.getByText("立即报名").first()).toBeVisible();
  });
});

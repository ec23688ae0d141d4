/*
 * Plays through account removal and identity certification in the running pages, with the host
 * fixture opening pages, answering requests and recording the calls made to the app. The tests
 * check what the user reads as well as what is sent, and how often. Several hold an answer back to
 * see what happens when the user leaves in the meantime.
 */
import { expect, test } from "./stand_in_host";

const certifyPath = "/accountCenter/authenticate/certify";
const checkPath = "/accountCenter/logout/check/account";
const logoffPath = "/accountCenter/logout/app/logout";

// Each step is first tried without what it needs, to see the toast that stops it: the ticked
// notice, the reason, then the right code. Double clicks stand for impatient users and must not
// repeat a step.
test("the account goes only after notice, reason and code, and nothing is sent twice", async ({ host }) => {
  const remind = await host.open("mine/logoff_remind", { LOG_OFF: "13800138000" });
  await expect(remind).toContainText("工资、红包和金币已全部结清");
  await remind.getByText("已知风险，申请注销").click();
  await host.toast("请先勾选账号注销须知");
  await remind.getByRole("checkbox").click();
  await remind.getByText("已知风险，申请注销").dblclick();
  await remind.getByText("确认注销").click();
  await host.toast("需要选择原因后提交");
  await remind.getByPlaceholder("请输入原因").fill("毕业了");
  await remind.getByText("确认注销").click();

  const verify = host.topPage;
  const confirm = verify.getByRole("button", { name: "确定注销" });
  await verify.getByText("获取验证码").dblclick();
  // Accepts 40 to 59 seconds, so that a slow run doesn't miss the start of the countdown.
  await expect(verify.getByText(/重新发送[45]\ds/)).toBeVisible();
  expect(host.requests("/accountCenter/logout/send/verifyCode")).toHaveLength(1);
  // Five digits are one too few, and the button stays disabled until the sixth.
  await verify.getByLabel("验证码").fill("65432");
  await expect(confirm).toBeDisabled();
  await verify.getByLabel("验证码").fill("654321");
  await confirm.click();
  await host.toast("验证码错误，请重新输入");
  // A refused code must not log the user out.
  expect(await host.calls("MRVLoginOutNotfication")).toEqual([]);
  await verify.getByLabel("验证码").fill("123456");
  await confirm.dblclick();

  await expect(host.topPage).toContainText("您已注销成功");
  // One request with the wrong code and one with the right code, although the latter was sent by a
  // double click.
  expect(host.requests(logoffPath)).toHaveLength(2);
  expect(host.requests(logoffPath).at(-1)).toMatchObject({ mobile: "13800138000", reason: "毕业了" });
  await expect.poll(() => host.calls("MRVLoginOutNotfication")).toHaveLength(1);
  await host.topPage.getByText("我知道了").dblclick();
  await expect.poll(() => host.calls("navigation.popRoot")).toHaveLength(1);
});

test("an account that may not go is told why", async ({ host }) => {
  await host.respond(checkPath, null, { code: 4001, msg: "你还有未完成的报名" });
  const remind = await host.open("mine/logoff_remind", { LOG_OFF: "13800138000" });
  await remind.getByRole("checkbox").click();
  await remind.getByText("已知风险，申请注销").click();
  await expect(host.topPage).toContainText("抱歉，无法注销");
  await expect(host.topPage).toContainText("你还有未完成的报名");
  await host.topPage.getByText("我知道了").click();
  await expect.poll(() => host.calls("navigation.popPage")).toHaveLength(1);
});

test("whoever has left before the check ends hears nothing more of it", async ({ host }) => {
  await host.respond(checkPath, null, { code: 4001, success: false, msg: "busy" });
  // Keeps the check unanswered until answer() is called, which leaves time to go back twice.
  const answer = await host.hold("**/logout/check/account");
  const remind = await host.open("mine/logoff_remind", { LOG_OFF: "13800138000" });
  await remind.getByRole("checkbox").click();
  // The wait is set up before the tap that causes the request, so the answer can't be missed.
  const checked = host.answered(checkPath);
  await remind.getByText("已知风险，申请注销").click();
  await expect.poll(() => host.requests(checkPath)).toHaveLength(1);
  await host.back(); // from the loading box
  await host.back();
  await expect(host.module.locator(".page-container")).toHaveCount(0);
  answer();
  // Only after the answer has arrived does an empty list of pushes prove anything.
  await checked;
  expect(await host.calls("push")).toEqual([]);
});

test("a certified user's page closes, and everybody hears of it", async ({ host }) => {
  const page = await host.open("user/certification", { isModifyBaseInfo: "true" });
  const submit = page.getByText("提交认证");
  await expect(page).toContainText("您的实名信息将同步至简历");
  await submit.click();
  await host.toast("请输入真实姓名");
  await page.getByLabel("真实姓名").fill("林小夏");
  // These 14 characters are refused by the server's answer; the full 18 further down are accepted.
  await page.getByLabel("身份证号").fill("33010620040308");
  await submit.click();
  await host.toast("姓名与身份证号不匹配，请核对后重试");
  await page.getByLabel("身份证号").fill("33010620040308002X");
  await submit.click();
  await host.toast("已完成实名认证");
  await expect(host.module.getByText("提交认证")).toHaveCount(0);
  // Success is announced to the app in two separate notices, once each.
  await expect.poll(() => host.calls("realNameAuthSuccess")).toHaveLength(1);
  await expect.poll(() => host.calls("userResumeInfoDidChange")).toHaveLength(1);
});

test("who leaves while he is being certified hears of a refusal; the next user finds no name", async ({ host }) => {
  const page = await host.open("user/certification");
  await page.getByLabel("真实姓名").fill("林小夏");
  await page.getByLabel("身份证号").fill("33010620040308");
  const answer = await host.hold(`**${certifyPath}`);
  await page.getByText("提交认证").click();
  // The request must be on its way before the user leaves, or there would be no refusal to hear
  // of.
  await expect.poll(() => host.requests(certifyPath)).toHaveLength(1);
  await host.back(); // from the loading box
  // With another page in front, the toast shows that the refusal reaches the user wherever he is.
  await host.open("mine/page");
  answer();
  await host.toast("姓名与身份证号不匹配，请核对后重试");

  await host.back();
  // The certification page is in view again and keeps its place; logging out has to empty its
  // fields.
  await host.setLoggedIn(false);
  await expect(page.getByLabel("真实姓名")).toHaveValue("");
  await expect(page.getByLabel("身份证号")).toHaveValue("");
});

test("name and number go to the wallet only over an encrypted connection", async ({ host }) => {
  await host.respond(certifyPath, null, { success: false, code: 7004, msg: "" });
  const page = await host.open("user/certification");
  // The space in the name shows the encoding: it must arrive as %20 in the address.
  await page.getByLabel("真实姓名").fill("林 夏");
  await page.getByLabel("身份证号").fill("33010620040308002X");
  await host.answer("minePage.velqBaseUrl", "http://wallet.test");
  await page.getByText("提交认证").click();
  await host.toast("服务器错误，请稍后重试");
  // With a plain http address the user gets an error and no page is opened, so name and number
  // stay here.
  expect(await host.calls("push")).toEqual([]);

  // The address ends in a slash this time, and the expected result still has a single one before
  // "app".
  await host.answer("minePage.velqBaseUrl", "https://wallet.test/");
  await page.getByText("提交认证").click();
  await expect
    .poll(async () => JSON.stringify(await host.calls("push")))
    .toContain(
      "https://wallet.test/app/idCardChange?identityCardNO=33010620040308002X&name=%E6%9E%97%20%E5%A4%8F&needBack=true",
    );
});

/*
 * Checks what a user meets after an application that failed or still lacks a step: the reason
 * shown, the page led to, and what happens when the server refuses or answers late. Each test
 * opens a page through the host driver, taps on it, and then reads back which calls reached the
 * host or which requests reached the server. The id given to `application` picks the case, so the
 * expected texts hang on what is answered for that id.
 */
import { expect, test } from "./stand_in_host";

const detail = "/jobApplyCenter/applyUserApp/apply/job/detail";

/**
 * The ids travel as strings inside a JSON text, while `partJobId` and `userAge` stand beside it as
 * numbers.
 */
const application = (applyId: number) => ({
  paramJson: JSON.stringify({ mainPartJobApplyId: String(applyId), mainPartJobId: "1001", virtualJobId: "9001" }),
  partJobId: 1001,
  userAge: 20,
});

test("a refused application says why, and recommends jobs that fit the user", async ({ host }) => {
  const page = await host.open("apply/applyFailure", { failureMsg: "<b>已招满</b>", partJobId: 1001, sexType: "1" });
  // The tags must show up as characters. Were the message inserted as markup, the text content
  // would lack them and this would fail.
  await expect(page).toContainText("失败原因：<b>已招满</b>");
  await expect(page.getByText("立即报名").first()).toBeVisible();
  // `param` is itself JSON text around an array. Without a request the fallback `[]` makes the
  // destructuring throw, so the test can't pass unnoticed.
  const [{ bizParam }] = JSON.parse(host.requests("/plate/general/module/list").at(-1)?.param ?? "[]");
  expect(bizParam).toMatchObject({ pageNum: 1, partJobId: 1001, userGender: "1" });
  expect(bizParam).not.toHaveProperty("userAge");
});

test("the offer of notices by WeChat goes once the user has them, or wants none", async ({ host }) => {
  await host.respond("/mrvWeChat/wechatNotice/queryBindInfo", null, { success: false });
  await host.answer("appUtil.isWechatInstalled", false);
  const other = await host.open("apply/applyFailure", { jobLineType: 1 });
  await other.getByText("立即开启").click();
  await host.toast("请安装微信");
  await other.getByRole("button", { name: "关闭" }).click();
  // Hiding and showing the page must not bring back an offer that was closed.
  await host.hide();
  await host.show();
  await expect(other.getByText("开启微信提醒")).toHaveCount(0);

  await host.page.unrouteAll();
  await host.answer("appUtil.isWechatInstalled", true);
  const page = await host.open("apply/applyFailure", { jobLineType: 2 });
  await page.getByText("立即开启").click();
  await host.choose("Bind WeChat");
  await expect(page.getByText("开启微信提醒")).toHaveCount(0);
});

test("a missing certification leads to it, and a passed one to the success page", async ({ host }) => {
  const page = await host.open("apply/cert/applyFailure", application(5112));
  await expect(page).toContainText("该职位需要健康证");
  // The second tap must not open the page twice: the list matched below has to have exactly one
  // entry.
  await page.getByText("去认证").dblclick();
  await host.choose("Close");
  const job = { mainPartJobId: "1001", mainPartJobApplyId: "5112", virtualJobId: "9001" };
  await expect
    .poll(() => host.opened())
    .toMatchObject([{ jumpKey: "PRO_CERT_PAGE", certificationStatus: 1, certificationType: 2, ...job }]);
  await host.open("apply/cert/applyFailure", application(5111));
  await expect(host.topPage).toContainText("立即联系商家");
  // Two steps back empty the module after two opened pages, so the success page took the place of
  // its failure page instead of lying on top of it.
  await host.back();
  await host.back();
  await expect(host.module.locator(".page-container")).toHaveCount(0);
});

test("an answer that comes late takes nobody away from what is open by then", async ({ host }) => {
  const answer = await host.hold(`**${detail}`);
  const page = await host.open("apply/cert/applyFailure", application(5111));
  await expect(page.getByText("立即报名").first()).toBeVisible();
  const other = await host.open("apply/applyFailure", { failureMsg: "已招满" });
  // The wait is set up before the answer is let go, or the answer could pass before anybody
  // listens.
  const answered = host.answered(detail);
  answer();
  await answered;
  expect(await host.calls("push")).toEqual([]);
  await expect(other).toContainText("已招满");
  await host.page.unrouteAll();
  await host.back();
  await expect(host.topPage).toContainText("立即联系商家");
});

test("an interview is done online, and then waited for", async ({ host }) => {
  const page = await host.open("apply/interview/applyFailure", application(5123));
  await expect(page).toContainText("等待商家通知面试结果");
  const other = await host.open("apply/interview/applyFailure", application(5122));
  await other.getByText("立即线上面试").click();
  await expect
    .poll(() => host.opened())
    .toMatchObject([{ jumpKey: "ONLINE_INTERVIEW_PAGE", mainPartJobApplyId: "5122" }]);
  await host.choose("Close");
  await host.open("apply/interview/applyFailure", application(5121));
  await expect(host.topPage).toContainText("已报名成功，并通过线上面试");
});

test("an interview that can't be looked up isn't called done", async ({ host }) => {
  await host.respond(detail, null, { success: false });
  const page = await host.open("apply/interview/applyFailure", application(5122));
  await expect(page).toContainText("还没查到面试状态");
  await host.page.unrouteAll();
  await host.post("userResumeInfoDidChange");
  await expect(page).toContainText("您未完成线上面试");
});

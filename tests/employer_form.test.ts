/*
 * Tests the form that an employer asks an applicant to fill in: sending it, leaving it unsaved and
 * leaving it while it loads. The application's id selects which form the server gives, and the
 * save endpoint's records and the host's calls show what went out. A form that is finished or left
 * must take its page container with it.
 */
import { expect, test } from "./stand_in_host";

/**
 * `as const` keeps this a pair, so that it can be spread into the two parameters of `open`.
 */
const form = (applyId: number) => ["partJob/assistant_dialog", { applyId, isManualOperation: true }] as const;
const query = "/jobApplyCenter/applyUserApp/v2/apply/resume/assistant/query";
const save = "/jobApplyCenter/applyUserApp/v2/apply/resume/saveAssistant";

test("the employer's form is filled in, sent once and closes with its page", async ({ host }) => {
  const page = await host.open(...form(5201));
  await page.getByText("只有一天").click();
  await page.getByText("收银").click();
  await page.getByText("理货").click();
  // Ten characters are typed and eight are sent, as the request below shows.
  await page.getByLabel("你的姓名").fill("林小夏同学二三四五六");
  await page.getByText("女", { exact: true }).click();
  await page.getByText("请选择出生日期").click();
  await page.getByText("确定", { exact: true }).click();
  await expect(page).toContainText("1990-1-1");
  // The first try fails and must leave the entries in place, since the second sends them without
  // typing anything again.
  await host.setNetwork("absent");
  await page.getByText("完成并提交").click();
  await host.toast("服务器错误，请稍后重试");
  await host.setNetwork("normal");
  await page.getByText("完成并提交").click();
  await expect(host.module.locator(".page-container")).toHaveCount(0);
  // Compared as a whole list, so one save was recorded. Chosen answers are joined with a comma
  // after each: one gives "111,", two give "120,121,". The education was not entered here but is
  // sent along.
  expect(host.requests(save)).toMatchObject([
    {
      partJobProblemList: '[{"id":"11","answerId":"111,"},{"id":"12","answerId":"120,121,"}]',
      name: "林小夏同学二三四",
      userSex: "2",
      birthday: "1990-1-1",
      educationType: "4",
    },
  ]);
  await expect.poll(() => host.calls("im_helper_form_commit_success_notification")).toHaveLength(1);
});

test("a form that only has to be looked over can be left although it can't be saved", async ({ host }) => {
  const page = await host.open(...form(5202));
  await expect(page).toContainText("以下简历是否有更新？");
  await host.setNetwork("failing");
  await page.getByLabel("关闭").click();
  await expect(host.module.locator(".page-container")).toHaveCount(0);

  await host.setNetwork("normal");
  // The save stays unanswered. Back removes the loading box, and the second tap on 关闭 must leave
  // without waiting for the first save.
  await host.page.route(`**/api/*${save}`, () => {});
  const silent = await host.open(...form(5202));
  await silent.getByLabel("关闭").click();
  await host.back(); // takes the loading box away, while the save goes on
  await silent.getByLabel("关闭").click();
  await expect(host.module.locator(".page-container")).toHaveCount(0);
  expect(await host.calls("im_helper_form_commit_success_notification")).toHaveLength(0);

  await host.open(...form(1));
  await expect(host.module.locator(".page-container")).toHaveCount(0);
  // The whole list again: the failed save above must not have raised a toast of its own.
  await expect.poll(() => host.calls("nativeToast")).toEqual(["暂无需要您填写的信息"]);
});

test("whoever leaves the form while it loads has the chat back at once, and hears no more of it", async ({ host }) => {
  await host.respond(query, null, { success: false, msg: "报名已取消" });
  const release = await host.hold(`**/api/*${query}`);
  await host.open(...form(5201));
  // The query must be under way before the user leaves, so that its refusal arrives when the form
  // is gone.
  await expect.poll(() => host.requests(query)).toHaveLength(1);
  await host.back();
  await expect(host.module.locator(".page-container")).toHaveCount(0);
  // Created before the release, so that the answer can't slip by. The refusal's message must then
  // reach nobody.
  const answered = host.answered(query);
  release();
  await answered;
  expect(await host.calls("nativeToast")).toEqual([]);
});

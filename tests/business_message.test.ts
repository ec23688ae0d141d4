/*
 * Checks the page on which an applicant leaves a message for the merchant. The tests follow the
 * text from the field through the counter and the button to the request, and look at which
 * attempts reach the server, in what form, and when the page closes.
 */
import { expect, test } from "./stand_in_host";

const path = "/jobApplyCenter/applyUserApp/addUserRemark";

test("a message goes to the merchant once, and its page closes", async ({ host }) => {
  const page = await host.open("part_job/business_message", { message: "周末有空", jobApplyIds: "5001,5002" });
  const field = page.getByRole("textbox");
  const submit = page.getByRole("button", { name: "提交" });
  await expect(field).toBeFocused();
  await expect(page).toContainText("4/140");
  // The text it was opened with is unchanged, so there is nothing to submit yet.
  await expect(submit).toBeDisabled();

  await field.fill("   ");
  await submit.click();
  await host.toast("留言不能为空");
  await expect(page).toContainText("0/140");
  await expect(submit).toBeDisabled();

  // The emoji is joined from several code points but counts as one character, which makes 2 with
  // 好.
  await field.fill("🙋‍♀️好");
  await expect(page).toContainText("2/140");

  await host.setNetwork("absent");
  await field.fill("  有健康证 可日结 ");
  await submit.click();
  await host.toast("服务器错误，请稍后重试");
  await expect(field).toHaveValue("  有健康证 可日结 ");

  await host.setNetwork("normal");
  await submit.dblclick();
  await host.toast("提交留言成功");
  await expect(page).toHaveCount(0);
  // The first request was lost without a connection. The double tap adds just one more, equal to
  // it and trimmed at both ends, while the field kept its spaces.
  const [lost, ...sent] = host.requests(path);
  expect(sent).toMatchObject([{ partJobApplyIds: "5001,5002", userRemark: "有健康证 可日结" }]);
  expect(sent).toEqual([lost]);
  await expect.poll(() => host.calls("message_submit_success_notification")).toHaveLength(1);
  await expect.poll(() => host.calls("pop")).toHaveLength(1);
});

test("a message that is corrected while it is sent is sent once more", async ({ host }) => {
  const page = await host.open("part_job/business_message", { jobApplyIds: "5001" });
  const field = page.getByRole("textbox");
  const submit = page.getByRole("button", { name: "提交" });
  await field.fill("周末有空");
  const answer = await host.hold(`**/api/*${path}`);
  await submit.click();
  await host.back(); // out of the loading box
  await expect(field).toBeDisabled();
  answer();
  await expect(field).toBeEnabled();
  // The message just sent can't go again until it is changed.
  await expect(submit).toBeDisabled();
  await field.fill("周末和晚上有空");
  await submit.click();
  await expect(page).toHaveCount(0);
  expect(host.requests(path)).toMatchObject([{ userRemark: "周末有空" }, { userRemark: "周末和晚上有空" }]);
});

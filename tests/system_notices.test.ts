import { expect, test } from "./stand_in_host";

const readPath = "/nerith/public/message/read";

test("a tap opens a notice and marks it read; all can be marked at once", async ({ host }) => {
  const page = await host.open("message/system_notice_list");
  const dots = page.getByRole("img", { name: "未读" });
  await expect(dots).toHaveCount(3);
  await page.getByText("报名成功提醒").first().click();
  await expect
    .poll(() => host.calls("push"))
    .toMatchObject([{ arguments: { jumpKey: "USER_JOB_APPLY_RECORD_LIST", param: "[]" } }]);
  await host.back();
  await expect(dots).toHaveCount(2);
  await page.getByText("全部已读").click();
  await expect(dots).toHaveCount(0);
  await expect
    .poll(() => host.requests(readPath))
    .toMatchObject([
      { id: "notice-1", isAllRead: "false" },
      { id: "", isAllRead: "true" },
    ]);
  await page.getByText("防骗提醒").last().click();
  expect(host.requests(readPath)).toHaveLength(2);
});

test("a failed change tells the user, but not over what a notice has opened", async ({ host }) => {
  await host.respond("/nerith/public/message/list", [{ title: "系统升级", messageId: "9", readed: false }, 7]);
  await host.respond(readPath, null, { success: false, msg: "请稍后再试" });
  const page = await host.open("message/system_notice_list");
  await expect(page).toContainText("仅展示近20条通知记录");
  await page.getByText("全部已读").click();
  await host.toast("请稍后再试");
  const answer = await host.hold(`**${readPath}`);
  await page.getByText("系统升级").click();
  await expect.poll(() => host.opened()).toHaveLength(1);
  const answered = host.answered(readPath);
  answer();
  await answered;
  expect(await host.newToasts()).toEqual([]);
  await expect(page.getByText("系统升级").locator("..").getByRole("img")).toHaveCount(0);
});

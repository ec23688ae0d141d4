/*
 * Runs openWechatNotification against faked server and host answers and compares two results: the
 * path handed to the page router and the toast shown. The cases cover success, WeChat not
 * installed, an empty code URL and a failing request.
 */
import { expect, test, vi } from "vitest";
import { MrvPageRouter } from "#bridge/mrv_page_router";
import { fakeServer } from "#http/fake_server";
import { UKToast } from "#kit/toast";
import { setErrorReporter } from "#platform/errors";
import { PageContext } from "#platform/page_context";
import { openWechatNotification } from "./wechat_notices";

const code = { success: true, data: { qrCodeUrl: "https://wx.test/a?b=1&c=2" } };
const failure = "微信通知开启失败，请稍后重试";

test.each([
  { isInstalled: true, answer: code, opened: "sundry/QRCode/index?qrUrl=https://wx.test/a?b=1&c=2", toast: undefined },
  { isInstalled: false, answer: code, opened: undefined, toast: "请安装微信" },
  { isInstalled: true, answer: { success: true, data: { qrCodeUrl: "" } }, opened: undefined, toast: failure },
  { isInstalled: true, answer: new Error("offline"), opened: undefined, toast: failure },
])("binding WeChat: $opened, $toast", async ({ isInstalled, answer, opened, toast }) => {
  setErrorReporter(() => {});
  // Clearing both spies matters because lastCall is read below: a call left from an earlier case
  // would count as this one's, while no call at all gives undefined.
  const show = vi.spyOn(UKToast, "show").mockClear();
  const open = vi.spyOn(MrvPageRouter, "open").mockClear();
  fakeServer(
    () => answer,
    () => ({ code: 0, msg: "", data: isInstalled }),
  );
  const page = new PageContext("1", "", null);
  await openWechatNotification(page);
  expect((open.mock.lastCall?.[2] as { path: string } | undefined)?.path).toBe(opened);
  expect(show.mock.lastCall?.[0]).toBe(toast);
});

import { expect, test, vi } from "vitest";
import { fakeServer } from "#http/fake_server";
import { UKToast } from "#kit/toast";
import { setErrorReporter } from "#platform/errors";
import { PageContext } from "#platform/page_context";
import { remindOfSale } from "./sale_reminder";

const texts = { done: "设置提醒成功", noCalendar: "请打开日历权限", failed: "设置提醒失败" };

test.each([
  { calendar: 0, answer: { success: true }, toast: texts.done, isSet: true, sent: 1 },
  { calendar: 0, answer: { success: false, msg: "活动已结束" }, toast: "活动已结束", isSet: false, sent: 1 },
  { calendar: 0, answer: new Error("offline"), toast: "服务器错误，请稍后重试", isSet: false, sent: 1 },
  { calendar: 1, answer: { success: true }, toast: texts.noCalendar, isSet: false, sent: 0 },
  { calendar: "?", answer: { success: true }, toast: texts.failed, isSet: false, sent: 0 },
])("a reminder ends in「$toast」", async ({ calendar, answer, toast, isSet, sent }) => {
  setErrorReporter(() => {});
  const show = vi.spyOn(UKToast, "show");
  const { requests, host } = fakeServer(
    () => answer,
    () => ({ code: calendar, msg: "", data: null }),
  );
  const page = new PageContext("1", "", null);
  expect(await remindOfSale({ id: 5, title: "咖啡机", beginTime: 1000 }, "goods", texts, page)).toBe(isSet);
  expect(show.mock.lastCall?.[0]).toBe(toast);
  expect(requests.map(({ form }) => form)).toMatchObject(sent ? [{ id: "5" }] : []);
  expect(JSON.stringify(host?.argumentsOf("jobSquarePlugin"))).toContain("咖啡机-超低价限量秒杀即将开始！");
});

import { expect, test, vi } from "vitest";
import { fakeServer } from "#http/fake_server";
import { UKToast } from "#kit/toast";
import { setErrorReporter } from "#platform/errors";
import { PageContext } from "#platform/page_context";
import { remindOfSale } from "./sale_reminder";

const texts = { done: "设置提醒成功", noCalendar: "请打开日历权限", failed: "设置提醒失败" };

const done = { success: true };

test.each([
  { id: 1, calendar: 0, answer: done, toast: texts.done, isSet: true, sent: 1 },
  { id: 2, calendar: 0, answer: { success: false, msg: "活动已结束" }, toast: "活动已结束", isSet: false, sent: 1 },
  { id: 3, calendar: 0, answer: new Error("offline"), toast: "服务器错误，请稍后重试", isSet: false, sent: 1 },
  { id: 4, calendar: 1, answer: done, toast: texts.noCalendar, isSet: false, sent: 0 },
  { id: 5, calendar: "?", answer: done, toast: texts.failed, isSet: false, sent: 0 },
  { id: 3, calendar: 0, answer: done, toast: texts.done, isSet: true, sent: 1, isNoted: true },
])("reminder $id ends in「$toast」", async ({ id, calendar, answer, toast, isSet, sent, isNoted = false }) => {
  setErrorReporter(() => {});
  const show = vi.spyOn(UKToast, "show");
  const { requests, host } = fakeServer(
    () => answer,
    () => ({ code: calendar, msg: "", data: null }),
  );
  const onSet = vi.fn();
  const page = new PageContext("1", "", null);
  await remindOfSale({ id, title: "咖啡机", beginTime: 1000 }, "goods", texts, page, onSet);
  expect(onSet).toHaveBeenCalledTimes(isSet ? 1 : 0);
  expect(show.mock.lastCall?.[0]).toBe(toast);
  expect(requests.map(({ form }) => form)).toMatchObject(sent ? [{ id: String(id) }] : []);
  const entries = JSON.stringify(host?.argumentsOf("jobSquarePlugin"));
  expect(entries.includes("咖啡机-超低价限量秒杀即将开始！")).toBe(!isNoted); // whoever tries again has it already
});

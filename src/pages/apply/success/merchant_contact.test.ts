import { afterAll, afterEach, beforeAll, expect, test, vi } from "vitest";
import { fakeServer } from "#http/fake_server";
import { ApplyResultEntity } from "#jobs/application_records";
import { setErrorReporter } from "#platform/errors";
import { fakePage } from "#platform/fake_page";
import { MerchantContact } from "./merchant_contact";

const refundPath = "/jobApplyCenter/applyUserApp/v2/order/refund";
const resultPath = "/jobApplyCenter/applyUserApp/v2/feeApply/result";

beforeAll(() => {
  setErrorReporter(() => {});
  vi.useFakeTimers();
});
// What is unanswered is lost by then.
afterEach(async () => void (await vi.advanceTimersByTimeAsync(31_000)));
afterAll(() => void vi.useRealTimers());

test.each([
  [{ contactWay: 2, enterpriseWechat: "e", jobWeChatIcon: "j" }, "联系商家微信"],
  [{ contactWay: 2, enterpriseWechat: "", jobWeChatIcon: "j" }, "添加商家微信"],
  [{ contactWay: 2 }, "复制商家联系方式"],
  [{ contactWay: 4 }, "复制商家联系方式"],
  [{ contactWay: 7 }, "拨打商家电话"],
  [{ contactWay: 0 }, "立即沟通"],
  [{}, "立即沟通"],
])("an application with %j says %s", (application, text) => {
  expect(new MerchantContact(new ApplyResultEntity(application), fakePage()).getContactText()).toBe(text);
});

let lastId = 0;

/** Contacts the employer of an application whose fee comes back; the results answer the questions for it in turn. */
function contactEmployer(results: (object | Error)[], application: object = { contactWay: 2 }) {
  vi.advanceTimersByTime(10_000); // no tap of the test before counts any more
  const { requests } = fakeServer(({ path }) => (path === resultPath ? (results.shift() ?? {}) : { success: true }));
  const given = { mainPartJobApplyId: `${++lastId}`, autoRefund: 1, ...application };
  const contact = new MerchantContact(new ApplyResultEntity(given), fakePage());
  void contact.copyContactNo();
  return { contact, asked: (path: string) => requests.filter((request) => request.path === path).length };
}

const status = (payStatusV1: number) => ({ success: true, data: { payStatusV1 } });

test("the refund is asked for once, and followed until it is there", async () => {
  const { contact, asked } = contactEmployer([status(30), new Error(), status(50)]);
  void contact.copyContactNo();
  await vi.advanceTimersByTimeAsync(5000);
  expect([asked(refundPath), asked(resultPath), contact.isRefundSuccess]).toEqual([1, 2, false]);
  await vi.advanceTimersByTimeAsync(60_000);
  void contact.copyContactNo();
  await vi.advanceTimersByTimeAsync(60_000);
  expect([asked(refundPath), asked(resultPath), contact.isRefundSuccess]).toEqual([1, 3, true]);
});

test("no second refund is asked for while the first is unanswered", async () => {
  vi.advanceTimersByTime(10_000);
  const { requests } = fakeServer(() => new Promise(() => {}));
  const contact = new MerchantContact(new ApplyResultEntity({ autoRefund: 1 }), fakePage());
  contact.requestAutoRefund();
  await vi.advanceTimersByTimeAsync(4000);
  contact.requestAutoRefund();
  await vi.advanceTimersByTimeAsync(0);
  expect(requests).toHaveLength(1);
});

test.each([
  [1, null],
  [null, 1],
])("the fee comes back when the host says %j and the server %j", (byHost, byServer) => {
  const application = new ApplyResultEntity({ autoRefund: byHost });
  const contact = new MerchantContact(application, fakePage());
  application.autoRefund = byServer;
  expect(contact.isAutoRefund).toBe(true);
});

test("three lost answers end the search for the refund", async () => {
  const { asked } = contactEmployer([new Error(), status(30), { success: false }, new Error()]);
  await vi.advanceTimersByTimeAsync(60_000);
  expect(asked(resultPath)).toBe(4);
});

test("a page that closes before the refund is answered asks for nothing more", async () => {
  const { contact, asked } = contactEmployer([]);
  contact.dispose();
  await vi.advanceTimersByTimeAsync(60_000);
  expect([asked(refundPath), asked(resultPath)]).toEqual([1, 0]);
});

test.each([{ contactWay: 0 }, { contactWay: 2, autoRefund: 2 }])("%j asks for no refund", async (application) => {
  const { asked } = contactEmployer([], application);
  await vi.advanceTimersByTimeAsync(5000);
  expect(asked(refundPath)).toBe(0);
});

/*
 * Tests the payment provider against a fake server and a fake host whose answers come when a test
 * says so. `newFee` sets up one order, opens pages on it and records what was sent to the host;
 * the tests then move the fake clock, send page events and compare `outcome`. Each fee has its own
 * `applyId`, because the tests share one loaded module and what it remembers of a payment must not
 * reach the next test.
 */
import { afterAll, beforeEach, expect, test, vi } from "vitest";
import { fakeServer } from "#http/fake_server";
import { setErrorReporter } from "#platform/errors";
import { PageContext } from "#platform/page_context";
import { ApplyPayPageProvider } from "./apply_pay_provider";

/**
 * These are the codes by which the host answers `apply_pay`, not statuses of the order.
 */
const paid = 0;
const refused = 1;
const waiting = { payStatusV1: 20, orderPayRemainTime: 900 };
/**
 * Compared by identity in `newFee`: while it stands as the order, the fake server answers with an
 * error.
 */
const lost = new Error();

beforeEach(() => {
  setErrorReporter(() => {});
  vi.useFakeTimers();
});
afterAll(() => void vi.useRealTimers());

/**
 * The async variant also lets pending promises run between the timers, which the provider's chains
 * of requests need.
 */
const pass = (seconds: number) => vi.advanceTimersByTimeAsync(seconds * 1000);

let lastId = 0;

/** A fee whose order the server describes by `order`, and of whose payments the host says by `answer` what came. */
function newFee(order: object = waiting) {
  // The counter also numbers the pages, so no two pages or fees in this file share an id.
  const applyId = ++lastId;
  const pages = new Map<string, () => void>();
  const answers: ((code: number) => void)[] = [];
  const { requests, host } = fakeServer(
    () => (fee.order === lost ? lost : { success: true, data: { applyId, partJobId: 8, ...fee.order } }),
    ({ method, argument }) => {
      if (method === "pop") pages.get((argument as { uniqueId: string }).uniqueId)?.();
      if (method !== "apply_pay") return { code: 0, msg: "", data: null };
      // The promise stays open until `answer` resolves it, which is how a late or silent host is
      // played.
      return new Promise((resolve) => answers.push((code) => resolve({ code, msg: "", data: null })));
    },
  );
  const sent = (method: string) => host?.argumentsOf(method).map((argument) => JSON.stringify(argument)) ?? [];
  const fee = {
    order,
    async open() {
      const page = new PageContext(`${++lastId}`, "", null);
      const provider = new ApplyPayPageProvider(page, JSON.stringify({ applyId }));
      provider.init();
      // When the provider asks the host to pop, the page ends and the provider is disposed of, as
      // on a real close. `pop` finds this callback by the page's `uniqueId`.
      pages.set(page.uniqueId, () => {
        page.end();
        provider.dispose();
      });
      await pass(0.1);
      return { page, provider };
    },
    // `payment` is the index of the attempt, 0 for the first. An index without an attempt does
    // nothing.
    async answer(code: number, payment = 0) {
      answers[payment]?.(code);
      await pass(0.1);
    },
    login: (isLogin: boolean) => host?.call("module_bridge_plugin", "MRVLoginNotfication", { isLogin }),
    get payments() {
      return answers.length;
    },
    get questions() {
      return requests.length;
    },
    /** The pages that were opened, and how many pages heard that the fee is paid, and that an attempt has ended. */
    get outcome() {
      const opened = sent("push").map((push) => /"jumpKey":"(\w+)/.exec(push)?.[1]);
      const told = (event: string) => sent("module_native_bus").filter((text) => text.includes(event)).length;
      return [...opened, told("apply_finish_event"), told("apply_pay_notification")];
    },
  };
  return fee;
}

// The page is hidden for 60 seconds and shown for 20 before the host speaks. Nothing may be told
// until then, and the success must still arrive when the page is already gone.
test.each([false, true])("a payment counts however late the host tells of it; page closed: %s", async (isClosed) => {
  const fee = newFee();
  const { page, provider } = await fee.open();
  await provider.goPay();
  page.tell("onPageHide");
  await pass(60);
  page.tell("onPageShow");
  await pass(20);
  if (isClosed) await page.pop();
  expect(fee.outcome).toEqual([0, 0]);
  await fee.answer(paid);
  expect(fee.outcome).toEqual(["USER_APPLY_SUCCESS", 1, 1]);
  expect(page.isAlive).toBe(false);
});

test("the server is asked only while the user sees the page, and what it says counts once", async () => {
  const fee = newFee();
  const { page, provider } = await fee.open();
  await provider.goPay();
  page.tell("onPageHide");
  page.tell("onBackground"); // he fetches a code from his messages, and is back at the cashier
  page.tell("onForeground");
  await pass(60);
  // The one question is the page's first load; 60 seconds of hiding add none, even though the app
  // itself came back to the foreground.
  expect(fee.questions).toBe(1);
  fee.order = { payStatusV1: 30 };
  page.tell("onPageShow");
  await pass(2);
  // Returning to the page doesn't ask at once: two seconds later the count is still 1.
  expect(fee.questions).toBe(1);
  await pass(2);
  await fee.answer(paid);
  expect(fee.outcome).toEqual(["USER_APPLY_SUCCESS", 1, 1]);
});

test.each([
  ["can't be reached", lost, 1, [0, 0]],
  ["knows that it is paid", { payStatusV1: 30 }, 1, ["USER_APPLY_SUCCESS", 1, 1]],
  ["has closed the order", { payStatusV1: 10 }, 1, ["APPLY_ORDER_PAGE", 0, 0]],
  ["still waits for it", waiting, 2, [0, 0]],
])(
  "a second tap, for a fee of which the host says nothing, when the server %s",
  async (_, order, payments, outcome) => {
    const fee = newFee();
    const { page, provider } = await fee.open();
    await provider.goPay();
    await provider.goPay();
    page.tell("onBackground");
    page.tell("onForeground");
    await provider.goPay(); // the host still has time to answer
    // Four seconds after the return the host's time is up, so the next tap turns to the server.
    // Only an order that still waits leads to a second payment.
    await pass(4);
    expect(fee.payments).toBe(1);
    fee.order = order;
    const tap = provider.goPay().catch(() => {}); // ends as dropped when the page closes
    // The clock moves before the tap is awaited, since a tap that waits for a timer would
    // otherwise hang the test.
    await pass(2);
    await tap;
    expect([fee.payments, fee.outcome]).toEqual([payments, outcome]);
  },
);

test("a page that is opened anew goes on with the payment", async () => {
  const fee = newFee();
  const first = await fee.open();
  await first.provider.goPay();
  await first.page.pop();
  const { page, provider } = await fee.open();
  await provider.goPay();
  // The second page finds the attempt of the first one and doesn't start another.
  expect([fee.payments, provider.isPaymentOpen]).toEqual([1, true]);
  await fee.answer(paid);
  expect([fee.outcome, page.isAlive]).toEqual([["USER_APPLY_SUCCESS", 1, 1], false]);
});

test("an attempt that fails closes the page, unless another one has begun", async () => {
  const fee = newFee();
  const { page, provider } = await fee.open();
  await provider.goPay();
  page.tell("onPageHide");
  page.tell("onPageShow");
  await pass(4);
  await provider.goPay();
  await fee.answer(refused, 0);
  // The first refusal arrives after the second attempt began, so the page stays. Both refusals are
  // still told as ended attempts, hence the 2 below.
  expect([fee.payments, page.isAlive]).toEqual([2, true]);
  await fee.answer(refused, 1);
  expect([fee.outcome, page.isAlive]).toEqual([[0, 2], false]);
});

test.each([
  ["to the order", false, ["APPLY_ORDER_PAGE", 0, 0]],
  ["nowhere before the host has said what came of a payment", true, ["USER_APPLY_SUCCESS", 1, 1]],
])("time that runs out takes the user, once he is back, %s", async (_, pays, outcome) => {
  const fee = newFee({ payStatusV1: 20, orderPayRemainTime: 10 });
  const { page, provider } = await fee.open();
  if (pays) await provider.goPay();
  page.tell("onPageHide");
  await pass(20);
  // The 10 seconds ran out while the page was hidden, and nothing opens behind the user's back.
  expect(fee.outcome).toEqual([0, 0]);
  page.tell("onPageShow");
  await pass(1);
  // In the row without a payment there is no attempt to answer, so this only lets time pass.
  await fee.answer(paid);
  expect(fee.outcome).toEqual(outcome);
});

test("a payment of the last user opens nothing for the next one", async () => {
  const fee = newFee();
  const { provider } = await fee.open();
  await provider.goPay();
  // The answer belongs to the login before this one, so it must not open a success page
  // afterwards.
  await fee.login(false);
  await fee.login(true);
  await fee.answer(paid);
  expect(fee.outcome).toEqual([0, 0]);
});

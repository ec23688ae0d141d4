/*
 * Runs whole stories of paying, written as words such as "open pay back paid", against a simulated
 * phone. `newPhone` holds what outlives a restart of the module (the host's storage, the state of
 * the world, the counts) apart from what doesn't, and `steps` maps each word to an action. `run`
 * plays the words in turn with half a second after each, and `outcome` is compared as a whole, so
 * an unexpected payment, message or open page also fails a row.
 */
import { afterAll, beforeAll, expect, test, vi } from "vitest";
import { reportError } from "#platform/errors";
import type { PageContext } from "#platform/page_context";
import type { ApplyPayPageProvider } from "./apply_pay_provider";

beforeAll(() => void vi.useFakeTimers());
afterAll(() => void vi.useRealTimers());

const pass = (seconds: number) => vi.advanceTimersByTimeAsync(seconds * 1000);

const applyId = 5101;
const payWay = 2;

/** A fee's pages in a phone of which every part can be late, silent, or started anew. */
async function newPhone() {
  // It lies outside `start`, so what the module stored with the host is still there after a
  // restart.
  const storage = new Map<string, string>();
  // The payments that the host hasn't answered yet, oldest first.
  const cashiers: ((code: unknown) => void)[] = [];
  const sent = { payments: 0, cancellations: 0, finishes: 0, ends: 0 };
  const opened: string[] = [];
  // A stack: the last page is the one that the user sees.
  let openPages: { page: PageContext; provider: ApplyPayPageProvider; root: HTMLElement }[] = [];
  /** How things stand for the server, who is logged in, and whether the host tells that and what it keeps. */
  const world = {
    order: { payStatusV1: 20 } as object | Error,
    secondsLeft: 900,
    user: "1",
    delay: 0,
    isSilent: false,
  };
  // Makes a step that changes the world without telling the module, which has to find out by
  // asking.
  const now = (change: Partial<typeof world>) => () => void Object.assign(world, change);
  let lastId = 0;
  let call: (method: string, argument: object) => Promise<unknown> = async () => {};

  const answerHost = ({ method, argument }: { method: string; argument: unknown }): unknown => {
    const given = argument as { method?: string; params?: Record<string, string>; uniqueId?: string };
    const text = JSON.stringify(argument);
    const answer = (data: unknown) => ({ code: 0, msg: "", data });
    if (method === "pop") return close(given.uniqueId);
    // "USER_APPLY_SUCCESS" is noted as "SUCCESS" and "APPLY_ORDER_PAGE" as "ORDER_PAGE"; a push
    // that doesn't match is noted in full, so that it shows up in the comparison.
    if (method === "push") opened.push(/"jumpKey":"(?:USER_)?APPLY_(\w+)/.exec(text)?.[1] ?? text);
    if (text?.includes("apply_finish_event")) sent.finishes++;
    if (text?.includes("apply_pay_notification")) sent.ends++;
    // This stands before the storage is read or written, so a silent host keeps nothing new
    // either. The promise never settles, as opposed to failing.
    if (world.isSilent && (method === "userInfo" || method === "storage")) return new Promise(() => {});
    if (method === "userInfo") return answer(world.user);
    if (given?.method === "setValue")
      for (const [key, value] of Object.entries(given.params ?? {})) storage.set(key, value);
    // A key that was never stored is answered with an empty string, not with null.
    if (given?.method === "getValue") return answer(storage.get(given.params?.key ?? "") ?? "");
    if (method !== "apply_pay") return answer(null);
    // Checks each payment's arguments, including the way that is chosen when the user hasn't
    // touched it.
    expect(argument).toEqual({ applyId, payWay });
    sent.payments++;
    return new Promise((resolve) => cashiers.push((code) => resolve({ code, msg: "", data: null })));
  };

  const close = (uniqueId: string | undefined) => {
    const closed = openPages.find(({ page }) => page.uniqueId === uniqueId);
    // The page leaves the stack before the next line but two looks at the top, so the page below
    // it is the one told that it shows.
    openPages = openPages.filter((open) => open !== closed);
    closed?.page.end();
    closed?.provider.dispose();
    openPages.at(-1)?.page.tell("onPageShow");
    return true;
  };

  const steps = {
    async start() {
      // The imports below then load fresh modules, which have forgotten all they held in memory.
      // This is why the file imports only types from the provider at the top.
      vi.resetModules();
      openPages = [];
      // A restarted module can't receive the answers to earlier payments, so those are dropped.
      cashiers.length = 0;
      const { setErrorReporter } = await import("#platform/errors");
      setErrorReporter(() => {});
      const { fakeServer } = await import("#http/fake_server");
      const { host } = fakeServer(async ({ path }) => {
        // The order is read after the delay, so a slow server tells how things stand when it
        // answers, not when it was asked.
        if (world.delay) await new Promise((resolve) => setTimeout(resolve, world.delay));
        if (world.order instanceof Error) return world.order;
        if (!path.endsWith("cancelApply"))
          return {
            success: true,
            data: { applyId, partJobId: 8, orderPayRemainTime: world.secondsLeft, ...world.order },
          };
        // After a cancellation the server describes the order as closed, as later lookups will
        // see.
        sent.cancellations++;
        world.order = { payStatusV1: 10 };
        return { success: true };
      }, answerHost);
      call = async (method, argument) => host?.call("module_bridge_plugin", method, argument);
      await import("./apply_pay_provider");
    },
    async open() {
      const { ApplyPayPageProvider } = await import("./apply_pay_provider");
      const { PageContext } = await import("#platform/page_context");
      const { OverlayView } = await import("#platform/overlay");
      const { drawInPage } = await import("#platform/fake_page");
      // The page that was on top is covered, so it hears that before the new one exists.
      openPages.at(-1)?.page.tell("onPageHide");
      const page = new PageContext(`${++lastId}`, "", null);
      const provider = new ApplyPayPageProvider(page, JSON.stringify({ applyId }));
      // The overlay is drawn for real, so that `unpaid` can find the dialog's button. The page
      // joins the stack before `init`, so it can already be closed by the host at that point.
      openPages.push({ page, provider, root: drawInPage(<OverlayView overlay={page.overlay} />, page) });
      provider.init();
    },
    // Not awaited: the payment may wait for a later step such as `paid`, and `run` would never get
    // there.
    pay: () => void openPages.at(-1)?.provider.goPay().catch(reportError),
    cancel: () => void openPages.at(-1)?.provider.cancelOrder(),
    back: () => void openPages.at(-1)?.page.pop(),
    leave: () => openPages.at(-1)?.page.tell("onPageHide"),
    return: () => openPages.at(-1)?.page.tell("onPageShow"),
    // Answers the oldest open payment. In "open pay pay wait unpaid paid refused" the first
    // payment is therefore paid and the second refused.
    paid: () => cashiers.shift()?.(0),
    refused: () => cashiers.shift()?.(1),
    broken: () => cashiers.shift()?.("an answer without sense"),
    wait: () => pass(10),
    /** Answers the question whether an earlier payment was made. */
    unpaid: () => {
      const buttons = [...(openPages.at(-1)?.root.querySelectorAll("button") ?? [])];
      // When the question isn't on the screen, nothing is clicked, and the row's outcome shows
      // that.
      buttons.find(({ textContent }) => textContent === "没有付款")?.click();
    },
    logout: () => void call("MRVLoginNotfication", { isLogin: false }),
    login: () => void call("MRVLoginNotfication", { isLogin: true }),
    other: now({ user: "2" }),
    first: now({ user: "1" }),
    serverPaid: now({ order: { payStatusV1: 30 } }),
    serverClosed: now({ order: { payStatusV1: 10 } }),
    serverLost: now({ order: new Error() }),
    slow: now({ delay: 2000 }),
    silent: now({ isSilent: true }),
    timeOver: now({ secondsLeft: 0 }),
  };
  await steps.start();
  return {
    async run(names: string) {
      for (const name of names.split(" ")) {
        // A word that isn't in `steps` throws here, so a misspelt row can't pass.
        await steps[name as keyof typeof steps]();
        await pass(0.5);
      }
    },
    get outcome() {
      return { ...sent, pages: openPages.length, opened };
    },
  };
}

/**
 * The other expectations are built on this one and name only what differs. `pages: 0` means that
 * the page has closed itself.
 */
const nothing = { payments: 0, cancellations: 0, finishes: 0, ends: 0, pages: 0, opened: [] };
const success = { ...nothing, payments: 1, finishes: 1, ends: 1, opened: ["SUCCESS"] };
/**
 * The user pays once but sees the success twice: the second page of a fee that is known to be paid
 * tells of it again, without a new payment.
 */
const seenTwice = { ...success, finishes: 2, ends: 2, opened: ["SUCCESS", "SUCCESS"] };
/**
 * One payment is open, one page shows, and nothing has been told yet.
 */
const underWay = { ...nothing, payments: 1, pages: 1 };

// Two rows show how to read the table. In "open pay back logout other login open pay" the second
// user has no attempt of his own, so his tap makes payment number 2. In "open pay broken open pay
// wait" an answer without sense ends the attempt for the page but proves no refusal, so the count
// of payments stays at 1.
test.each([
  // However late the host tells of it, a payment counts, and once.
  ["open pay paid", success],
  ["open pay leave wait return paid", success],
  ["open pay back wait paid", success],
  ["open pay serverPaid leave return paid", success],
  ["open pay serverPaid wait paid", success],
  // A second page of the same fee.
  ["open open pay paid", success],
  ["open open pay back pay", underWay],
  ["open pay back open pay", underWay],
  ["open pay back open pay paid", success],
  // Opened anew before the server has heard from the bank.
  ["open pay paid wait open pay", seenTwice],
  ["open pay paid start open pay", seenTwice],
  ["open pay paid wait open cancel", seenTwice],
  // The module starts anew, or the user was away, while he pays.
  ["open pay start open pay", underWay],
  ["open pay start open serverPaid wait", success],
  ["open pay start open serverClosed wait", { ...underWay, pages: 0, opened: ["ORDER_PAGE"] }],
  ["open pay logout login open pay", { ...underWay, pages: 2 }],
  ["open pay logout login paid", success],
  // What is known of one user's fee is nothing to the next.
  ["open pay logout other login paid", underWay],
  ["open pay logout other paid first login", success],
  ["open pay back logout other login open pay", { ...underWay, payments: 2 }],
  ["open pay paid start other open pay", { ...success, payments: 2, pages: 1 }],
  // Paid, or closed, on another phone while the page lies open.
  ["open serverPaid pay", { ...success, payments: 0 }],
  ["open serverPaid cancel", { ...success, payments: 0 }],
  ["open serverClosed pay wait", { ...nothing, opened: ["ORDER_PAGE"] }],
  ["open serverLost pay", { ...nothing, pages: 1 }],
  // Refused, which closes the page.
  ["open pay refused", { ...nothing, payments: 1, ends: 1 }],
  ["open pay refused open pay", { ...underWay, payments: 2, ends: 1 }],
  ["open pay pay refused", { ...underWay, payments: 2, ends: 1 }], // unless he is trying again
  ["open pay refused open cancel", { ...nothing, payments: 1, cancellations: 1, ends: 2 }],
  ["open pay broken open pay wait", { ...underWay, ends: 1 }], // no refusal
  // A host that never answers: in the end the user says that he hasn't paid.
  ["open pay pay wait", underWay],
  ["open pay cancel wait", underWay],
  ["open pay pay wait unpaid", { ...underWay, payments: 2 }],
  ["open pay cancel wait unpaid wait", { ...underWay, cancellations: 1, ends: 1, pages: 0 }],
  ["open pay start open pay wait unpaid paid", { ...success, payments: 2 }],
  ["open pay pay wait unpaid refused", { ...underWay, payments: 2 }],
  ["open pay pay wait unpaid paid refused", { ...success, payments: 2, ends: 2 }],
  // The server is slow: the user comes back, or logs out, before the order is looked up.
  ["open slow pay leave return wait", underWay],
  ["open slow pay logout login wait", { ...nothing, pages: 1 }],
  // The host says neither who is logged in nor what it keeps.
  ["silent open pay wait wait wait paid", success],
  ["open pay silent paid", success],
  // Time runs out.
  ["timeOver open wait", { ...nothing, opened: ["ORDER_PAGE"] }],
  ["timeOver open leave wait", { ...nothing, pages: 1 }],
  ["open pay timeOver wait", underWay],
  ["open pay timeOver wait paid", success],
])("%s", async (steps, outcome) => {
  // Each row gets its own phone with empty storage and fresh modules, so the fixed `applyId`
  // carries nothing from one row to the next.
  const phone = await newPhone();
  await phone.run(steps);
  expect(phone.outcome).toEqual(outcome);
});

/*
 * Checks how Known orders answers, repeats lost ones and decides when to ask at all. Each test
 * makes its own coins, whose questions stay open until the test settles them by index, so answers
 * can arrive in any order. Fake timers hold back retries and renewals until a test moves the
 * clock, and the length of the question list shows whether something was asked.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { RequestError } from "#http/request_error";
import { noteChange } from "#http/server_state";
import { setErrorReporter } from "#platform/errors";
import { fakeHost } from "#platform/fake_host";
import { fakePage } from "#platform/fake_page";
import { Known } from "./known";

/** Coins whose questions the test answers, each with a balance or, when it is lost, with null. */
function knownCoins(options = {}) {
  const questions: ((balance: number | null) => void)[] = [];
  const coins = new Known(
    () =>
      new Promise<number>((resolve, reject) =>
        questions.push((balance) => (balance === null ? reject(RequestError.lost()) : resolve(balance))),
      ),
    options,
  );
  const answer = async (question: number, balance: number | null) => {
    questions[question]?.(balance);
    // Even a step of zero lets the waiting promise code run, and timers due at once, so the answer
    // has been taken before the next expectation.
    await vi.advanceTimersByTimeAsync(0);
  };
  return { coins, questions, answer };
}

beforeEach(() => {
  vi.useFakeTimers();
  // A refresh hands its lost answers to the error reporter, and these tests lose some on purpose.
  setErrorReporter(() => {});
});
afterEach(() => void vi.useRealTimers());

test("the newest answer counts, whoever has asked, and an older one where the newest is lost", async () => {
  const { coins, answer } = knownCoins();
  coins.refresh();
  coins.refresh();
  await answer(1, 1280);
  await answer(0, 500);
  expect(coins.value).toBe(1280);
  // This expectation is numbered before the one inside set, so its 1280 counts as older than 1230
  // and is dropped.
  const take = coins.expect();
  coins.set(1230);
  take(1280);
  expect(coins.value).toBe(1230);
  coins.refresh();
  coins.refresh();
  // The lost answer is the newest, but 1230 is still known, so nothing counts as failed. Question
  // 2 is newer than the last answer taken, so its 1310 replaces 1230.
  await answer(3, null);
  await answer(2, 1310);
  expect([coins.value, coins.hasFailed]).toEqual([1310, false]);
});

test("a page that shows it has the truth after a lost answer, a change, and each return", async () => {
  const { coins, questions, answer } = knownCoins();
  const page = fakePage();
  const leave = coins.follow(page);
  await answer(0, null);
  // Loading cancels the retry that the first loss had scheduled, so only the second loss leads to
  // question 2. Unlike refresh, load rejects, hence the catch.
  coins.load().catch(() => {}); // a tap needs it meanwhile
  await answer(1, null);
  expect(coins.hasFailed).toBe(true);
  await vi.advanceTimersByTimeAsync(1000);
  await answer(2, 500);
  expect([coins.value, coins.hasFailed]).toEqual([500, false]);
  const change = async () => {
    // Told twice in a row, the change must lead to one question: each renewal replaces the timer
    // of the one before.
    for (const tell of [noteChange, noteChange]) tell();
    await vi.advanceTimersByTimeAsync(0);
  };
  await change();
  page.tell("onPageHide");
  await change();
  expect(questions).toHaveLength(4);
  page.tell("onPageShow");
  expect(questions).toHaveLength(5);
  leave();
  await change();
  page.tell("onPageShow");
  expect(questions).toHaveLength(5);
});

test("what holds as far as the module knows is asked for only after a change", async () => {
  const { coins, questions, answer } = knownCoins();
  coins.set(500);
  expect(await coins.current()).toBe(500);
  noteChange();
  // The first call starts a load and the second joins it, so one answer serves both.
  const both = [coins.current(), coins.current()];
  await answer(0, 470);
  expect(await Promise.all(both)).toEqual([470, 470]);
  expect(questions).toHaveLength(1);
});

test("nothing of the last user is left, nor comes later, and pages ask again", async () => {
  const host = fakeHost();
  const { coins, questions, answer } = knownCoins();
  coins.follow(fakePage());
  coins.set(500);
  await host.call("module_bridge_plugin", "MRVLoginNotfication", { isLogin: false });
  // Logging out has moved the last answer past this question, so the old user's 500 is dropped.
  await answer(0, 500);
  expect([coins.value, questions.length]).toEqual([undefined, 2]);
  await answer(1, 0);
  expect(coins.value).toBe(0);
});

test("what isn't the user's is asked for at each return, and stays whatever the module changes for him", async () => {
  const host = fakeHost();
  const { coins, questions, answer } = knownCoins({ isOfUser: false });
  const page = fakePage();
  coins.follow(page);
  await answer(0, 500);
  noteChange();
  await host.call("module_bridge_plugin", "MRVLoginNotfication", { isLogin: false });
  await vi.advanceTimersByTimeAsync(0);
  // Neither the change nor the logout is observed for such a fact, so the value stays and no
  // second question appears.
  expect([coins.value, questions.length]).toEqual([500, 1]);
  page.tell("onPageShow");
  expect(questions).toHaveLength(2);
});

test("what lasts is asked for until it is known, and again when a later answer is lost", async () => {
  const { coins, questions, answer } = knownCoins({ isLasting: true });
  const page = fakePage();
  coins.follow(page);
  await answer(0, null);
  page.tell("onPageShow");
  await answer(1, 500);
  page.tell("onPageShow");
  noteChange();
  await vi.advanceTimersByTimeAsync(0);
  expect([coins.value, questions.length]).toEqual([500, 2]);
  coins.refresh();
  // Though 500 is still known, the newest question has no answer, so the fact no longer counts as
  // settled and is retried.
  await answer(2, null);
  await vi.advanceTimersByTimeAsync(1000);
  await answer(3, 470);
  expect(coins.value).toBe(470);
});

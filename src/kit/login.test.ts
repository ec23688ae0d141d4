/*
 * Puts the login questions to a fake host: who shares an answer, which answer counts after a
 * logout, and how long requests wait while the host's state lags behind its own notification. The
 * last test runs on fake timers and moves the clock itself.
 */
import { afterEach, expect, test, vi } from "vitest";
import { HostUserInfoPlugin } from "#bridge/user_plugins";
import { post } from "#http/endpoint";
import { fakeServer } from "#http/fake_server";
import { fakeHost, type HostCall } from "#platform/fake_host";
import { fakePage } from "#platform/fake_page";
import { isLogin, toLogin } from "./login";

afterEach(() => void vi.useRealTimers());

test("a double tap shows one login, a later tap another", async () => {
  const host = fakeHost(() => ({ code: 0 }));
  const page = fakePage();
  expect(await Promise.all([toLogin(page), toLogin(page)])).toEqual([true, true]);
  // `toLogin` keeps no record of a running call, so the two taps are joined beneath it.
  expect(host.argumentsOf("login")).toHaveLength(1);
  await toLogin(page);
  expect(host.argumentsOf("login")).toHaveLength(2);
});

test("after a logout the host is asked anew, whatever is still to come of an earlier question", async () => {
  const late: ((answer: object) => void)[] = [];
  // Only the first question stays open: once its resolver is in `late`, every further call is
  // answered with false.
  const host = fakeHost(() =>
    late.length > 0 ? { code: 0, data: false } : new Promise((resolve) => late.push(resolve)),
  );
  const earlier = isLogin();
  await host.call("module_bridge_plugin", "MRVLoginNotfication", { isLogin: false });
  const now = isLogin();
  late[0]?.({ code: 0, data: true });
  expect(await Promise.all([earlier, now])).toEqual([false, false]);
});

const never = 1_000_000;

test.each([
  { told: [false], delay: 500, time: 500, isLoggedIn: false },
  { told: [true], delay: 500, time: 500, isLoggedIn: true },
  { told: [false], delay: never, time: 2000, isLoggedIn: true },
  { told: [true], delay: never, time: 2000, isLoggedIn: false },
  { told: [false, true], delay: 500, time: 600, isLoggedIn: true },
])("a host $delay ms behind its word $told is asked for nobody for $time ms", async (example) => {
  const { told, delay, time, isLoggedIn } = example;
  vi.useFakeTimers();
  // The host starts out contradicting the first thing it tells, and catches up only after `delay`.
  let state = !told[0];
  const asksForLogin = ({ argument }: HostCall) => JSON.stringify(argument) === '{"method":"isLogin"}';
  const { host } = fakeServer(undefined, (call) => ({
    code: 0,
    msg: "",
    data: asksForLogin(call) ? state : `${state}`,
  }));
  for (const isLogin of told) {
    void host?.call("module_bridge_plugin", "MRVLoginNotfication", { isLogin });
    setTimeout(() => {
      state = isLogin;
    }, delay);
    await vi.advanceTimersByTimeAsync(100);
  }
  const answers = Promise.all([isLogin(), HostUserInfoPlugin.getUserId(), post("/path")(), toLogin(fakePage())]);
  // Each notification has used up 100 ms, so this stops 1 ms short of `time`. With [false, true]
  // and a delay of 500, the second word comes at 100 and holds from 600; the clock stands at 200 +
  // 399 = 599.
  await vi.advanceTimersByTimeAsync(time - told.length * 100 - 1);
  expect(host?.calls.filter((call) => !asksForLogin(call))).toEqual([]);
  await vi.advanceTimersByTimeAsync(100);
  expect(await answers).toEqual([isLoggedIn, `${isLoggedIn}`, null, true]);
});

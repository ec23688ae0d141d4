import { expect, test, vi } from "vitest";
import { fakeHost } from "#platform/fake_host";
import { fakePage } from "#platform/fake_page";
import { toLogin } from "./login";

test("a double tap shows one login, a later tap another", async () => {
  vi.useFakeTimers({ toFake: ["Date"] });
  const host = fakeHost(() => ({ code: 0 }));
  expect(await Promise.all([toLogin(fakePage()), toLogin(fakePage())])).toEqual([true, true]);
  expect(host.argumentsOf("login")).toHaveLength(1);
  vi.advanceTimersByTime(2000);
  await toLogin(fakePage());
  expect(host.argumentsOf("login")).toHaveLength(2);
});

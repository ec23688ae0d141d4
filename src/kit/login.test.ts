import { expect, test, vi } from "vitest";
import { fakeHost } from "#platform/fake_host";
import { toLogin } from "./login";

test("a double tap shows one login, a later tap another", async () => {
  vi.useFakeTimers({ toFake: ["Date"] });
  const host = fakeHost(() => ({ code: 0 }));
  expect(await Promise.all([toLogin(), toLogin()])).toEqual([true, true]);
  expect(host.argumentsOf("login")).toHaveLength(1);
  vi.advanceTimersByTime(2000);
  await toLogin();
  expect(host.argumentsOf("login")).toHaveLength(2);
});

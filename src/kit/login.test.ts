import { expect, test } from "vitest";
import { fakeHost } from "#platform/fake_host";
import { fakePage } from "#platform/fake_page";
import { toLogin } from "./login";

test("a double tap shows one login, a later tap another", async () => {
  const host = fakeHost(() => ({ code: 0 }));
  const page = fakePage();
  expect(await Promise.all([toLogin(page), toLogin(page)])).toEqual([true, true]);
  expect(host.argumentsOf("login")).toHaveLength(1);
  await toLogin(page);
  expect(host.argumentsOf("login")).toHaveLength(2);
});

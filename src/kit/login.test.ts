import { expect, test } from "vitest";
import { fakeHost } from "#platform/fake_host";
import { fakePage } from "#platform/fake_page";
import { isLogin, toLogin } from "./login";

test("a double tap shows one login, a later tap another", async () => {
  const host = fakeHost(() => ({ code: 0 }));
  const page = fakePage();
  expect(await Promise.all([toLogin(page), toLogin(page)])).toEqual([true, true]);
  expect(host.argumentsOf("login")).toHaveLength(1);
  await toLogin(page);
  expect(host.argumentsOf("login")).toHaveLength(2);
});

test("after a logout the host is asked anew, whatever is still to come of an earlier question", async () => {
  const answers: ((answer: object) => void)[] = [];
  const host = fakeHost(() => new Promise((resolve) => answers.push(resolve)));
  const earlier = isLogin();
  await host.call("module_bridge_plugin", "MRVLoginNotfication", { isLogin: false });
  const now = isLogin();
  await expect.poll(() => answers).toHaveLength(2);
  answers[0]?.({ code: 0, data: true });
  answers[1]?.({ code: 0, data: false });
  expect(await Promise.all([earlier, now])).toEqual([false, false]);
});

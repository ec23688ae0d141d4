import { expect, test } from "vitest";
import { fakeHost } from "#platform/fake_host";
import { fakePage } from "#platform/fake_page";
import { startAuthorization, takeToken } from "./cloud_resume";

test("a page that was left while the host was slow doesn't take over another one's authorisation", async () => {
  fakeHost(() => ({ code: 0, data: "7" }));
  const [money, resume] = [fakePage(), fakePage()];
  money.isShown = false;
  await startAuthorization(1, resume, resume);
  await startAuthorization(2, money, money);
  expect([takeToken(money), takeToken(resume)]).toEqual([null, expect.stringMatching(/^7/)]);
});

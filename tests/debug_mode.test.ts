/*
 * Checks who gets the developers' panel: the module is reloaded under a given environment, then
 * the panel is used or the loaded addresses are searched for it.
 */
import { expect, type HostDriver, test } from "./stand_in_host";

test.use({ phone: { platform: "ios" }, bypassCSP: true }); // the panel brings styles that no user's host allows

/** Loads the module anew in a host of the given environment, and opens a page. */
async function start(host: HostDriver, environment: unknown) {
  // Has to come before the reload, so that the module already finds this answer when it starts.
  await host.answer("appUtil.getEnvironment", environment);
  await host.page.evaluate(() => window.standInHost.reload());
  await host.open("mine/aboutUs");
}

test("developers see which event a view reports", async ({ host }) => {
  await start(host, 2);
  const { module } = host;
  await module.locator(".eruda-entry-btn").click();
  await module.locator(".luna-tab-item", { hasText: "TrackInfo" }).click();
  await expect(module.locator(".eruda-dev-tools")).toBeHidden();
  await host.page.locator("#module").click();
  await expect(module.getByText("nope")).toBeVisible();
  await module.locator(".eruda-entry-btn").click();
  await expect(module.getByText("nope")).toBeHidden();
});

// Just the number 2 opens the panel above; the string "2" must not pass for it.
for (const environment of [1, "2", null]) {
  test(`users of environment ${JSON.stringify(environment)} load nothing of it`, async ({ host }) => {
    const loaded: string[] = [];
    host.page.on("request", (request) => loaded.push(request.url()));
    await start(host, environment);
    // Waits until the page is there, since a list read too early would be empty for the wrong
    // reason.
    await expect(host.topPage).toContainText("5.28.0");
    expect(loaded.filter((url) => /debug|eruda/.test(url))).toEqual([]);
  });
}

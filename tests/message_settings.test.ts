/*
 * Tests the page for message settings, where several sources meet: the host for the phone's own
 * notices, the server for the groups of switches, and a separate question for the WeChat binding.
 * The tests hold back, refuse or lose answers and then compare the switches with what the server
 * keeps. Tests that aren't about the two guides open the page through openWithoutGuides, so that
 * no dialog comes between them and the switches.
 */
import { expect, type HostDriver, test } from "./stand_in_host";

const pageName = "mine/push_msg_manager";
const savePath = "/nerith/public/message/configUpdate";

const openWithoutGuides = async (host: HostDriver) => {
  // The answer has to be in place before the page opens and asks for it.
  await host.answer("pushSwitch.getPushStepVisible", { visible: false });
  return host.open(pageName);
};

/** What the module has told of the notices, as "system, personalized". */
async function toldStates(host: HostDriver): Promise<string[]> {
  const events = (await host.calls("push_switch_notification")) as { event_params: Record<string, boolean> }[];
  return events.map(({ event_params: { systemPush, personalizedPush } }) => `${systemPush}, ${personalizedPush}`);
}

test("two guides lead to the switches that matter, and go with their page", async ({ host }) => {
  const page = await host.open(pageName);
  const [first, second] = ["打开「接收消息通知」", "打开「个性化开关」"].map((name) =>
    page.getByRole("dialog", { name }),
  );
  await expect(first!).toBeVisible();
  await expect.poll(() => host.calls("pushSwitch.close")).toEqual(["PUSH_STEP1_VIEW_VISIBLE"]);
  // Taps the dialog at a spot and not on a named control; that is enough to bring on the second
  // guide.
  await first!.click({ position: { x: 40, y: 700 } });
  await expect(second!).toBeVisible();
  await second!.getByLabel("立即开启").click();

  await expect(page).toContainText("您当前关闭了通知权限");
  // The user has switched it on, as the told "false, true" shows, but it appears off while the
  // system's notices are off. Both appear on once these are allowed.
  await expect(page.getByRole("switch", { name: "个性化开关" })).not.toBeChecked();
  await expect.poll(() => toldStates(host)).toEqual(["false, false", "false, true"]);
  expect(host.requests(savePath)).toEqual([]);
  await page.getByText("立即开启", { exact: true }).click();
  await host.choose("Switch on");
  await expect(page.getByRole("switch", { name: "接收消息通知" })).toBeChecked();
  await expect(page.getByRole("switch", { name: "个性化开关" })).toBeChecked();

  await host.back();
  // Searched for in the whole module, since a dialog that lies outside its page could outlive it.
  await expect(host.module.getByRole("dialog")).toHaveCount(0);
});

test("a guide of which the host says nothing leaves its place to the other", async ({ host }) => {
  // The first guide gets an answer without visible. That must count as a no and must not hold up
  // the second.
  const answer = (step: string) => (step === "PUSH_STEP1_VIEW_VISIBLE" ? {} : { visible: true });
  await host.answer("pushSwitch.getPushStepVisible", answer);
  const page = await host.open(pageName);
  await expect(page.getByRole("dialog", { name: "打开「个性化开关」" })).toBeVisible();
});

test("a switch moves the whole group to the server; a save that fails puts it back and says why", async ({ host }) => {
  const page = await openWithoutGuides(host);
  const vibration = page.getByRole("switch", { name: "震动提醒" });
  await vibration.click();
  await expect(vibration).toBeChecked();
  await expect.poll(() => host.requests(savePath).length).toBe(1);
  // The config is JSON text with the values of the whole group: two of them, although one switch
  // was tapped.
  const [{ configType, config }] = host.requests(savePath) as [Record<string, string>];
  expect([configType, JSON.parse(config ?? "").map(({ value }: { value: boolean }) => value)]).toEqual([
    "3",
    [true, true],
  ]);

  await host.respond(savePath, null, { success: false, msg: "" });
  await vibration.click();
  await host.toast("设置失败，请稍后重试");
  await expect(vibration).toBeChecked();
  // Three reports are expected: on at the first tap, off at the second, and on again when the
  // refused save is taken back.
  await expect
    .poll(() => host.calls("global_msg_vibrate_notification"))
    .toMatchObject([true, false, true].map((isOpen) => ({ event_params: { isOpen } })));
});

test("a switch whose answer is lost is shown as the server has it", async ({ host }) => {
  const page = await openWithoutGuides(host);
  const vibration = page.getByRole("switch", { name: "震动提醒" });
  await vibration.waitFor();
  await host.page.route(`**${savePath}`, async (route) => {
    // The server saves, but the page doesn't get the answer. Simply putting the switch back would
    // show it off where the server has it on.
    await route.fetch();
    await route.abort();
  });
  await vibration.click();
  await host.toast("服务器错误，请稍后重试");
  await expect(vibration).toBeChecked();
});

test("whoever leaves the loading box finds the settings as the server has them, and can go on", async ({ host }) => {
  const load = await host.hold("**/switchConfigDetail/multiple");
  const page = await openWithoutGuides(host);
  // Closes the loading box while the answer is still held back; the page stays and must show what
  // comes later.
  await host.back();
  load();
  const [vibration, system] = ["震动提醒", "系统通知"].map((name) => page.getByRole("switch", { name }));
  await expect(vibration!).not.toBeChecked();
  await expect(page).not.toContainText("加载失败");

  await host.respond(savePath, null, { success: false, msg: "设置太频繁" });
  const save = await host.hold(`**${savePath}`);
  await vibration!.click();
  // The switch moves at once, while the save is still held back, and returns when the refusal
  // arrives.
  await expect(vibration!).toBeChecked();
  await host.back();
  save();
  await host.toast("设置太频繁");
  await expect(vibration!).not.toBeChecked();
  await system!.click();
  // A second save shows that neither the refusal nor leaving the box has blocked the page.
  await expect.poll(() => host.requests(savePath)).toHaveLength(2);
});

test("what is switched while the settings are asked for again stays switched", async ({ host }) => {
  // The first visit leaves settings that the second can show while its own question is held back;
  // otherwise there would be no switch to tap.
  await (await openWithoutGuides(host)).getByRole("switch", { name: "震动提醒" }).waitFor();
  const load = await host.hold("**/switchConfigDetail/multiple");
  const save = await host.hold(`**${savePath}`);
  const page = await openWithoutGuides(host);
  const vibration = page.getByRole("switch", { name: "震动提醒" });
  await vibration.click();
  const answered = host.answered("/nerith/public/message/switchConfigDetail/multiple");
  // The settings arrive first, from a server that hasn't got the new value yet, and the save is
  // answered after them. They must not undo the tap.
  load();
  await answered;
  save();
  await host.answered(savePath);
  await expect(vibration).toBeChecked();
});

test("the WeChat switch is there without any other settings", async ({ host }) => {
  await host.respond("/nerith/public/message/switchConfigDetail/multiple", null);
  const page = await openWithoutGuides(host);
  await expect(page.getByRole("switch", { name: "微信通知" })).toBeVisible();
});

test.describe("logged out", () => {
  test.use({ phone: { login: "no" } });

  test("who logs in by the WeChat switch switches his own settings, and not those of nobody", async ({ host }) => {
    const page = await openWithoutGuides(host);
    const system = page.getByRole("switch", { name: "系统通知" });
    // Waits for the settings shown without a login. They must go at the login and come back with
    // the new answer, which is held until the gap has been seen.
    await system.waitFor();
    const load = await host.hold("**/switchConfigDetail/multiple");
    await page.getByRole("switch", { name: "微信通知" }).click();
    await host.choose("Log in");
    await expect(system).toHaveCount(0);
    load();
    await expect(system).toBeVisible();
  });
});

test("WeChat notices are bound and ended; a failed question changes nothing on the screen", async ({ host }) => {
  const page = await openWithoutGuides(host);
  const wechat = page.getByRole("switch", { name: "微信通知" });
  await wechat.click();
  await host.choose("Bind WeChat");
  await expect(wechat).toBeChecked();

  await host.setNetwork("failing");
  // Leaving and coming back while the server fails gives the page a reason to ask for the state
  // again; a lost answer must not turn the switch off.
  await host.hide();
  await host.show();
  await wechat.click();
  await page.getByText("确定", { exact: true }).click();
  await host.toast("关闭失败，请稍后重试");
  await expect(wechat).toBeChecked();
  await host.setNetwork("normal");
  await wechat.click();
  await page.getByText("确定", { exact: true }).click();
  await expect(wechat).not.toBeChecked();
});

test("WeChat notices whose state can't be learnt count as off, until it can", async ({ host }) => {
  const bindPath = "/mrvWeChat/wechatNotice/queryBindInfo";
  await host.respond(bindPath, null, { success: false });
  const page = await openWithoutGuides(host);
  const wechat = page.getByRole("switch", { name: "微信通知" });
  await expect(wechat).not.toBeChecked();
  // The test does nothing to the page between the two checks, so the page must ask again by
  // itself.
  await host.respond(bindPath, true);
  await expect(wechat).toBeChecked();
});

test.describe("while the server is down", () => {
  test.use({ phone: { network: "failing" } });

  test("settings that can't be loaded say so and are asked for again", async ({ host }) => {
    const page = await openWithoutGuides(host);
    const retry = page.getByText("消息设置加载失败");
    await expect(retry).toBeVisible();
    await host.setNetwork("normal");
    // Nobody taps the retry text: the settings must come by themselves once the server answers.
    await expect(page.getByRole("switch", { name: "系统通知" })).toBeChecked();
    await expect(page.getByRole("switch", { name: "微信通知" })).toBeVisible();
    await expect(retry).toHaveCount(0);
  });
});

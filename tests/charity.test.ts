/*
 * Checks the charity page: its tabs, the projects and past events each leads to, and what is
 * tracked on a tap. The later tests replace the server's answer to tell a refusal from an empty
 * page, and to see that faulty entries don't take the good ones down.
 */
import { expect, test } from "./stand_in_host";

const path = "/resourceCenter/userApp/resource/business/native/travel";

test("each tab has its projects and its past events", async ({ host }) => {
  const page = await host.open("partJob/charity");
  await expect(page.getByRole("tab").first()).toHaveText("热门活动");
  await page.getByRole("tab", { name: "支教助学" }).click();
  await page.getByText("暑期支教招募").click();
  await expect
    .poll(() => host.calls("push"))
    .toMatchObject([{ arguments: { jumpKey: "USER_STATIC_PAGE", jumpParam: null } }]);
  const project = { type: 2, positionId: "101411001200", distinctFields: { index: 0, listIndex: 1 } };
  await expect.poll(() => host.tracked()).toContainEqual(expect.objectContaining(project));

  await host.back();
  await page.getByText("往期回顾").click();
  // The pushes add up over the test. The empty object stands for the first one, checked above, and
  // matches whatever it holds.
  await expect
    .poll(() => host.calls("push"))
    .toMatchObject([{}, { arguments: { param: expect.stringContaining("past/2") } }]);
  const past = { type: 2, positionId: "101411021101" };
  await expect.poll(() => host.tracked()).toContainEqual(expect.objectContaining(past));
});

test("a refused answer isn't taken for an empty page; banners alone are one", async ({ host }) => {
  await host.respond(path, null, { success: false, code: 500, msg: "系统维护中" });
  const page = await host.open("partJob/charity");
  await expect(page).toContainText("服务器君累趴下啦");
  // A banner without any resources still makes an empty page, and its link to past events must
  // lead nowhere.
  await host.respond(path, { fouces: [{ title: "植树" }], resources: [] });
  await page.getByText("重新加载").click();
  await expect(page).toContainText("空空如也");
  await page.getByText("往期回顾").click();
  expect(await host.calls("push")).toEqual([]);
});

test("a project or tab with gaps leaves the others standing", async ({ host }) => {
  // The first tab has neither title nor projects and shows as empty, while 环保 drops its `null` and
  // keeps 净滩.
  await host.respond(path, { resources: [{ title: null }, { title: "环保", resources: [null, { title: "净滩" }] }] });
  const page = await host.open("partJob/charity");
  await expect(page.getByText("空空如也")).toBeInViewport();
  await page.getByRole("tab", { name: "环保" }).click();
  await expect(page.getByText("净滩")).toBeInViewport();
});

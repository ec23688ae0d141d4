import { openSheet, tapSection } from "./resume_sheets";
import { expect, test } from "./stand_in_host";

const queryPath = "/accountCenter/userCertificate/query";
const addPath = "/accountCenter/userCertificate/add";

test("a skill is searched, added and removed, and the resume shows it", async ({ host }) => {
  const editor = await openSheet(host, "技能证书");
  await editor.getByText("搜索专业技能").click();
  const search = host.topPage.getByRole("dialog").last();
  const python = search.getByRole("button", { name: "Python" });
  await python.dblclick();
  await expect(search).toContainText("已添加技能 ·2");
  await python.last().click();
  await host.toast("您已添加该项，无需重复添加！");
  expect(host.requests(addPath)).toMatchObject([{ userCertificateId: "104", name: "Python", type: "0" }]);
  await search.getByRole("button", { name: "PPT 制作" }).first().click();
  await expect(search).toContainText("已添加技能 ·1");

  await search.getByText("完成").click();
  await expect(editor).toHaveCount(1);
  await editor.getByText("完成").click();
  await expect(editor).toHaveCount(0);
  await expect(host.topPage).toContainText("Python");
  await expect(host.topPage).not.toContainText("PPT 制作");
});

test("a skill that is still being added when the editor closes shows in the one opened anew", async ({ host }) => {
  const editor = await openSheet(host, "技能证书");
  await editor.getByText("搜索专业技能").click();
  const answer = await host.hold(`**/api/*${addPath}`);
  await host.topPage.getByRole("button", { name: "Python" }).click();
  await host.back();
  await expect(editor).toHaveCount(1);
  await host.back();
  await expect(editor).toHaveCount(0);
  await tapSection(host.topPage, "技能证书");
  await expect(editor).toContainText("已添加技能 ·1");
  answer();
  await expect(editor).toContainText("已添加技能 ·2");
});

test("the search waits for the end of a composition, or for a pause in it", async ({ host, page }) => {
  const editor = await openSheet(host, "技能证书");
  await editor.getByText("搜索技能证书").click();
  const search = host.topPage.getByRole("dialog").last();
  await search.getByLabel("技能证书").click();
  const keyboard = await page.context().newCDPSession(page);
  for (const text of ["j", "jia", "jia shi"]) {
    await keyboard.send("Input.imeSetComposition", { text, selectionStart: text.length, selectionEnd: text.length });
  }
  await keyboard.send("Input.insertText", { text: "驾驶" });
  await expect(search.getByRole("listitem")).toHaveText(["驾驶证"]);
  expect(host.requests(queryPath)).toMatchObject([
    { name: "", type: "1" },
    { name: "驾驶", type: "1" },
  ]);
  await search.getByLabel("技能证书").fill("");
  await keyboard.send("Input.imeSetComposition", { text: "四级", selectionStart: 2, selectionEnd: 2 });
  await expect(search.getByRole("listitem")).toHaveText(["英语四级证书"]);
});

test("a search that fails doesn't say that there is nothing, a refused skill isn't added", async ({ host }) => {
  const editor = await openSheet(host, "技能证书");
  await host.setNetwork("absent");
  await editor.getByText("搜索专业技能").click();
  const search = host.topPage.getByRole("dialog").last();
  await expect(search.getByText("加载失败,点击重试")).toBeVisible();
  await host.setNetwork("normal"); // the lost search is made again
  await host.respond(addPath, null, { success: false, msg: "技能数量已达上限" });
  await search.getByText("Python").click();
  await host.toast("技能数量已达上限");
  await expect(search).toContainText("已添加技能 ·1");
});

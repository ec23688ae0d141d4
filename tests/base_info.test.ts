/*
 * Checks the prompt that asks for a user's basic details: filling it in by hand, by an input
 * method or from a cloud resume, and what becomes of the input when saving fails. Most tests start
 * from `openPrompt`, which sets the resume the server knows, so that a test names just the fields
 * that matter to it. What was saved is then read from the requests to `savePath`, and a list of
 * exactly one entry also proves that earlier attempts sent nothing.
 */
import type { CDPSession, Locator } from "@playwright/test";
import { expect, type HostDriver, test } from "./stand_in_host";

const pageName = "mine/base_info_dialog_page";
const savePath = "/accountCenter/userResume/update/user/resume/base/data/v1";

/** The prompt over a resume that has only what is given. */
async function openPrompt(host: HostDriver, resume: object = {}): Promise<Locator> {
  const detail = "/accountCenter/userResume/detail";
  // `resume` is spread last, so a test can replace the undecided sex, as with `{ sex: { key:
  // "MALE" } }`.
  await host.respond(detail, { sex: { key: "OTHER" }, ...resume });
  // Set up before the page opens, or its request might be answered too early to be noticed.
  // Awaiting it below keeps the resume from arriving in the middle of the typing.
  const filled = host.answered(detail);
  const prompt = await host.open(pageName, { sex: "OTHER", isAuthorize: "true" });
  await filled;
  await expect(prompt.getByRole("dialog")).toBeVisible();
  return prompt;
}

async function chooseBirthday(prompt: Locator): Promise<void> {
  await prompt.getByText("选择出生日期").dblclick(); // the second tap must not close the picker
  // Only the year is picked. Month and day stay at their first value, which gives the "1991-1-1"
  // expected in the save, without leading zeros.
  await prompt.getByRole("option", { name: "1991" }).click();
  await prompt.getByText("确定").click();
}

/** Composes a text in the focused field, as a Chinese input method does; `Input.insertText` ends it. */
const compose = (keyboard: CDPSession, text: string) =>
  keyboard.send("Input.imeSetComposition", { text, selectionStart: text.length, selectionEnd: text.length });

test("the user fills in the prompt, saves it and lands on the resume", async ({ host }) => {
  const prompt = await openPrompt(host);
  await prompt.getByLabel("姓名").fill("林小夏");
  await prompt.getByText("女生").click();
  await chooseBirthday(prompt);
  // No profession is chosen yet, so this tap must end in a toast and not in a request.
  await prompt.getByText("保存").click();
  await host.toast("请填写完整基本信息~");

  await prompt.getByText("+自定义").click();
  // Eight characters are filled in, and the limit of six leaves 自由摄影师兼.
  await prompt.getByPlaceholder("请输入最多6个字的职业名称").fill("自由摄影师兼剪辑");
  // The prompt beneath has a button of the same name, hence the last one.
  await prompt.getByRole("button", { name: "保存" }).last().click();
  await expect(prompt.getByRole("button", { name: "自由摄影师兼" })).toHaveAttribute("aria-pressed", "true");
  await prompt.getByText("保存", { exact: true }).first().click();

  await host.toast("保存成功");
  await expect(host.module.getByText("完善基本信息")).toHaveCount(0);
  // A profession of the user's own goes out as `professionName`, with `profession` left empty.
  expect(host.requests(savePath)).toMatchObject([
    { sex: "FEMALE", name: "林小夏", birthday: "1991-1-1", professionName: "自由摄影师兼", profession: "" },
  ]);
  await expect.poll(() => host.opened()).toMatchObject([{ jumpKey: "USER_MINE_RESUME_PAGE" }]);
});

test("a refused save says why and keeps what was typed", async ({ host }) => {
  const prompt = await openPrompt(host, { birthday: "2004-3-8", professionName: "学生党" });
  await prompt.getByText("男生").click();
  await prompt.getByLabel("姓名").fill("刷单小王");
  await prompt.getByText("保存").click();
  await host.toast("输入文字存在敏感词，请重新输入");
  // The name was turned down before anything was sent to the path for saving.
  expect(host.requests(savePath)).toEqual([]);

  await host.respond(savePath, null, { success: false, msg: "姓名与账号不符" });
  await prompt.getByLabel("姓名").fill("王小明");
  await prompt.getByText("保存").click();
  await expect(prompt).toContainText("姓名与账号不符");
  await prompt.getByText("知道了").click();
  await host.setNetwork("absent");
  await prompt.getByText("保存").click();
  await host.toast("服务器错误，请稍后重试");
  await expect(prompt.getByLabel("姓名")).toHaveValue("王小明");

  // Back must not close the prompt and lose the input; the close button does close it.
  await host.back();
  await expect(prompt.getByLabel("姓名")).toBeVisible();
  await prompt.getByLabel("关闭").click();
  await expect(host.module.locator(".page-container")).toHaveCount(0);
});

test("an input method composes a name undisturbed, the limit cuts afterwards", async ({ host, page }) => {
  const prompt = await openPrompt(host, { sex: { key: "MALE" }, birthday: "2004-3-8", professionName: "学生党" });
  const field = prompt.getByLabel("姓名");
  await field.fill("阿卜杜拉");
  const keyboard = await page.context().newCDPSession(page);
  // While composing, the field may exceed its limit: 4 characters plus 10 make 14, and all are
  // kept. Cutting here would disturb the input method.
  await compose(keyboard, "mai mai ti");
  await expect(field).toHaveValue("阿卜杜拉mai mai ti");
  // The composition ends with 5 characters, 9 in all, and the limit of 8 drops the last 江.
  await keyboard.send("Input.insertText", { text: "买买提江江" });
  await expect(field).toHaveValue("阿卜杜拉买买提江");

  await field.fill("王");
  // This composition is never ended by the test. The save must still contain it, giving 王小明 and
  // not just 王.
  await compose(keyboard, "小明");
  await prompt.getByText("保存").click();
  await expect.poll(() => host.requests(savePath)).toMatchObject([{ name: "王小明" }]);
});

test("a given name is changed by certification only", async ({ host }) => {
  const prompt = await openPrompt(host, { name: "林小夏", authResidueTime: 1, authResiduePrompt: "还可修改 1 次" });
  await prompt.getByText("林小夏").click();
  await expect(prompt).toContainText("还可修改 1 次");
  await prompt.getByText("确定").click();
  await expect.poll(() => host.opened()).toMatchObject([{ jumpKey: "USER_CERTIFICATION" }]);
});

test("what one user has typed isn't there for the next one", async ({ host }) => {
  const prompt = await openPrompt(host);
  await prompt.getByLabel("姓名").fill("林小夏");
  // Logging out has to close the page, and the typed name goes with it.
  await host.setLoggedIn(false);
  await expect(host.module.locator(".page-container")).toHaveCount(0);
});

test("an authorised cloud resume fills in what the user confirms", async ({ host }) => {
  const prompt = await host.open(pageName, { sex: "OTHER" });
  // Opened without `openPrompt`, so this waits for the choices to be there before the entry to the
  // cloud resume is tapped.
  await prompt.getByText("学生党").waitFor();
  await prompt.locator("img[src*=zm_entry]").click();
  await host.choose("Authorise");
  const row = prompt.getByRole("listitem").filter({ hasText: "身份" });
  await expect(prompt.getByRole("listitem")).toHaveCount(2);
  // Confirming one row takes over that value only; the button further down confirms what is left.
  await row.getByText("确认").click();
  await expect(row).toContainText("已确认");
  await expect(prompt.getByRole("button", { name: "学生党" })).toHaveAttribute("aria-pressed", "true");

  await prompt.getByText("一键确认").click();
  await host.toast("同步成功");
  await expect(prompt.locator("img[src*=zm_entry]")).toHaveCount(0);
});

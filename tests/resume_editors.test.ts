import { openSheet, tapSection } from "./resume_sheets";
import { expect, type HostDriver, test } from "./stand_in_host";

const baseDataPath = "/accountCenter/userResume/update/user/resume/base/data/v1";
const detailPath = "/accountCenter/userResume/detail";
const addJobsPath = "/accountCenter/userSchoolPractice/add/v2";

test("contacts are checked, saved and shown, also when the resume can't be fetched anew; a failure keeps what was typed", async ({
  host,
}) => {
  const sheet = await openSheet(host, "联系方式");
  const save = sheet.getByRole("button", { name: "保存" });
  await sheet.getByLabel("QQ").pressSequentially("q100 86");
  await sheet.getByLabel("微信").fill("1xia");
  await save.click();
  await host.toast("您输入的微信号有误，请检查后再提交");
  await sheet.getByLabel("微信").fill("lin_xiaxia");
  await sheet.getByLabel("邮箱").fill("刷单@qq.com");
  await save.click();
  await host.toast("输入文字存在敏感词，请重新输入");
  expect(host.requests(baseDataPath)).toEqual([]);

  await sheet.getByLabel("邮箱").fill("xia@qq.com");
  await host.respond(baseDataPath, null, { success: false, msg: "该微信号已被使用" });
  await save.click();
  await host.toast("该微信号已被使用");
  await host.page.unrouteAll();
  await host.setNetwork("absent");
  await save.click();
  await host.toast("服务器错误，请稍后重试");
  await expect(sheet.getByLabel("QQ")).toHaveValue("10086");

  await host.setNetwork("normal");
  await host.respond(detailPath, null, { success: false });
  await save.click();
  await host.toast("保存成功");
  await expect(sheet).toHaveCount(0);
  await tapSection(host.topPage, "联系方式");
  await expect(sheet.getByLabel("微信")).toHaveValue("lin_xiaxia");
  expect(host.requests(baseDataPath).at(-1)).toMatchObject({
    email: "xia@qq.com",
    qqContact: "10086",
    wechatContact: "lin_xiaxia",
  });
});

test("what is being saved isn't undone by a sheet that opens meanwhile", async ({ host }) => {
  const sheet = await openSheet(host, "联系方式");
  const qq = sheet.getByLabel("QQ");
  await qq.fill("10086");
  let answer = await host.hold(`**/api/*${baseDataPath}`);
  await sheet.getByText("保存").click();
  await sheet.getByLabel("关闭").click();
  await tapSection(host.topPage, "联系方式");
  await expect(qq).toHaveValue("10086");
  await expect(qq).toBeDisabled();
  answer();
  await host.toast("保存成功");
  await expect(sheet).toHaveCount(0);

  await tapSection(host.topPage, "联系方式");
  await qq.fill("12345");
  answer = await host.hold("**/api/*/misc/ng/badWord");
  await sheet.getByText("保存").click();
  await expect(qq).toBeDisabled();
  await host.back();
  await host.back();
  await tapSection(await host.open("mine/my_resume"), "联系方式");
  answer();
  await expect(qq).toHaveValue("12345");
});

test("a new job whose answer was lost isn't added twice, also when its text has changed since", async ({ host }) => {
  const sheet = await openSheet(host, "兼职经历");
  await sheet.getByLabel("公司名称").fill("一号咖啡");
  await host.page.route(`**/api/*${addJobsPath}`, (route) => route.fetch().then(() => route.abort()), { times: 1 });
  await host.page.route(`**/api/*${detailPath}`, (route) => route.abort());
  await sheet.getByText("保存").click();
  await host.toast("服务器错误，请稍后重试");
  await host.page.unrouteAll();
  await sheet.getByLabel("工作描述").fill("制作咖啡");
  await sheet.getByText("保存").click();
  await host.toast("保存成功");
  expect(host.requests(addJobsPath)).toHaveLength(1);
  await expect(host.topPage.getByRole("button", { name: "一号咖啡" })).toHaveText("一号咖啡制作咖啡");
});

test("a school of the host's list and a time are saved with the education", async ({ host }) => {
  const sheet = await openSheet(host, "教育经历");
  await sheet.getByText("硕士").click();
  await sheet.getByText("浙江工商大学").click();
  await host.choose("杭州师范大学");
  await sheet.getByText("2023.9-至今").click();
  const picker = host.topPage.getByRole("dialog").last();
  await picker.getByRole("option", { name: "2025" }).first().click();
  await picker.getByText("确定").click();
  await expect(host.topPage.getByText("2025.09-至今")).toBeVisible();
  await sheet.getByText("保存").click();

  await expect(sheet).toHaveCount(0);
  await expect(host.topPage).toContainText("杭州师范大学·硕士");
  expect(host.requests("/accountCenter/userEducation/update/educationInfo")).toMatchObject([
    { startYear: "2025", startMonth: "9", endYear: "-1", endMonth: "-1", schoolId: "1002", schoolType: "COLLEGE" },
  ]);
  await expect.poll(() => host.calls("userInfo.saveUserInfo")).toMatchObject([{ schoolType: "MASTER_DEGREE" }]);
});

test("new jobs are added together, those left empty are not", async ({ host }) => {
  const sheet = await openSheet(host, "兼职经历");
  await sheet.getByLabel("公司名称").fill("一号咖啡");
  await sheet.getByText("添加经历").click();
  await sheet.getByLabel("公司名称").last().fill("二号咖啡");
  await sheet.getByText("请选择").last().click();
  await host.topPage.getByText("确定").click();
  await sheet.getByText("添加经历").click();
  await sheet.getByText("添加经历").click();
  await expect(sheet.getByText("添加经历")).toHaveCount(0); // with the one that the resume has, five
  await sheet.getByLabel("公司名称").nth(2).fill("三号咖啡");
  await sheet.getByLabel("删除经历2").click();
  await expect(sheet).not.toContainText("1990.01-至今");

  await sheet.getByLabel("工作描述").first().fill("在微信群里接单");
  await sheet.getByText("保存").click();
  await host.toast("输入文字存在敏感词，请重新输入");
  await sheet.getByLabel("工作描述").first().fill("制作咖啡");
  await host.respond(detailPath, null, { success: false });
  await sheet.getByText("保存").click();
  await expect(sheet).toHaveCount(0);
  await tapSection(host.topPage, "三号咖啡");
  await sheet.getByLabel("公司名称").fill("四号咖啡");
  await host.page.unrouteAll(); // only now the server tells the entry's id
  await sheet.getByText("保存").click();
  await expect(host.topPage.getByRole("button", { name: "四号咖啡" })).toBeVisible();
  expect(host.requests("/accountCenter/userSchoolPractice/update")).toMatchObject([
    { userSchoolPracticeId: expect.stringMatching(/^\d+$/), enterpriseName: "四号咖啡" },
  ]);
  const [{ userSchoolPractices = "" } = {}, ...others] = host.requests(addJobsPath);
  expect(others).toEqual([]);
  expect(JSON.parse(userSchoolPractices)).toMatchObject([
    { enterpriseName: "一号咖啡", practiceDesc: "制作咖啡", startTime: null },
    { enterpriseName: "三号咖啡", practiceDesc: null },
  ]);
});

test("a job changes when it is saved, not while it is edited", async ({ host }) => {
  const sheet = await openSheet(host, "湖畔书店·2024.03-2024.12");
  await sheet.getByLabel("公司名称").fill("山间书店");
  await sheet.getByLabel("关闭").click();
  await expect(sheet).toHaveCount(0);

  await tapSection(host.topPage, "湖畔书店·2024.03-2024.12");
  await expect(sheet.getByLabel("公司名称")).toHaveValue("湖畔书店");
  await sheet.getByLabel("公司名称").fill("山间书店");
  await host.setNetwork("absent");
  await sheet.getByText("保存").click();
  await host.toast("服务器错误，请稍后重试");
  await host.setNetwork("normal");
  await sheet.getByText("保存").click();
  await expect(sheet).toHaveCount(0);

  await tapSection(host.topPage, "山间书店·2024.03-2024.12");
  await sheet.getByText("删除").click();
  await host.toast("删除成功");
  await expect(host.topPage).toContainText("描述你的工作经验");
});

test("the live-stream switch stays as the user has set it, a refused one goes back", async ({ host }) => {
  const sheet = await openSheet(host, "兼职经历");
  const liveSwitch = sheet.getByRole("switch");
  await host.respond(baseDataPath, null, { success: false, msg: "暂不支持修改" });
  await liveSwitch.click();
  await host.toast("暂不支持修改");
  await expect(liveSwitch).not.toBeChecked();
  await host.page.unrouteAll();
  await host.respond(detailPath, {}); // it may be a while until the server tells the new state
  await liveSwitch.click();
  await host.answered(detailPath);
  await expect(liveSwitch).toBeChecked();
  await liveSwitch.click();
  await expect.poll(() => host.requests(baseDataPath).map((form) => form.hasAnchorExperience)).toEqual(["1", "1", "0"]);
});

test.describe("with a keyboard", () => {
  test.use({ phone: { platform: "ios", width: 320 } });

  test("the field that is being filled stays in sight, and the first tap on the button counts", async ({ host }) => {
    const sheet = await openSheet(host, "联系方式");
    const field = sheet.getByLabel("QQ");
    await field.click();
    await field.evaluate(() => {
      const viewport = window.visualViewport as VisualViewport;
      Object.defineProperty(viewport, "height", { get: () => window.innerHeight - 253 });
      viewport.dispatchEvent(new Event("resize"));
    });
    await expect(host.module.getByRole("button", { name: "完成" })).toBeVisible();
    await expect(field).toBeInViewport({ ratio: 1 });
    await host.page.keyboard.type("10086");
    await sheet.getByText("保存").click();
    await expect.poll(() => host.requests(baseDataPath)).toMatchObject([{ qqContact: "10086" }]);
  });
});

test.describe("basic information", () => {
  const portrait = "img[src*='people/1.webp']";

  /** Fills in what the resume lacks, and has a new portrait stored that takes its time. */
  async function fillInWithPortrait(host: HostDriver) {
    const sheet = await openSheet(host, "林小夏");
    await sheet.getByText("选择出生日期").click();
    await host.topPage.getByText("确定").click();
    await sheet.getByRole("button", { name: "学生党" }).click();
    const store = await host.hold(`**/api/*${baseDataPath}`, "people");
    await sheet.getByText("头像").click();
    await host.choose("Allow");
    await host.choose("1 picture");
    await expect.poll(() => host.requests(baseDataPath)).toHaveLength(1);
    return { sheet, store };
  }

  test("a portrait that is still being stored is kept by the save after it", async ({ host }) => {
    const { sheet, store } = await fillInWithPortrait(host);
    await sheet.getByText("保存").click();
    await host.pass(500);
    store();
    await host.toast("保存成功");
    expect(host.requests(baseDataPath)).toMatchObject([{}, { headImg: expect.stringContaining("people/1.webp") }]);
    await expect(sheet).toHaveCount(0);
    await expect(host.topPage.locator(portrait)).toBeVisible();
  });

  test("a portrait that is stored after its sheet has closed is shown", async ({ host }) => {
    const { sheet, store } = await fillInWithPortrait(host);
    await sheet.getByLabel("关闭").click();
    await expect(sheet).toHaveCount(0);
    store();
    await expect(host.topPage.locator(portrait)).toBeVisible();
  });

  test("once it is saved it begins anew, also for a user who hasn't waited", async ({ host }) => {
    const { sheet, store } = await fillInWithPortrait(host);
    store();
    await expect(sheet.locator(portrait)).toBeVisible();
    const answer = await host.hold(`**/api/*${baseDataPath}`);
    await sheet.getByText("保存").click();
    await host.back(); // out of the loading box
    await sheet.getByLabel("关闭").click();
    answer();
    await expect(host.topPage).toContainText("学生党");
    await expect(host.topPage.locator("[data-layer]")).toHaveCount(0);
    await host.page.unrouteAll();
    await host.respond(detailPath, { name: "林小夏", professionName: "上班族" });
    await host.post("editJobIntentionSuccess");
    await expect(host.topPage).toContainText("上班族");
    await tapSection(host.topPage, "林小夏");
    await expect(sheet.getByRole("button", { name: "上班族" })).toHaveAttribute("aria-pressed", "true");
  });
});

import { expect, type HostDriver, test } from "./stand_in_host";

const pageName = "mine/my_resume";
const detail = "/accountCenter/userResume/detail";
const creditQuery = "/openCenter/alipay/zhimaCreditQuery";
const moduleData = "/plate/general/module/list";
const cloudQuery = "/accountCenter/account/authorize/sesame/query/v1";

const complete = {
  name: "林小夏",
  sex: { key: "FEMALE" },
  age: 20,
  professionName: "学生党",
  resumePercent: 70,
  competitive: 63,
};

/** By which the server keeps what was authorised, oldest first. */
const tokens = async (host: HostDriver): Promise<string[]> =>
  (await host.calls("authorize.startAuthorize")).map((call) => Object(call).onceToken);

/** The page with a resume that needs no prompt. */
async function openResume(host: HostDriver, resume: object = {}) {
  await host.respond(detail, { ...complete, ...resume });
  const page = await host.open(pageName);
  await expect(page).toContainText("林小夏");
  return page;
}

test("the prompt of the day completes the resume, and the page shows it at once", async ({ host }) => {
  const page = await host.open(pageName);
  await expect(page).toContainText("竞争力超59%求职者");
  await expect(page.getByText("65", { exact: true })).toBeVisible();
  const prompt = page.getByRole("dialog");
  await prompt.getByText("选择出生日期").click();
  await prompt.getByText("确定").click();
  await prompt.getByRole("button", { name: "学生党" }).click();
  await prompt.getByText("保存", { exact: true }).click();

  await expect(page.getByText("85", { exact: true })).toBeVisible();
  await expect(page).toContainText(/女生 · \d+周岁 · 学生党/);
  await expect(prompt).toHaveCount(0);

  await page.getByRole("button", { name: "林小夏" }).click();
  await expect(prompt.getByText("男生")).toBeVisible();
});

test("a prompt that is late doesn't ask for what the user has given meanwhile", async ({ host }) => {
  const answer = await host.hold(`**/api/*${creditQuery}`);
  await host.respond(detail, { ...complete, professionName: "" });
  const page = await host.open(pageName);
  await expect(page).toContainText("女生 · 20周岁");
  await host.respond(detail, complete);
  await host.post("editJobIntentionSuccess");
  await expect(page).toContainText("女生 · 20周岁 · 学生党");
  answer();
  await expect.poll(() => host.requests(moduleData)).toHaveLength(1); // the cloud resume's turn
  await expect(page.getByRole("dialog")).toHaveCount(0);
});

test("a lost answer about the cloud resume offers it to nobody who has authorised it for long", async ({ host }) => {
  await host.respond(creditQuery, true);
  await host.page.route(`**/api/*${creditQuery}`, (request) => request.abort(), { times: 1 });
  const page = await openResume(host);
  await expect(page).toContainText("一键同步");
});

test("a misshapen resume still gives a page that leads on", async ({ host }) => {
  const page = await openResume(host, {
    sex: "MALE",
    userImages: [null, {}, "x"],
    partJobPractices: [null, 3],
    userCertificates: {},
    userEducation: "?",
    resumePercent: "no",
    userPreferences: "[]",
  });
  await page.getByText("你想做什么工作？").click();
  await expect.poll(() => host.opened()).toMatchObject([{ jumpKey: "SELECT_JOB_INTENTION" }]);
});

test("a first load that fails says so, under the bar with its way back, and can be repeated", async ({ host }) => {
  await host.setNetwork("failing");
  let page = await host.open(pageName);
  await expect(page).toContainText("服务器君累趴下啦");
  await page.getByLabel("返回").click();
  await expect(host.module.locator(".page-container")).toHaveCount(0);

  page = await host.open(pageName);
  await expect(page).toContainText("服务器君累趴下啦");
  await host.setNetwork("normal");
  await page.getByText("重新加载").click();
  await expect(page).toContainText("林小夏");

  await host.setNetwork("failing");
  await host.post("editJobIntentionSuccess"); // a reload that nobody asked for fails without a word
  await expect(page).toContainText("林小夏");
  await expect(host.module.locator("body")).not.toContainText("服务器");
  await host.back();
  await expect(await host.open(pageName)).toContainText("林小夏"); // what is known needs no network
});

test.describe("logged out", () => {
  test.use({ phone: { login: "no" } });

  test("the login brings the resume, the logout takes it away with its open sheet", async ({ host }) => {
    const page = await host.open(pageName);
    await page.getByText("立即登录").click();
    await host.choose("Log in");
    await expect(page).toContainText("林小夏");
    await expect(page.getByRole("dialog")).toBeVisible();
    await host.setLoggedIn(false);
    await expect(host.module.locator(".page-container")).toHaveCount(0);
  });
});

test("a double tap authorises once, and a credit query that says no starts only one more", async ({ host }) => {
  await host.respond(creditQuery, false);
  const page = await openResume(host);
  await page.getByRole("button", { name: "一键完善" }).dblclick();
  await host.choose("Authorise");
  const starts = () => host.calls("authorize.startAuthorize");
  await expect.poll(starts).toMatchObject([{ cloudResumeScene: 9 }, { cloudResumeScene: 10 }]);
  await host.choose("Authorise");
  await host.toast("暂未查询到授权结果，请稍后重试");
  await expect.poll(starts).toHaveLength(2);

  await page.getByRole("button", { name: "一键同步" }).click();
  await host.respond(creditQuery, true);
  await host.choose("Authorise");
  await expect(page.getByRole("dialog")).toContainText("一键同步最新信息");
  expect(new Set(await tokens(host)).size).toBe(3);
});

test("an authorisation that the user refused isn't taken for a later one from elsewhere", async ({ host }) => {
  const page = await openResume(host);
  await page.getByRole("button", { name: "一键完善" }).click();
  await host.choose("Refuse");
  await page.getByRole("button", { name: "林小夏" }).click();
  await page.locator("img[src*=zm_entry]").click();
  await host.choose("Authorise");
  await expect(page.getByText("一键同步最新信息")).toHaveCount(1);
  expect(host.requests(creditQuery)).toHaveLength(1); // the page below would ask again first
});

test("taps before Alipay comes are for one authorisation, which the last to ask takes over", async ({ host }) => {
  await host.answer("authorize.startAuthorize", null);
  const page = await openResume(host);
  const authorise = page.getByRole("button", { name: "一键完善" });
  for (const count of [1, 2]) {
    await authorise.click();
    await expect.poll(() => tokens(host)).toHaveLength(count);
    await host.pass(1000); // until then a tap counts as the second half of a double tap
  }
  await page.getByRole("button", { name: "林小夏" }).click();
  await page.locator("img[src*=zm_entry]").click();
  await expect.poll(() => tokens(host)).toHaveLength(3);
  await host.post("authorize_callback_notification", { isSuccess: true });
  await page.getByText("一键同步最新信息").waitFor();
  const [token] = await tokens(host);
  expect(await tokens(host)).toEqual([token, token, token]);
  expect(host.requests(cloudQuery)).toMatchObject([{ encryptedData: token }]);
});

test("what the cloud resume says differently reads well in any shape, and is saved as it came", async ({ host }) => {
  const rows = [
    { resumeColumn: "sex", resumeColumnDes: "性别", resumeType: 1, currentValue: "MALE", thirdValue: "FEMALE" },
    { resumeColumn: "name", resumeColumnDes: null, resumeType: null, currentValue: null, thirdValue: "小夏" },
    {
      resumeColumn: "edu",
      resumeColumnDes: "学校",
      resumeType: 3,
      currentValue: "{",
      thirdValue: '{"schoolName":"浙大"}',
    },
  ];
  await host.respond(cloudQuery, { isSame: true, seSameDiffList: rows });
  const page = await openResume(host);
  await page.getByRole("button", { name: "一键完善" }).click();
  const fetched = host.answered(cloudQuery);
  await expect.poll(() => host.calls("authorize.startAuthorize")).toHaveLength(1);
  await host.hide(); // by the host's own screen, which it leaves some time after it has told the outcome
  await host.choose("Authorise");
  await fetched;
  await host.show();
  const sheet = page.getByRole("dialog");
  await expect(sheet.getByRole("listitem")).toHaveText(["性别男替换为女确认", "替换为小夏确认", "学校替换为浙大确认"]);

  await host.setNetwork("absent");
  await sheet.getByText("一键确认").click();
  await host.toast("服务器错误，请稍后重试");
  await host.setNetwork("normal");
  await sheet.getByText("一键确认").click();
  await host.toast("同步成功");
  await expect(sheet).toHaveCount(0);
  const form = host.requests("/accountCenter/userResume/sesame/save/v2").at(-1);
  expect(JSON.parse(form?.seSameParam ?? "")).toEqual(rows);
});

test("entries to which the server gives no id can be edited all the same", async ({ host }) => {
  const page = await openResume(host, {
    partJobPractices: [{ enterpriseName: "湖畔书店" }],
    userEducation: { schoolName: "杭州二中", educationType: { key: "HIGH_SCHOOL", value: "高中/职高/技校" } },
  });
  const updates = ["/accountCenter/userSchoolPractice/update", "/accountCenter/userEducation/update/educationInfo"];
  for (const path of updates) await host.respond(path, true);
  const sheet = page.getByRole("dialog");
  for (const [entry, label, text] of [
    ["湖畔书店", "公司名称", "湖畔书店"],
    ["教育经历", "学校", "杭州二中"],
  ] as const) {
    await page.getByRole("button", { name: entry }).click();
    await expect(sheet.getByLabel(label)).toHaveValue(text);
    await sheet.getByText("保存").click();
    await host.toast("保存成功");
    await expect(sheet).toHaveCount(0);
  }
  expect(updates.flatMap((path) => host.requests(path))).toMatchObject([
    { enterpriseName: "湖畔书店", userSchoolPracticeId: "" },
    { schoolName: "杭州二中", userEducationId: "" },
  ]);
});

import type { Locator } from "@playwright/test";
import { expect, test } from "./stand_in_host";

const pageName = "mine/select_job_intention";
const savePath = "/accountCenter/userPreference/update/v1";

const group = (page: Locator, title: string) => page.locator("section").filter({ hasText: title });
const chosenIn = (groupOfTags: Locator) => groupOfTags.locator("[aria-pressed=true]");

async function addOwnJob(page: Locator, title: string): Promise<void> {
  await group(page, "行业职位").getByText("+").click();
  await page.getByPlaceholder("请输入最多6个字的行业职位").fill(title);
  await page.getByRole("dialog").getByText("保存").click();
  await expect(page.getByRole("dialog")).toHaveCount(0);
}

test("the user says which jobs to look for, also in own words", async ({ host }) => {
  const page = await host.open(pageName, { preferenceCityId: 33 });
  const jobs = group(page, "行业职位");
  await jobs.getByText("不限").click();
  await expect(chosenIn(jobs)).toHaveText(["不限"]);
  await addOwnJob(page, "宠物店员");
  await expect(chosenIn(jobs)).toHaveText(["宠物店员"]);

  const salary = group(page, "期望薪资");
  await salary.getByText("+").click();
  // Without scrolling to it first: the maximum would go along.
  await page.getByRole("option", { name: "1000" }).first().dispatchEvent("click");
  await page.getByText("确定").click();
  await expect(chosenIn(salary)).toHaveText(["1000-1000以上元/天"]);
  await group(page, "哪种兼职").getByText("长期兼职").click();

  const answer = await host.hold(`**/api/*${savePath}`);
  const save = page.getByText("保存");
  await save.click();
  await expect(page.locator("[data-layer]")).toHaveCount(1);
  await host.back(); // out of the loading box, into which the next tap leads again
  await save.click();
  await expect(page.locator("[data-layer]")).toHaveCount(1);
  answer();
  await expect(host.module.locator(".page-container")).toHaveCount(0);
  const [form, ...others] = host.requests(savePath);
  expect(others).toEqual([]);
  expect(JSON.parse(form?.userPreferences ?? "")).toEqual([
    { preferenceId: 1, preferenceDesc: "你想做的行业职位", content: "宠物店员", custom: true },
    { preferenceId: 2, preferenceDesc: "期望薪资", content: "1000-1000以上元/天", custom: true },
    { preferenceId: 3, preferenceDesc: "兼职时间", content: "" },
    { preferenceId: 4, preferenceDesc: "工作城市", content: "杭州", custom: false },
  ]);
  expect(JSON.parse(form?.userQuestions ?? "")).toEqual([{ problemId: "1", answerId: "12" }]);
  await expect.poll(() => host.calls("editJobIntentionSuccess")).toHaveLength(1);
  await expect.poll(() => host.calls("ShowOneClickApplyPageNotif")).toHaveLength(1);
});

test("a choice that can't be saved stays, with the reason", async ({ host }) => {
  const page = await host.open(pageName);
  const save = page.getByText("保存");
  const jobs = group(page, "行业职位");
  await jobs.getByText("咖啡师").click();
  await save.click();
  await host.toast("至少选择1个行业哦");
  for (const job of ["服务员", "家教", "客服", "配送", "咖啡师", "活动执行"]) await jobs.getByText(job).click();
  await host.toast("最多选择5个行业哦");
  expect(host.requests(savePath)).toEqual([]);

  await host.respond(savePath, null, { success: false, msg: "今日修改次数已达上限" });
  await save.click();
  await host.toast("今日修改次数已达上限");
  await host.page.unrouteAll();
  await host.setNetwork("absent");
  await save.click();
  await host.toast("更新失败~");
  await expect(chosenIn(jobs)).toHaveCount(5);
});

test("a load that fails can be repeated or left", async ({ host }) => {
  await host.setNetwork("failing");
  const page = await host.open(pageName);
  await host.toast("接口请求失败");
  await expect(page).toContainText("服务器君累趴下啦");
  await host.setNetwork("normal");
  await host.respond("/accountCenter/userPreference/query/v1", "misshapen");
  await page.getByText("重新加载").click();
  await host.toast("接口请求失败");
  await host.page.unrouteAll();
  await page.getByText("重新加载").click();
  await expect(page).toContainText("你看重什么？");
  await page.getByLabel("返回").click();
  await expect(host.module.locator(".page-container")).toHaveCount(0);
});

/*
 * Follows a user across several pages in one test and checks the bare start page in the other. The
 * long journey depends on its order: applying and saving happen on the job page, and each step
 * back uncovers that page again for what follows.
 */
import { expect, test } from "./stand_in_host";

test("the project starts with the job square, on a phone that fits the window", async ({ page }) => {
  await page.setViewportSize({ width: 1280, height: 720 });
  await page.goto("/");
  await expect(page.frameLocator("#module").getByText("兼职广场")).toBeVisible();
  // A ratio of 1 asks for the whole phone, so one taller than the 720 pixels of the window fails.
  await expect(page.locator("#phone")).toBeInViewport({ ratio: 1 });
});

test("an application and a saved job are found wherever the user looks for them", async ({ host }) => {
  const job = await host.open("job/work_detail", { partJobId: "1106" });
  const title = "商场促销员";
  await expect(job.getByRole("heading", { name: title }).first()).toBeVisible();
  await job.getByRole("button", { name: "收藏" }).click();
  const bar = host.page.locator("#apply-bar");
  await bar.getByText("立即报名").click();
  await host.choose("Accepted");
  await expect(host.topPage).toContainText("报名成功");
  await host.back();

  const saved = await host.open("mine/collection");
  await expect(saved.locator("[data-index='0']")).toContainText(title);
  await host.back();
  await bar.getByText("已报名，查看进度").click();
  await expect(host.topPage).toContainText(`报名详情${title}`);
});

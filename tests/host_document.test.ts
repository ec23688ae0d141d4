import { readFileSync } from "node:fs";
import { expect, test } from "@playwright/test";

test("the host that its document begins with shows a page, opens others and closes the one that it is told to", async ({
  page,
}) => {
  const [, script] = /```js\n(.+?)```/s.exec(readFileSync("docs/host_port.md", "utf8")) ?? [];
  const modulePage = readFileSync("dist/index.html", "utf8");
  await page.route("**/small.html", (route) =>
    route.fulfill({ contentType: "text/html", body: modulePage.replace("<head>", `<head><script>${script}</script>`) }),
  );
  await page.goto("/small.html");
  const mine = page.getByText("林小夏").first();
  await expect(mine).toBeVisible();
  await page.getByText("我的收藏").click();
  await expect(page.getByText("元/小时").first()).toBeVisible();
  await expect(mine).toBeHidden();
  await page.getByRole("button", { name: "返回" }).click();
  await expect(mine).toBeVisible();

  await page.getByText("我的收藏").click();
  const pages = page.locator(".page-container");
  await expect(pages).toHaveCount(2);
  const ask = (method: string, argument: string) =>
    page.evaluate(`receive({ id: 1000, channel: "page_container", method: "${method}", argument: ${argument} })`);
  void ask("push", '{ arguments: { jumpKey: "MY_COLLECTION_PAGE" } }').catch(() => {});
  await expect(pages).toHaveCount(3);
  await ask("pop", "{ uniqueId: pages[1].uniqueId, arguments: {} }"); // the covered one
  await expect(pages).toHaveCount(2);
  await expect(mine).toBeHidden();
  for (const index of [1, 0]) await ask("pop", `{ uniqueId: pages[${index}].uniqueId, arguments: {} }`);
  await expect(pages).toHaveCount(1); // the tab stays
  await expect(mine).toBeVisible();
});

/*
 * Tests the gallery's dialogs and sheets, and the headings of two real ones: how taps, the back
 * key and drags close them, and what stays open beneath. The tests count the elements with the
 * role dialog, and the page containers where the page itself must go. The order of closing matters
 * throughout, because one gesture may take away one layer at most.
 */
import { expect, test } from "./stand_in_host";
import { drag } from "./touch";

test.use({ phone: { gallery: "yes" } });

test("one tap on a dialog's button counts, and closes only the dialog", async ({ host }) => {
  const page = await host.open("gallery/dialogs");
  await page.getByText("Two buttons").click();
  // Both clicks run in one go inside the page, with no time for the dialog to vanish between them.
  // The second must neither count nor reach the page.
  await page.getByRole("button", { name: "确定" }).evaluate((button: HTMLElement) => {
    button.click();
    button.click();
  });
  await expect(page.locator("output").first()).toHaveText("确");
  await expect(page.getByRole("dialog")).toHaveCount(0);
  await expect(page).toBeVisible();
  const clicks = async () =>
    (await host.tracked()).filter(({ positionId, type }) => positionId === "815528772245" && type === 2);
  await expect.poll(clicks).toHaveLength(1);
});

test("a screen reader calls each dialog by its heading", async ({ host }) => {
  const application = { mainPartJobApplyId: "5111", mainPartJobId: "1001" };
  for (const [route, pageArguments, name] of [
    ["mine/base_info_dialog_page", { sex: "OTHER" }, "完善基本信息"],
    ["apply/cert/applySuccess", application, "认证已通过，请及时联系商家入职"],
  ] as const) {
    const page = await host.open(route, pageArguments);
    await expect(page.getByRole("dialog")).toHaveAccessibleName(name);
  }
});

test("back closes the upper pop-up, then the lower one, then the page", async ({ host }) => {
  const page = await host.open("gallery/dialogs");
  await page.getByText("Two dialogs").click();
  await expect(page.getByRole("dialog")).toHaveCount(2);
  await host.back();
  // An array compares the whole list, so exactly the lower dialog is left.
  await expect(page.getByRole("dialog")).toHaveText([/下面的对话框/]);
  await host.back();
  await expect(page.getByRole("dialog")).toHaveCount(0);

  await page.getByText("View over the whole page").click();
  await page
    .getByText("关闭", { exact: true })
    .locator("..")
    .click({ position: { x: 5, y: 5 } });
  await expect(page.getByRole("dialog")).toBeVisible();
  // The tap beside the label left the view standing, this one on the view itself leaves it. The
  // single back below then removes the page, so no layer may have remained.
  await page.getByRole("dialog").click({ position: { x: 100, y: 200 } });
  await expect(page.getByText("left", { exact: true })).toBeVisible();

  await host.back();
  await expect(host.module.locator(".page-container")).toHaveCount(0);
});

test("a sheet can be dragged away, but a finger that scrolls it doesn't close it", async ({ host }) => {
  const page = await host.open("gallery/dialogs");
  const sheet = page.getByRole("dialog");
  await page.getByText("Sheet that can be dragged").click();
  // A ratio of 1 waits until the button is entirely in sight, so the drag doesn't meet a sheet
  // that is still coming in.
  await expect(sheet.getByRole("button")).toBeInViewport({ ratio: 1 });
  // The finger first goes up by 40 and then ends 200 below its start, as far down as in the second
  // drag. Only the start differs, and it must decide that this is scrolling.
  await drag(host, [
    [180, 500],
    [180, 460],
    [180, 700],
  ]);
  await host.pass(300); // a closed sheet would be gone by now
  await expect(sheet).toBeVisible();
  await drag(host, [
    [180, 500],
    [180, 700],
  ]);
  await expect(sheet).toHaveCount(0);
});

import type { Locator } from "@playwright/test";
import { expect, test } from "./stand_in_host";
import { drag } from "./touch";

test.use({ phone: { gallery: "yes", width: 320 } });

const wheel = (page: Locator, column: number) => page.getByRole("listbox").nth(column);
const chosen = (page: Locator) => page.getByRole("option", { selected: true });

test("a wheel that still spins when the user confirms counts as it stands", async ({ host }) => {
  const page = await host.open("gallery/pickers");
  await page.getByText("Province, city, district").click();
  await wheel(page, 1).getByText("宁波市").click();
  await wheel(page, 2).getByText("江北区").click();
  await expect(chosen(page)).toHaveText(["浙江省", "宁波市", "江北区"]);

  // In one go: the page hears of the movement only with the next frame.
  await wheel(page, 0).evaluate((rows) => {
    const scroller = rows.parentElement as HTMLElement;
    scroller.style.scrollSnapType = "none";
    scroller.scrollTop = 2.3 * 40;
    const buttons = [...document.querySelectorAll("button")];
    buttons.find(({ textContent }) => textContent === "确定")?.click();
  });
  await expect(page.getByText("上海市 上海市 黄浦区")).toBeVisible();
});

test("a wheel that was let go comes to rest on a row, and later columns follow", async ({ host }) => {
  const page = await host.open("gallery/pickers");
  await page.getByText("Year, month, day").click();
  await expect(chosen(page)).toHaveText(["1990", "1", "31"]);
  await page.getByText("确定").hover(); // once the sheet has risen
  const { x = 0, y = 0, width = 0 } = (await wheel(page, 1).locator("..").boundingBox()) ?? {};
  const phone = (await host.page.locator("#module").boundingBox()) ?? { x: 0, y: 0 };
  const middle = x + width / 2 - phone.x;
  const top = y - phone.y;
  const places: [number, number][] = [
    [middle, top + 160],
    [middle, top + 95],
  ];
  await drag(host, places, { rests: true });
  await expect(chosen(page)).toHaveText(["1990", "2", "28"]);
  await expect.poll(() => wheel(page, 1).evaluate((rows) => rows.parentElement?.scrollTop)).toBe(52);
  await page.getByText("确定").click();
  await expect(page.getByText("1990-2-28")).toBeVisible();
});

test("regions that can't be read are told; a region without districts can be chosen", async ({ host }) => {
  const page = await host.open("gallery/pickers");
  await host.answer("location.getAllRegionInfo", null, 1);
  await page.getByText("Province, city, district").click();
  await host.toast("服务器错误，请稍后重试");

  await host.answer("location.getAllRegionInfo", {
    provinceList: [{ provinceId: "1", name: "海南省" }],
    cityList: [{ townId: "2", provinceId: "1", alipayName: "三沙市" }],
  });
  await page.getByText("Province, city, district").click();
  await page.getByText("确定").click();
  await expect(page.locator("output").getByText("海南省 三沙市")).toBeVisible();
});

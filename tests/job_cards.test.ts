import { expect, test } from "./stand_in_host";
import { drag } from "./touch";

test.use({ phone: { gallery: "yes" } });

test("a card opens its job, its ranking opens the board", async ({ host }) => {
  const page = await host.open("gallery/jobs");
  const card = page.locator("[class*=card]", { hasText: "高考志愿填报助理" });
  await card.getByText("入选「下沙大学城热推榜」第8名").click();
  await expect(host.module.locator(".page-container")).toHaveCount(2);
  await host.back();
  await card.getByText("立即报名").click();
  await expect
    .poll(() => host.opened())
    .toMatchObject([{ jumpKey: "CIRCLE_RECOMMEND_JOBS" }, { jumpKey: "USER_PART_JOB_DETAIL_PAGE", partJobId: 1078 }]);
});

test("labels without room vanish, narrower ones after them show", async ({ host }) => {
  const page = await host.open("gallery/jobs");
  const shownIn = (title: string) =>
    page.locator("section", { hasText: title }).locator("span").filter({ visible: true });
  await expect(shownIn("Wrap, 1 lines")).toHaveText(["80", "190", "40"]);
  await expect(shownIn("Wrap, 2 lines")).toHaveText(["80", "190", "50", "70", "40"]);
});

test("banners turn by themselves; a tap opens the one in front", async ({ host }) => {
  const page = await host.open("gallery/jobs");
  const banners = page.locator("[class*=carousel]").first();
  await banners.scrollIntoViewIfNeeded();
  const indexes = async (type: number) =>
    (await host.tracked())
      .filter((event) => event.pointId === "6243" && event.type === type)
      .map((event) => (event.distinctFields as { index: number }).index);
  await expect.poll(async () => (await indexes(1)).slice(0, 2)).toEqual([1, 2]);
  await banners.click();
  await expect.poll(() => host.calls("push")).toHaveLength(1);
  const [tapped] = await indexes(2);
  await expect.poll(() => host.calls("push")).toMatchObject([{ arguments: { param: String(tapped) } }]);
});

test("a finger on a banner turns it to the side, and scrolls the page", async ({ host }) => {
  const page = await host.open("gallery/jobs");
  const banners = page.locator("[class*=carousel]").first();
  await banners.scrollIntoViewIfNeeded();
  const phone = (await host.page.locator("#module").boundingBox()) ?? { x: 0, y: 0 };
  const place = async () => {
    const { x, y } = (await banners.boundingBox()) ?? { x: 0, y: 0 };
    return { x: x - phone.x, y: y - phone.y };
  };
  const { x, y } = await place();
  const shown = () =>
    banners.locator("[data-shown]").evaluate((dot) => [...(dot.parentNode?.children ?? [])].indexOf(dot));

  await expect.poll(shown).toBe(1); // turned by itself
  await drag(host, [
    [x + 20, y + 60],
    [x + 150, y + 62],
  ]);
  await expect.poll(shown).toBe(0);
  expect((await place()).y).toBe(y);
  await drag(host, [
    [x + 20, y + 60],
    [x + 22, y + 180],
  ]);
  await expect.poll(async () => (await place()).y).toBeGreaterThan(y + 50);
});

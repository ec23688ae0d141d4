import { expect, test } from "./stand_in_host";
import { tapQuickly } from "./touch";

const detail = "/mall/goods/app/detail";

test("goods with options are ordered once all are chosen, and only once", async ({ host }) => {
  const page = await host.open("activity/goods_detail", { goodsId: 301 });
  const buy = page.getByRole("button", { name: "立即兑换" });
  await buy.click();
  await page.getByRole("radio", { name: "湖水绿" }).click();
  await page.getByRole("button", { name: "确认" }).click();
  await host.toast("请选择商品参数~");
  await page.getByRole("radio", { name: "两只装" }).click();
  await page.getByRole("button", { name: "确认" }).click();
  await expect(page).toContainText("已选择：湖水绿,两只装");
  await expect.poll(() => host.opened()).toMatchObject([{ jumpKey: "USER_GOODS_CONFIRM_ORDER_PAGE" }]);
  const [{ strSpecSend, detailJson } = {}] = await host.opened();
  expect(JSON.parse(`${strSpecSend}`)).toEqual([{ 颜色: "湖水绿" }, { 规格: "两只装" }]);
  expect(JSON.parse(`${detailJson}`)).toMatchObject({ id: 301, price: 9.9 });

  const loadedAnew = host.answered(detail);
  await host.choose("Close");
  await loadedAnew;
  await expect(page).toContainText("已选择：湖水绿,两只装");
  await host.open("activity/goods_detail", { goodsId: 302 });
  await tapQuickly(host.topPage.getByRole("button", { name: "立即兑换" }), 3);
  await expect.poll(() => host.opened()).toHaveLength(2);
});

test("too few coins lead to where they are earned, and buy the goods once there are enough", async ({ host }) => {
  const account = "/drinkCenter/primary/user/memberAccount";
  await host.respond(account, { memberCoin: 299 });
  const page = await host.open("activity/goods_detail", { goodsId: 301 });
  await host.hold("**/api/*/plate/general/module/list"); // who sees the tasks is asked to stay
  await page.getByRole("button", { name: "金币不足，去赚金币" }).click();
  await expect.poll(() => host.opened()).toMatchObject([{ jumpKey: "USER_ZELVO_PAGE" }]);
  await expect.poll(() => host.calls("hide")).toHaveLength(1);
  await host.page.unroute(`**/api/*${account}`);
  await host.back();
  await expect(page.getByRole("button", { name: "立即兑换" })).toBeVisible();
});

test("a flash sale can be noted, begins, and takes an open choice away", async ({ host }) => {
  await host.page.clock.install();
  const page = await host.open("activity/goods_detail", { goodsId: 401, seckill: 1 });
  await expect(page).toContainText("距离开始还剩");
  await page.getByRole("button", { name: "提醒我" }).click();
  await host.choose("Allow");
  await host.toast("设置提醒成功");
  await page.getByRole("button", { name: /预约成功.*01:5\d:\d\d 后开抢/ }).click();
  await host.toast("您已经预约成功啦");

  const sale = { id: 401, coin: 10, stock: 1, exchangeable: true, spec: '[{"field":"颜色","options":["红"]}]' };
  await host.respond(detail, { ...sale, seckill: { beginExpireTime: 0, endExpireTime: 60 } });
  await host.page.clock.fastForward("02:00:00");
  await page.getByText("请选择").click();
  await expect(page.getByRole("radio")).toBeVisible();
  await host.respond(detail, { ...sale, seckill: {} });
  await host.page.clock.fastForward("01:01");
  await expect(page.getByRole("button", { name: "已抢完，看看别的场次吧" })).toBeVisible();
  await expect(page.getByRole("radio")).toHaveCount(0);
});

test.describe("logged out", () => {
  test.use({ phone: { login: "no" } });

  test("the button leads to the login; lost goods can be loaded again", async ({ host }) => {
    await host.setNetwork("absent");
    const page = await host.open("activity/goods_detail", { goodsId: 303 });
    await expect(page).toContainText("网络君已失联");
    await host.setNetwork("normal");
    await page.getByRole("button", { name: "重新加载" }).click();
    await page.getByRole("button", { name: "立即兑换" }).click();
    await expect.poll(() => host.calls("login")).toHaveLength(1);
    expect(await host.opened()).toEqual([]);
  });
});

test("a flash-sale job is loaded again when its sale ends", async ({ host }) => {
  await host.page.clock.install();
  const page = await host.open("job/work_detail", { partJobId: "2007", seckill: 1 });
  await expect(page).toContainText("限时急招");
  await expect(page).toContainText("距离结束还剩");
  const asked = host.requests("/plate/general/flow/job_detail").length;
  await host.page.clock.fastForward("01:00:01");
  await expect.poll(() => host.requests("/plate/general/flow/job_detail").length).toBe(asked + 1);
});

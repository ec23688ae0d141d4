import { expect, test } from "./stand_in_host";

test("a prize is claimed once with an address, and every page knows of it", async ({ host }) => {
  const prizes = await host.open("mine/mine_award");
  await expect(prizes.getByRole("button", { name: "去领奖" }).first()).toBeVisible();
  await prizes.getByRole("button", { name: "去领奖" }).first().click();
  const address = host.topPage;
  await expect(address).toContainText("添加收货地址");

  await address.getByPlaceholder("请填写收货人姓名").fill("林小夏");
  await address.getByPlaceholder("请填写收货人手机号码").fill("1380013800");
  await address.getByRole("button", { name: "保存" }).click();
  await host.toast("请输入正确的手机号码");
  await address.getByPlaceholder("请填写收货人手机号码").fill("13800138000");
  await address.getByText("请选择").click();
  await address.getByText("确定", { exact: true }).click();
  await address.getByPlaceholder("如门牌号、小区、单元室等").fill("文三路 138 号");

  await host.page.route("**/mall/address/add", async (request) => {
    await request.fetch();
    await request.abort();
  });
  await address.getByRole("button", { name: "保存" }).click();
  await address.getByRole("dialog").getByText("保存", { exact: true }).click();
  await host.toast("添加地址失败");
  await host.page.route("**/prizeWin/receive", (request) => request.abort(), { times: 1 });
  await host.page.route("**/prizeWin/list", (request) => request.abort());
  await address.getByRole("button", { name: "保存" }).click();
  await address.getByRole("dialog").getByText("保存", { exact: true }).click();
  await host.toast("领取成功");
  await expect(host.module.locator(".page-container")).toHaveCount(1);
  expect(host.requests("/mall/address/add")).toHaveLength(1); // it was there already
  const claim = expect.objectContaining({ addressId: "901", prizeWinId: "701" });
  expect(host.requests("/markting/user/prizeWin/receive")).toEqual([claim, claim]); // the first one was lost
  await expect(prizes.getByRole("button", { name: "重新加载" })).toBeVisible();
  await host.page.unroute("**/prizeWin/list");
  await prizes.getByRole("button", { name: "重新加载" }).click();
  await expect(prizes.locator("header").filter({ hasText: "中奖时间" }).first()).toContainText("待发货");
});

test("a prize shows its way, and its number is copied only when it is there", async ({ host }) => {
  const order = await host.open("award/award_order_detail", { prizeWinId: 711 });
  await expect(order).toContainText("LS1420260518");
  await order.getByText("复制单号").click();
  await host.toast("复制成功");
  const code = await host.open("award/award_order_detail", { prizeWinId: "702" });
  await expect(code).toContainText("待发货");
  await expect(code.getByText("复制")).toHaveCount(1);
});

import { expect, type HostDriver, test } from "./stand_in_host";
import { drag } from "./touch";

const pay = (applyId: number) => ["partJob/apply_pay", { paramJson: JSON.stringify({ applyId }) }] as const;

/** Pays the fee of an application, goes back while nobody knows what came of it, and gives the application up. */
async function payAndCancel(host: HostDriver, button: string) {
  const signUp = await host.open("mine/sign_detail", { partJobApplyId: 5101 });
  const page = await host.open(...pay(5101));
  await page.getByText("确认支付").click();
  await expect.poll(() => host.calls("apply_pay")).toHaveLength(1);
  await host.back();
  await signUp.getByText(button, { exact: true }).click();
  const sheet = signUp.getByRole("dialog");
  await sheet.getByText("距离太远").click();
  await sheet.getByRole("button", { name: "取消报名" }).click();
  return signUp;
}

const cancellations = (host: HostDriver) => host.requests("/jobApplyCenter/applyUserApp/cancelApply");

test("a fee is paid once, and known to be paid before the server hears of it", async ({ host }) => {
  let answer = (_: unknown) => {};
  await host.answer("apply_pay", () => new Promise((resolve) => (answer = resolve)));
  const signUp = await host.open("mine/sign_detail", { partJobApplyId: 5101 });
  await expect(signUp).toContainText("去支付");
  await host.open(...pay(5101));
  const page = await host.open(...pay(5101));
  await page.getByText("微信支付").click();
  await page.getByText("确认支付").dblclick();
  await expect.poll(() => host.calls("apply_pay")).toEqual([{ applyId: 5101, payWay: 1 }]);
  answer(null);
  await expect.poll(() => host.opened()).toMatchObject([{ jumpKey: "USER_APPLY_SUCCESS" }]);
  const job = { event_params: { partJobId: "1843" } };
  await expect.poll(() => host.calls("apply_pay_notification")).toMatchObject([job]);
  await expect.poll(() => host.calls("apply_finish_event")).toMatchObject([job]);
  await expect(host.module.getByText("确认支付")).toHaveCount(0);

  const paid = await host.open("mine/sign_detail", { partJobApplyId: 5101 });
  await expect(paid).toContainText("已支付");
  await expect(paid).not.toContainText("待支付");
  const list = await host.open("mine/jobApplyRecords", { selectedIndex: 1 });
  await expect(list).toContainText("待录取");
  await expect(list).not.toContainText("待支付");
});

test("a payment of which nobody tells what came stands against another one until the user does", async ({ host }) => {
  await host.answer("apply_pay", () => new Promise(() => {}));
  const signUp = await payAndCancel(host, "取消");
  await signUp.getByText("再等等").click();
  await expect(signUp.getByRole("dialog")).toHaveCount(0);
  expect(cancellations(host)).toEqual([]);

  await host.page.evaluate(() => window.standInHost.reload());
  const page = await host.open(...pay(5101));
  await page.getByText("确认支付").click();
  await expect(page).toContainText("上次支付还没有结果");
  expect(await host.calls("apply_pay")).toHaveLength(1);
  await page.getByText("没有付款").click();
  await expect.poll(() => host.calls("apply_pay")).toHaveLength(2);
});

test("a payment that is made while the user is asked about it stands against giving it up", async ({ host }) => {
  let answer = (_: unknown) => {};
  await host.answer("apply_pay", () => new Promise((resolve) => (answer = resolve)));
  // The employer waits for the user already, who may pay later.
  await host.respond("/jobApplyCenter/applyUserApp/detail", {
    partJobApplyId: 5101,
    secondStatus: 30,
    partJob: { title: "图书馆整理员", memberType: 0 },
    failedReasons: ["距离太远"],
    userApplyOrderVO: { payStatusV1: 20, orderPayRemainTime: 900 },
  });
  const signUp = await payAndCancel(host, "取消报名");
  const unpaid = signUp.getByText("没有付款");
  await expect(unpaid).toBeVisible();
  answer(null);
  await expect(host.topPage).toContainText("报名成功");
  await host.page.evaluate(() => {
    const { pages } = window.standInHost;
    return pages.close(pages.top?.uniqueId ?? "");
  });
  await unpaid.click();
  await host.toast("支付结果确认中，请稍候");
  expect(cancellations(host)).toEqual([]);
});

test("an order that is given up, or runs out of time, closes its page", async ({ host }) => {
  let page = await host.open(...pay(5102));
  await expect(page).toContainText(/请在01:0[01]:\d\d/);
  await page.getByRole("button", { name: "取消订单" }).click();
  await host.setNetwork("absent");
  await page.getByText("确认取消", { exact: true }).click();
  await host.toast("数据获取异常");
  await host.setNetwork("normal");
  await expect(page.getByRole("dialog")).toHaveCount(0);
  await page.getByRole("button", { name: "取消订单" }).click();
  await page.getByText("确认取消", { exact: true }).click();
  await expect(host.module.locator(".page-container")).toHaveCount(0);

  page = await host.open(...pay(5103));
  await expect(page).toContainText("交易关闭");
  await expect.poll(() => host.opened()).toMatchObject([{ jumpKey: "APPLY_ORDER_PAGE" }]);
});

test.describe("on a small phone", () => {
  test.use({ phone: { width: 320 } });

  test("the heading rests below the bar or is gone, also on a page that is hardly longer than the screen", async ({
    host,
  }) => {
    const page = await host.open(...pay(5101));
    const heading = page.getByText("等待支付");
    await expect(heading).toBeVisible();
    const top = async () => (await heading.boundingBox())?.y ?? 0;
    const start = await top();
    const pull = (distance: number) =>
      drag(
        host,
        [
          [40, 400],
          [40, 400 - distance],
        ],
        { rests: true },
      );
    await pull(40);
    await expect.poll(top).toBe(start);
    await pull(80);
    await expect.poll(async () => start - (await top())).toBe(80);
  });
});

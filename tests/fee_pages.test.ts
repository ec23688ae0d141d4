import { expect, test } from "./stand_in_host";
import { drag } from "./touch";

const pay = (applyId: number) => ["partJob/apply_pay", { paramJson: JSON.stringify({ applyId }) }] as const;

test("a fee is paid once, and the page of the result follows", async ({ host }) => {
  let answer = (_: unknown) => {};
  await host.answer("apply_pay", () => new Promise((resolve) => (answer = resolve)));
  const page = await host.open(...pay(5101));
  await page.getByText("微信支付").click();
  await page.getByText("确认支付").click();
  await host.pass(400);
  await page.getByText("确认支付").click();
  await page.getByText("取消订单").click();
  await host.toast("支付结果确认中，暂时不能取消订单");
  await expect(page).not.toContainText("我再想想");
  await expect.poll(() => host.calls("apply_pay")).toEqual([{ applyId: 5101, payWay: 1 }]);
  answer(null);
  await expect.poll(() => host.opened()).toMatchObject([{ jumpKey: "USER_APPLY_SUCCESS" }]);
  const job = { event_params: { partJobId: "1843" } };
  await expect.poll(() => host.calls("apply_pay_notification")).toMatchObject([job]);
  await expect.poll(() => host.calls("apply_finish_event")).toMatchObject([job]);
});

test("a payment that the host never answers leaves the page usable", async ({ host }) => {
  const answers: ((data: unknown) => void)[] = [];
  await host.answer("apply_pay", () => new Promise((resolve) => answers.push(resolve)), 1);
  const page = await host.open(...pay(5101));
  await page.getByText("确认支付").click();
  await expect.poll(() => answers).toHaveLength(1);
  await host.setForeground(false);
  await host.setForeground(true);
  await expect(async () => {
    await page.getByText("确认支付").click();
    expect(answers).toHaveLength(2);
  }).toPass();
  // The host has had its time, and the server has said that nothing is paid.
  expect(host.requests("/jobApplyCenter/applyUserApp/apply/order/detail").length).toBeGreaterThan(1);

  answers[0]?.(null); // too late to say anything of the second payment
  expect(await host.calls("pop")).toEqual([]);
  answers[1]?.(null);
  await expect(host.module.locator(".page-container")).toHaveCount(0);
});

test("an order that is given up, or runs out of time, closes its page", async ({ host }) => {
  let page = await host.open(...pay(5102));
  await expect(page).toContainText(/请在01:0[01]:\d\d/);
  await page.getByText("取消订单").click();
  await host.setNetwork("absent");
  await page.getByText("确认取消", { exact: true }).click();
  await host.toast("数据获取异常");
  await host.setNetwork("normal");
  await page.getByText("重新加载").click(); // whether it was cancelled can't be told from the old order
  await page.getByText("取消订单").click();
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

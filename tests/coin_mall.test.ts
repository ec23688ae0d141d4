/*
 * Drives the coin_mall page in a browser and compares what a user sees with the requests that the
 * host has recorded: goods by category and order, a raffle paid with coins, and the balance. A
 * test opens the page through the host fixture, bends the answers with routes, `respond` or
 * `hold`, acts, and then reads texts, the raffle button's accessible name or the recorded
 * requests. The paths below name the endpoints for both purposes. A route or hold has to stand
 * before the step that sends its request, and the last group runs with a phone that is logged out.
 */
import type { Locator } from "@playwright/test";
import { scrolled, scrollUntil } from "./scrolling";
import { expect, test } from "./stand_in_host";
import { drag, tapQuickly } from "./touch";

test.use({ phone: { width: 320 } }); // where lengths of the design are no whole pixels

const goodsList = "/mall/goods/app/pageGoods";
const draw = "/activityCenter/activity/play/finish";
const raffle = "/plate/general/module/list";
const account = "/drinkCenter/primary/user/memberAccount";

const tab = (page: Locator, name: string) => page.getByRole("tab", { name });
/**
 * The button's name goes on with the number of draws left, as in "抽奖，剩余3次", so the pattern fixes
 * the beginning alone. The locator is looked up anew at each use and survives a changing count.
 */
const start = (page: Locator) => page.getByRole("button", { name: /^抽奖/ });

test("goods are browsed by category and order to their end", async ({ host }) => {
  const page = await host.open("coin_mall");
  await expect(page).toContainText("手工陶瓷马克杯");
  await expect(start(page)).toBeVisible(); // the raffle stands above the goods
  // Measured before the tap, because the tap itself moves the tabs.
  const { y: initialPlace = 0 } = (await tab(page, "箱包").boundingBox()) ?? {};
  await tab(page, "箱包").click();
  await expect(page).toContainText("大容量通勤书包");
  await expect(page).not.toContainText("手工陶瓷马克杯");
  // A function, so that expect.poll measures again on each try; a plain number would keep the
  // place of one moment.
  const place = async () => (await tab(page, "箱包").boundingBox())?.y ?? 0;
  await expect.poll(place).toBeLessThan(initialPlace - 200); // the categories have moved to the top
  await expect(page.locator("[data-pinned]")).toBeVisible();

  await page.getByRole("button", { name: "默认排序" }).click();
  await page.getByRole("button", { name: "价格排序" }).click(); // the open panel takes the other orders
  await page.getByRole("button", { name: "现金从高到低" }).click();
  await expect(page.getByRole("button", { name: "现金从高到低" })).toBeVisible();
  // Category and order must arrive in the same request. Earlier requests carry just one of the
  // choices or neither, hence the last one is read, again and again until it matches.
  const lastRequest = () => host.requests(goodsList).at(-1);
  await expect.poll(lastRequest).toMatchObject({ categoryId: "3", sortType: "5", sortMethod: "1" });
  // Both categories are scrolled to their end mark before the return to 箱包. The goods with index 0
  // must then be in view, so a category that is chosen again starts at its beginning and not where
  // either list was left.
  await scrollUntil(page, page.getByText("我是有底线的"));
  await tab(page, "全部").click();
  await scrollUntil(page, page.getByText("我是有底线的"));
  await tab(page, "箱包").click();
  await expect(page).not.toContainText("手工陶瓷马克杯");
  await expect(page.locator('[data-index="0"]')).toBeInViewport();

  // This category ends without the mark, and its tabs must return to exactly the place they had
  // before the first tap, not merely somewhere below the top.
  await tab(page, "美妆").click();
  await expect(page).toContainText("Nobnob上新中");
  await expect(page).not.toContainText("我是有底线的");
  await expect.poll(place).toBe(initialPlace);
});

test("the orders open below a white bar", async ({ host }) => {
  const page = await host.open("coin_mall");
  await expect(start(page)).toBeVisible();
  // Nothing has been scrolled yet, so it is the opening of the orders that must bring data-pinned.
  await page.getByRole("button", { name: "默认排序" }).click();
  await expect(page.locator("[data-pinned]")).toBeVisible();
});

test("the page follows a finger also from what moves by itself, or sideways, and stays where it was left", async ({
  host,
}) => {
  const page = await host.open("coin_mall");
  await expect(start(page)).toBeVisible();
  // Playwright measures boxes from the corner of the browser's main frame, whereas the places for
  // the drag count from the phone's corner. With the phone at (40, 20) and a control at (60, 300),
  // the finger starts at (30, 285) and ends at (30, 215).
  const phone = (await host.page.locator("#module").boundingBox()) ?? { x: 0, y: 0 };
  for (const control of [page.getByText("恭喜").first(), tab(page, "居家好物")]) {
    // Read anew for each control, as the drag before has left the page scrolled.
    const before = await scrolled(page);
    const { x, y } = (await control.boundingBox()) ?? phone;
    const [left, top] = [x - phone.x + 10, y - phone.y + 5];
    const places: [number, number][] = [
      [left, top],
      [left, top - 70],
    ];
    // The finger travels 70 px upwards, and more than 40 of them must arrive as scrolling. After
    // another 500 ms the place must be the same to the pixel, so neither a glide nor a snap may
    // follow.
    await drag(host, places, { rests: true });
    const after = await scrolled(page);
    expect(after).toBeGreaterThan(before + 40);
    await host.pass(500);
    expect(await scrolled(page)).toBe(after);
  }
});

test("a category that can't be loaded leaves the goods and their tab as they were", async ({ host }) => {
  const page = await host.open("coin_mall");
  await expect(page).toContainText("手工陶瓷马克杯");
  await host.setNetwork("absent");
  await tab(page, "箱包").click();
  await host.toast("服务器错误，请稍后重试");
  await expect(tab(page, "全部")).toHaveAttribute("aria-selected", "true");
  await expect(page).toContainText("手工陶瓷马克杯");
  // The same tab is tapped again: the failed choice must not count as the current one, or this tap
  // would change nothing.
  await host.setNetwork("normal");
  await tab(page, "箱包").click();
  await expect(page).not.toContainText("手工陶瓷马克杯");
});

test("goods don't wait for a raffle that never comes, and one that was lost is there when the user is back", async ({
  host,
}) => {
  // The handler neither answers nor aborts, which leaves the request open for as long as the route
  // stands.
  await host.page.route(`**/api/*${raffle}`, () => {});
  const page = await host.open("coin_mall");
  await expect(page).toContainText("手工陶瓷马克杯");
  await host.back();
  // Playwright asks the newest route first. This one aborts a single request and is then used up,
  // so later ones would fall to the silent route above until unroute removes it.
  await host.page.route(`**/api/*${raffle}`, (route) => route.abort(), { times: 1 });
  await host.open("coin_mall");
  await expect(page).toContainText("手工陶瓷马克杯");
  await expect(start(page)).toHaveCount(0);
  await host.page.unroute(`**/api/*${raffle}`);
  await host.answered(raffle);
  await host.hide();
  await host.show();
  await expect(start(page)).toBeVisible();
});

test("goods that are lost leave the user's coins and the raffle, and can be loaded again in their place", async ({
  host,
}) => {
  await host.page.route(`**/api/*${goodsList}`, (route) => route.abort());
  const page = await host.open("coin_mall");
  await expect(start(page)).toBeVisible();
  await expect(page).toContainText("1280");
  await page.getByRole("button", { name: "重新加载" }).click();
  await host.toast("服务器错误，请稍后重试");
  await expect(page).not.toContainText("Nobnob上新中");
  // The list is compared whole: one request for the opening and one for the button, both for page
  // 1. A retry that went on to page 2 would skip the lost goods.
  expect(host.requests(goodsList).map(({ pageNum }) => pageNum)).toEqual(["1", "1"]);
  await host.page.unroute(`**/api/*${goodsList}`);
  await page.getByRole("button", { name: "重新加载" }).click();
  await expect(page).toContainText("手工陶瓷马克杯");
});

test("each draw is paid once, stops on its prize and leads on", async ({ host }) => {
  const page = await host.open("coin_mall");
  await expect(page).toContainText("1280");
  // A draw costs 50 coins, 1280 - 50 = 1230. Had the four taps each been paid, 1080 would be left,
  // and the host would have recorded four requests.
  await tapQuickly(start(page), 4);
  const dialog = page.getByRole("dialog");
  await expect(dialog).toContainText("谢谢参与");
  await expect(page).toContainText("1230");
  expect(host.requests(draw)).toHaveLength(1);
  // The second and third draws start from within the dialog, which stays usable from one prize to
  // the next; the third prize offers the way to the awards.
  await dialog.getByRole("button", { name: "再抽一次" }).click();
  await expect(dialog).toContainText("金币已入账");
  await dialog.getByRole("button", { name: "再抽一次" }).click();
  await dialog.getByRole("button", { name: "去领奖" }).click();
  await expect(dialog).toHaveCount(0);
  await expect.poll(() => host.opened()).toMatchObject([{ jumpKey: "USER_MINE_AWARD_PAGE" }]);
});

test("whoever has left a draw while its reels rolled draws again by the next tap", async ({ host }) => {
  const page = await host.open("coin_mall");
  await start(page).click();
  // The fall from 3 to 2 shows that the draw is under way; hiding the page sooner could test a tap
  // that hadn't counted yet.
  await expect(start(page)).toHaveAccessibleName("抽奖，剩余2次");
  await host.hide();
  await host.pass(4000);
  await host.show();
  // One tap has to be enough. It must bring the second prize, so it may not be used up on ending
  // the first draw.
  await start(page).click();
  await expect(page.getByRole("dialog")).toContainText("金币已入账");
});

for (const fate of ["came", "was lost"]) {
  test(`whoever was away when the answer to his draw ${fate} hears of it before he pays again`, async ({ host }) => {
    const page = await host.open("coin_mall");
    // The request is fetched first in both cases, so the server has counted the draw. The fates
    // part only after the page is hidden: the answer is handed over or dropped.
    await host.page.route(`**/api/*${draw}`, async (route) => {
      const response = await route.fetch();
      await host.hide();
      await (fate === "came" ? route.fulfill({ response }) : route.abort());
    });
    await start(page).click();
    await expect(page).toBeHidden();
    await host.pass(5000);
    await host.show();
    // This tap must tell of the earlier draw instead of paying for another, which the single
    // recorded request confirms.
    await start(page).click();
    await host.toast("上次抽奖已完成，奖品可在“我的奖品”查看");
    expect(host.requests(draw)).toHaveLength(1);
  });
}

test("a draw itself tells how many are left", async ({ host }) => {
  const page = await host.open("coin_mall");
  await expect(start(page)).toHaveAccessibleName("抽奖，剩余3次");
  // The draws left are frequency less finishCnt, here 9 - 4 = 5, although the page was opened with
  // 3.
  await host.respond(draw, { frequency: 9, finishCnt: 4, prizeType: 2, prizeName: "现金" });
  await start(page).click();
  await page.getByRole("dialog").getByLabel("关闭").click();
  // The expectation would pass at its first match, so the pause gives a late update time to put
  // back another number.
  await host.pass(500);
  await expect(start(page)).toHaveAccessibleName("抽奖，剩余5次");
});

test("a mall that lies open at midnight has the draws of the new day", async ({ host }) => {
  // Installed before the page opens, so that its dates and timers run on this clock from the
  // start.
  await host.page.clock.install({ time: new Date("2026-05-18T23:58:00+08:00") });
  const page = await host.open("coin_mall");
  await host.respond(draw, { frequency: 3, finishCnt: 3, prizeType: 2, prizeName: "现金" });
  await start(page).click();
  await host.page.clock.runFor(5000);
  await page.getByRole("dialog").getByLabel("关闭").click();
  await expect(start(page)).toHaveAccessibleName("抽奖，剩余0次");
  // "03:00" means three minutes. After the 5 seconds above it is about 00:01:05 of the next day,
  // and the count goes from 3 - 3 = 0 back to 3 without a tap.
  await host.page.clock.runFor("03:00");
  await expect(start(page)).toHaveAccessibleName("抽奖，剩余3次");
});

test("a draw whose answer is lost isn't paid again, also when the user leaves the look-up", async ({ host }) => {
  const page = await host.open("coin_mall");
  // The order matters: the server takes the draw, then the look-up is blocked, and only then does
  // the page get its 504. Blocked later, the page could already have learned the outcome.
  await host.page.route(`**/api/*${draw}`, async (route) => {
    await route.fetch();
    await host.page.route(`**/api/*${raffle}`, (lookUp) => lookUp.abort());
    await route.fulfill({ status: 504, json: { code: 504, msg: "Gateway Timeout" } });
  });
  await start(page).click();
  await host.toast("活动太火爆啦，请再试一次吧");
  await expect(page).toContainText("1230");
  await host.page.unroute(`**/api/*${raffle}`);

  const answer = await host.hold(`**/api/*${raffle}`);
  // Both are taken before the tap: the promise so as not to miss the answer, the count because
  // earlier look-ups are recorded, too.
  const lookedUp = host.answered(raffle);
  const asked = host.requests(raffle).length;
  await start(page).click();
  await expect.poll(() => host.requests(raffle).length).toBeGreaterThan(asked);
  // The user leaves while the look-up still hangs. Its answer arrives afterwards, and the next tap
  // must still report the old draw, with 3 - 1 = 2 left.
  await host.back();
  answer();
  await lookedUp;
  await start(page).click();
  await host.toast("上次抽奖已完成，奖品可在“我的奖品”查看");
  expect(host.requests(draw)).toHaveLength(1);
  await expect(start(page)).toHaveAccessibleName("抽奖，剩余2次");
});

test("malls that lie on each other know the same draws", async ({ host }) => {
  await host.open("coin_mall");
  await start(await host.open("coin_mall")).click();
  await host.topPage.getByRole("dialog").getByLabel("关闭").click();
  await host.back();
  // Until the upper mall is gone, topPage could still mean that one, which knows of its own draw
  // anyway.
  await expect(host.module.locator(".page-container")).toHaveCount(1);
  await expect(start(host.topPage)).toHaveAccessibleName("抽奖，剩余2次");
  await expect(host.topPage).toContainText("1230");
  await start(host.topPage).click();
  await expect(host.topPage.getByRole("dialog")).toContainText("金币已入账");
});

test("coins are the server's figure, and too few lead to where they are earned", async ({ host }) => {
  await host.respond(account, { memberCoin: 30 });
  const page = await host.open("coin_mall");
  // Exact, since "30" is also part of "1230". The 30 coins are less than the 50 of a draw, so the
  // tap below must send no request for one.
  await expect(page.getByText("30", { exact: true })).toBeVisible();
  await start(page).click();
  const leave = page.getByRole("button", { name: "去赚金币" });
  await expect(leave).toBeVisible();
  expect(host.requests(draw)).toHaveLength(0);
  await host.hold(`**/api/*${raffle}`, '"groupId":1218'); // a page that still loads asks nobody to stay
  await leave.click();
  await expect.poll(() => host.opened()).toMatchObject([{ jumpKey: "USER_ZELVO_PAGE" }]);
  await expect(host.module.locator(".page-container")).toHaveCount(2);
  // The balance can't be refreshed on the way back, which leaves the page with its old figure of
  // 30. The tap must still lead to a draw, and 1280 - 50 = 1230 comes from the server.
  await host.page.route(`**/api/*${account}`, (route) => route.abort());
  await host.back();
  await expect(host.module.locator(".page-container")).toHaveCount(1);
  await host.page.unroute(`**/api/*${account}`);
  await start(page).click(); // sooner than the page knows of the new coins
  await expect(page.getByRole("dialog")).toContainText("谢谢参与");
  await expect(page).toContainText("1230");
});

test.describe("logged out", () => {
  // A nested use replaces the option as a whole, so the width of 320 from above doesn't hold here.
  test.use({ phone: { login: "no" } });

  test("whoever reads the goods gets the raffle after the login, too, and no finger feels it come", async ({
    host,
  }) => {
    const page = await host.open("coin_mall");
    await expect(page).toContainText("手工陶瓷马克杯");
    const finger: [number, number][] = [
      [180, 600],
      [180, 300],
    ];
    // The finger stays on the glass while the raffle's answer arrives. The button may not appear
    // until it is lifted, or the goods would jump under it.
    await drag(host, finger, { letGo: false });
    const place = () => page.locator("[data-index='0']").boundingBox();
    const before = await place();
    const answered = host.answered(raffle);
    await host.setLoggedIn(true);
    await answered;
    await host.pass(500);
    await expect(start(page)).toHaveCount(0);
    // The one place left is where the finger already lies, so it is lifted without moving.
    await drag(host, finger.slice(1)); // lets go
    await expect(start(page)).toHaveCount(1);
    // The raffle is inserted above the goods, so the scroll position must have grown by its height
    // to keep them where they were.
    await expect.poll(place).toEqual(before);
  });

  test("the mall shows its goods, and coins and raffle after the login", async ({ host }) => {
    const page = await host.open("coin_mall");
    await expect(page).toContainText("手工陶瓷马克杯");
    const tellBalance = await host.hold(`**/api/*${account}`);
    // Clicks from inside the page as soon as the button enters the document, sooner than a test
    // outside could. The observer is disconnected first, so that it clicks once.
    await page.evaluate((mall) => {
      const observer = new MutationObserver(() => {
        const button = mall.querySelector<HTMLElement>("[aria-label^=抽奖]");
        if (!button) return;
        observer.disconnect();
        button.click();
      });
      observer.observe(mall, { childList: true, subtree: true });
    });
    await page.getByRole("button", { name: "立即登录" }).click();
    await host.choose("Log in");
    await expect(page.getByText("--", { exact: true })).toBeVisible(); // not the 0 of nobody
    tellBalance();
    await expect(start(page)).toBeVisible();
    await expect(page).toContainText("1280");
    await host.pass(700); // taps that were on their way pay for nothing
    expect(host.requests(draw)).toHaveLength(0);
    await tab(page, "箱包").click();
    await expect(page).not.toContainText("手工陶瓷马克杯");
    // Logging out takes the balance away but must leave the chosen category.
    await host.setLoggedIn(false);
    await expect(page).toContainText("登录可兑换商品和现金");
    await expect(tab(page, "箱包")).toHaveAttribute("aria-selected", "true");
  });
});

/*
 * Measures pages in a real layout, where sizes depend on the width of the phone. One part probes
 * what a finger would hit around each button, on several pages and two widths. The others look at
 * the built style sheet, at a field above the keyboard, and at long amounts on the narrowest
 * phone. The measuring functions run inside the browser, so they can use only what is passed to
 * them or defined within them.
 */
import { readdirSync, readFileSync } from "node:fs";
import { expect, test } from "./stand_in_host";

/** What answers to less than 40 by 40 units around its middle, among all that is in full view. */
function smallTaps(page: Element): string[] {
  // The 40 units shrink with a narrow window: at 375 pixels the limit is 38, at 320 it is 34.1
  // less 2, about 32.1.
  const finger = Math.min(40, (40 * innerWidth) / 375) - 2; // what lies between two pixels may lose one at each side
  const tappable = "button, input, [role=button], [data-tap]";
  const tapped = (x: number, y: number) => document.elementFromPoint(x, y)?.closest(tappable);
  return [...page.querySelectorAll(tappable)].flatMap((element) => {
    const { left, top, right, bottom, width, height } = element.getBoundingClientRect();
    const [x, y] = [left + width / 2, top + height / 2];
    const takes = (tapX: number, tapY: number) => {
      const target = tapped(tapX, tapY);
      // Either may contain the other, so that a button within a tappable row counts for both.
      return Boolean(target && (element.contains(target) || target.contains(element)));
    };
    // Probes three pixels inside each edge. What is covered or cut off there is left out, as its
    // size can't be judged.
    const isInView =
      [left + 3, right - 3].every((edge) => takes(edge, y)) && [top + 3, bottom - 3].every((edge) => takes(x, edge));
    // Nearer than 20 pixels to the window's edge the probing would end at the edge, and report a
    // large button as small.
    if (!isInView || Math.min(x, innerWidth - x, y, innerHeight - y) < 20) return [];
    const reach = (stepX: number, stepY: number) => {
      let steps = 0;
      // Walks outwards pixel by pixel while the tap still lands here, so that an enlarged tap area
      // counts beyond the visible box.
      while (steps < finger && takes(x + stepX * (steps + 1), y + stepY * (steps + 1))) steps++;
      return steps;
    };
    // The 1 is the middle itself. 15 steps to either side make 31, which is too small even at a
    // width of 320.
    const area = [reach(-1, 0) + reach(1, 0) + 1, reach(0, -1) + reach(0, 1) + 1];
    return Math.min(...area) < finger ? [`${element.outerHTML.slice(0, 100)}: ${area.join(" x ")}`] : [];
  });
}

for (const width of [320, 375] as const) {
  test.describe(`on a phone ${width} wide`, () => {
    test.use({ phone: { width } });

    test("whatever can be tapped is large enough for a finger", async ({ host }) => {
      for (const [route, pageArguments, text] of [
        ["activity/goods_detail", { goodsId: 301, seckill: 0 }, "规格"],
        ["mine/base_info_dialog_page", { sex: "OTHER" }, "自由职业"],
        ["mine/sign_detail", { partJobApplyId: 5002 }, "取消面试"],
        ["mine/jobApplyRecords", { selectedIndex: 0 }, "联系商家"],
        ["job/work_detail", { partJobId: "1001" }, "职位要求"],
        ["coin_mall", null, "我的订单"],
      ] as const) {
        const page = await host.open(route, pageArguments);
        await expect(page).toContainText(text);
        // Polled until nothing is reported, as late content may still move things; the route names
        // the page in a failure.
        await expect.poll(() => page.evaluate(smallTaps), route).toEqual([]);
      }
    });
  });
}

test("iPhones are told to leave the size of texts alone, in the one way that they know", () => {
  const [sheet] = readdirSync("dist/assets").filter((file) => file.endsWith(".css"));
  const isTold = readFileSync(`dist/assets/${sheet}`, "utf8").includes("-webkit-text-size-adjust:");
  expect(isTold).toBe(true);
});

test.describe("on a narrow phone", () => {
  test.use({ phone: { width: 320 } });

  test("an address is seen while it is typed", async ({ host }) => {
    const page = await host.open("mine/shipping_address");
    const field = page.getByPlaceholder("如门牌号");
    await field.click();
    await host.page.locator("#phone").evaluate((phone) => {
      phone.style.height = "308px"; // the keyboard takes the rest
    });
    // Scrolling and measuring are repeated together, since the layout may still be adapting to the
    // lower height. A missing button counts as 0, which fails the comparison and leads to another
    // try.
    await expect(async () => {
      await field.evaluate((element) => element.scrollIntoView({ block: "nearest" })); // as phones do it
      const { y = 0, height = 0 } = (await field.boundingBox()) ?? {};
      const button = await page.getByRole("button", { name: "保存" }).boundingBox();
      expect(y + height).toBeLessThan(button?.y ?? 0);
    }).toPass({ timeout: 20_000 });
  });

  test("long amounts are small, and whole", async ({ host }) => {
    const account = { success: true, data: { coinAmount: "12345678", totalMoney: "12345678.90" } };
    await host.respond("/plate/general/module/list", [{ groupId: 1119, dataJson: JSON.stringify(account) }]);
    const page = await host.open("activity/make_money");
    for (const [amount, next] of [
      ["12345678金币", "兑换"],
      ["12345678.90元", "提现"],
    ] as const) {
      // Measures the text itself, as its element's box may end elsewhere than the digits do.
      const textEnd = await page.getByText(amount).evaluate((element) => {
        const text = document.createRange();
        text.selectNodeContents(element);
        return text.getBoundingClientRect().right;
      });
      const { left, right } = await page
        .getByText(next, { exact: true })
        .evaluate((element) => element.getBoundingClientRect().toJSON());
      expect(textEnd).toBeLessThanOrEqual(left);
      expect(right).toBeLessThanOrEqual(320);
    }
  });
});

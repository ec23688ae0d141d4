/*
 * Checks how raw server records turn into button labels, price texts and groups of options. The
 * records go through readGoods first, so the tests cover the reading of fields together with the
 * rules built on it.
 */
import { describe, expect, it, test } from "vitest";
import type { SalePhase } from "#activity/flash_sale/sale_count_down";
import type { JsonMap } from "#json/json_safety";
import { bottomBarStateOf } from "./bottom_bar_state";
import { readGoods } from "./records";

/**
 * Goods that can be had for 100 coins. Each row of the table overrides just the fields it is
 * about.
 */
const onSale = { stock: 3, exchangeable: true, activityType: 1, coin: 100 };

// The columns are the overridden fields, the user's coins, the sale phase and the expected label.
// Balances of 99 and 100 pin the boundary: exactly enough suffices. The rows with activityType 3
// and 4 differ in the price that counts: 50 coins are too few for the regular 100, but enough for
// the saleCoin of 5.
test.each<[JsonMap, number | null, SalePhase | null, string]>([
  [{}, 100, null, "立即兑换"],
  [{}, null, null, "立即兑换"],
  [{}, 99, null, "金币不足，去赚金币"],
  [{ coin: 0, price: 9 }, 0, null, "立即购买"],
  [{ activityType: 3, saleCoin: 5 }, 50, null, "金币不足，去赚金币"],
  [{ activityType: 4, saleCoin: 5 }, 50, null, "立即兑换"],
  [{ stock: null }, 100, null, "已售罄"],
  [{ onSale: 0 }, 100, null, "已售罄"],
  [{ exchangeable: null }, 0, null, "已兑换"],
  [{ stock: 0 }, 100, "willBegin", "提醒我"],
  [{ seckill: { setNotice: true } }, 100, "willBegin", "预约成功"],
  [{}, 99, "willBegin", "金币不足，去赚金币"],
  [{}, 100, "going", "立即抢购"],
  [{ stock: 0 }, 100, "going", "已抢完"],
  [{ exchangeable: false }, 100, "going", "已兑换"],
  [{}, 0, "finished", "已抢完，看看别的场次吧"],
])("goods with %j for a user with %j coins, sale %s: %s", (fields, coins, phase, label) => {
  expect(bottomBarStateOf(readGoods({ ...onSale, ...fields }), coins, phase).label).toBe(label);
});

describe("goods", () => {
  it("name their price in coins, yuan, or both", () => {
    const priceOf = (fields: JsonMap) => readGoods(fields).currentPrice;
    expect(priceOf({ price: 10, coin: 120 })).toBe("120+10.0元");
    expect(priceOf({ price: 9.9 })).toBe("9.9元");
    expect(priceOf({ coin: 300 })).toBe("300");
    expect(priceOf({})).toBe("0元");
    // The sale values replace both regular ones, and a salePrice of 0 is left out of the text.
    expect(priceOf({ price: 10, coin: 120, activityType: 2, salePrice: 0, saleCoin: 60 })).toBe("60");
  });

  it("take their choices from the text, else from the list, without groups that offer nothing", () => {
    const size = { field: "尺码", options: ["M"] };
    const groupsOf = (fields: JsonMap) => readGoods(fields).specOptions?.map(({ field }) => field);
    const spec = JSON.stringify([size, { field: "", options: ["x"] }, { field: "颜色", options: [] }]);
    // The text wins over the list, so 旧 is absent. Of its three groups, one has no name and one no
    // options, which leaves 尺码.
    expect(groupsOf({ spec, specOptions: [{ field: "旧", options: ["x"] }] })).toEqual(["尺码"]);
    // Text that can't be parsed doesn't throw; the list takes over.
    expect(groupsOf({ spec: "no JSON", specOptions: [size] })).toEqual(["尺码"]);
  });
});

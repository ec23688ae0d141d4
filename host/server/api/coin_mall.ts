/*
 * Serves the coin mall from 47 goods that are computed once when the module loads, so lists and
 * details agree from request to request. `special` lays its own fields over single goods, in the
 * list as in the detail. The detail can add a flash sale, whose times count from the session's
 * first look and whose reminder flag comes from `reminders`. An order only takes coins from the
 * user; stock and sales figures stay as they are.
 */
import type { Feature } from "../answer";
import { perSession, type Session } from "../session";
import { userOf } from "../user/user";
import { reminders } from "./activity";

const categories = ["居家好物", "数码配件", "箱包", "礼品卡券", "美妆个护"].map((name, index) => ({
  id: index + 1,
  name,
}));

/** In the order of the sample pictures, with their category. */
const kinds = [
  { category: 1, names: ["手工陶瓷马克杯 380ml", "带盖保温咖啡杯", "釉下彩早餐杯"] },
  { category: 2, names: ["真无线蓝牙耳机 长续航", "降噪入耳式耳机", "运动蓝牙耳机"] },
  { category: 3, names: ["轻便防泼水双肩包", "大容量通勤书包", "帆布学生背包"] },
  { category: 2, names: ["4G 学生手机 128GB", "百元备用手机", "大字体长辈手机"] },
  { category: 4, names: ["神秘惊喜礼盒", "零食大礼包 12 件", "开学文具礼盒"] },
];

const firstId = 301;

/**
 * Everything follows from the index. Index 5 has id 306, the first kind with its second name,
 * price 0, 300 coins and, as the one exception, no stock.
 */
const mallGoods = Array.from({ length: 47 }, (_, index) => {
  const kind = kinds[index % kinds.length]!;
  // The 500 in `coin` keeps goods from costing nothing at all: at index 17 the price is 0 and the
  // third coin value applies, which would otherwise be 0 too.
  return {
    id: firstId + index,
    category: kind.category,
    title: kind.names[Math.floor(index / kinds.length) % kind.names.length]!,
    indexImg: `/pictures/goods/${index}.webp`,
    price: [9.9, 0, 19, 29.9][index % 4]!,
    coin: [300, 800, index % 4 === 1 ? 500 : 0, 1200, 5600][index % 5]!,
    stock: index === 5 ? 0 : 120 - index,
    tags: ["包邮,七天无理由", "包邮", "", "新品,官方自营,次日发货"][index % 4]!,
    sold: (index * 37) % 101,
  };
});

type MallGoods = (typeof mallGoods)[number];

/**
 * Lower ranks come first, hence the minus that puts the best-selling goods on top. A `sortMethod`
 * of 1 turns the order round.
 */
const sorts: Record<string, (goods: MallGoods) => number> = {
  1: ({ id }) => id,
  2: ({ sold }) => -sold,
  3: ({ sold }) => sold % 13,
  5: ({ price }) => price,
};

const spec = JSON.stringify([
  {
    field: "颜色",
    options: ["珊瑚红", "湖水绿", "雾霾蓝"],
    images: Object.fromEntries(
      ["珊瑚红", "湖水绿", "雾霾蓝"].map((colour, index) => [colour, [{ url: `/pictures/goods/${index * 5}.webp` }]]),
    ),
  },
  { field: "规格", options: ["单只装", "两只装", "四只礼盒装"] },
]);

/**
 * In seconds, so `saleOf` multiplies by 1000 before adding to a time from `Date.now()`.
 */
const minute = 60;

/** Seconds from the first look at the sales until each begins and ends, by goods. */
const sales: Record<number, [begin: number, end: number]> = {
  401: [2 * 60 * minute, 3 * 60 * minute],
  402: [20, 10 * minute],
  403: [0, 90 * minute],
  404: [0, 0],
};

/**
 * The clock of all sales in a session starts when one of them is first asked for, not when the
 * host starts.
 */
const firstLook = perSession(() => Date.now());

/**
 * Goods without an entry are on sale for 90 minutes from the first look. Goods 402, seen 5 seconds
 * after it, have 15 seconds until the beginning and 595 until the end. Rounding up keeps a
 * countdown above 0 until its time is reached, and times gone by give 0.
 */
function saleOf(id: number, session: Session) {
  const [begin, end] = sales[id] ?? [0, 90 * minute];
  const beginTime = firstLook(session) + begin * 1000;
  const secondsUntil = (time: number) => Math.max(0, Math.ceil((time - Date.now()) / 1000));
  return {
    id,
    title: "整点秒杀",
    beginTime,
    beginExpireTime: secondsUntil(beginTime),
    endExpireTime: secondsUntil(firstLook(session) + end * 1000),
    setNotice: reminders(session).has(String(id)),
  };
}

/** What the list says of goods at a reduced price. */
const onSale = { saleType: 2, promotionStock: 20 };

/** What makes single goods different from the others in the mall. */
const special: Record<number, object> = {
  301: { spec, activityType: 1, visitDesc: "春节期间仓库放假，2月20日起按下单顺序陆续发货，感谢你的耐心等待" },
  302: { price: 0, coin: 800, visitDesc: "每人限兑一件" },
  303: { price: 39, coin: 0, activityType: 2, salePrice: 19.9, saleCoin: 200, ...onSale },
  304: { activityType: 3, salePrice: 9.9, saleCoin: 100, leftTime: 30_000 },
  305: { coin: 600, activityType: 4, salePrice: 0, saleCoin: 200, leftTime: 3_600_000, ...onSale },
  307: { exchangeable: false },
};

/** The `activityType` of goods that cost `salePrice` and `saleCoin` now. */
const reducedPrices = [2, 4];

export const coinMall: Feature = {
  paths: {
    "/mall/goods/app/category/first": () => categories,

    "/mall/goods/app/pageGoods": ({ categoryId, pageNum, pageSize, sortType = "1", sortMethod }) => {
      const rankOf = sorts[sortType] ?? sorts[1]!;
      const direction = sortMethod === "1" ? -1 : 1;
      // `filter` has made a new array, so sorting leaves `mallGoods` in order of id, which the
      // detail needs to find goods by position. Equal ranks keep that order.
      const found = mallGoods
        .filter(({ category }) => categoryId === "0" || category === Number(categoryId))
        .sort((one, other) => (rankOf(one) - rankOf(other)) * direction);
      // With pages of 20, page 2 takes positions 20 to 39 and is not the end; page 3 would reach
      // to 60, gets the remaining 7 and is.
      const end = Number(pageNum) * Number(pageSize);
      const results = found.slice(end - Number(pageSize), end).map((goods) => ({ ...goods, ...special[goods.id] }));
      return { results, isEnd: end >= found.length };
    },

    /** The host's own page has ordered and paid the goods. */
    "/sample/order": ({ detailJson = "{}" }, session) => {
      const { activityType, coin = 0, saleCoin = 0 } = JSON.parse(detailJson);
      // Goods 305, of type 4, cost their 200 `saleCoin` instead of 600. The defaults of 0 keep a
      // missing field from turning the user's coins into NaN.
      userOf(session).coins -= reducedPrices.includes(activityType) ? saleCoin : coin;
    },

    "/mall/goods/app/detail": ({ goodsId, seckill }, session) => {
      const id = Number(goodsId);
      // Ids past the last goods wrap round: 401 borrows the goods at position 6 but keeps its own
      // id for `special` and `saleOf`. An id that gives no valid position falls back to the first
      // goods.
      const index = (id - firstId) % mallGoods.length;
      const { title, price, coin, stock } = mallGoods[index] ?? mallGoods[0]!;
      // Steps by the number of kinds so that all pictures show the same kind: position 6 gets 6,
      // 11 and 16 as banners, then 21, 26 and 31.
      const picture = (number: number) => `/pictures/goods/${index + number * kinds.length}.webp`;
      // The order of the spreads matters: `special` overrides the defaults, and a flash sale
      // overrides both.
      return {
        id,
        title,
        price,
        coin,
        stock,
        exchangeable: true,
        onSale: 1,
        activityType: 1,
        bannerImgs: [0, 1, 2].map(picture).join(),
        detailImgs: [3, 4, 5].map(picture).join(),
        sendTimeDesc: "下单后 48 小时内发货",
        newArrivalDesc: "每周五上午 10 点上新",
        freightDesc: "全国包邮，偏远地区除外",
        returnDesc: "签收后 7 天内无理由退换",
        ...special[id],
        ...(seckill === "1" && {
          price: 59,
          coin: 800,
          activityType: 2,
          salePrice: 9.9,
          saleCoin: 100,
          stock: 8,
          seckill: saleOf(id, session),
        }),
      };
    },
  },
};

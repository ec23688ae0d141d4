/*
 * Answers the requests with which a user earns and spends coins: signing in, the raffle, watched
 * videos and reminders of flash sales. Coins, prizes and the sign-in flag live on the user from
 * `userOf`, while the counters of raffles, videos and the doubling are kept by session in `store`.
 * The handlers under `paths` change this state and the groups read it, so a page has to ask again
 * after an action to show the new standing. The mall reads the same `reminders` that are set here.
 */
import { type Answer, type Feature, refuse } from "../answer";
import { perSession } from "../session";
import { prizeTypes } from "../user/prizes";
import { userOf } from "../user/user";

/**
 * The sign-in always stands at this day of the seven, whatever the date. The reward, the doubling
 * and the status of each day in `plays` follow from it.
 */
const today = 3;
/**
 * Grows by 5 coins a day: 20 on day 1, 30 on day 3, 50 on day 7.
 */
const signInReward = (day: number) => 15 + day * 5;
const raffleCost = 50;
const videoReward = 30;
/** Of those in the early check-in. */
const mostVideos = 3;

const signInDoubling = signInReward(today);

const store = perSession(() => ({ hasDoubled: false, raffles: 0, videos: 0 }));

/** Coins and money are there at once, goods must be claimed; the last one is none. */
const prizes = [
  { name: "陶瓷马克杯", prizeType: prizeTypes.goods, price: "39" },
  { name: "蓝牙耳机", prizeType: prizeTypes.goods, price: "129" },
  { name: "双肩背包", prizeType: prizeTypes.goods, price: "159" },
  {
    name: "10金币",
    prizeType: prizeTypes.coins,
    price: "0.1",
    image: "/images/coin_mall/coin_mall_coin_icon.svg",
  },
  { name: "谢谢参与", prizeType: prizeTypes.none, price: "0" },
].map((prize, index) => ({
  prizeId: index + 1,
  desc: prize.name,
  image: `/pictures/goods/${index}.webp`,
  ...prize,
}));

/** What the user draws, one after the other. */
const draws = [4, 3, 1];

export const ad = { adSource: 1, adType: 2, extra: "", positionId: "sample-video", userId: "20260418" };

/** What the user has earned, for all pages that show it. */
export const assets: Answer = (_form, session) => {
  const { isNewcomer, coins, hasSignedIn } = userOf(session);
  return { isNewcomer, money: "12.50", coinAmount: coins, totalMoney: "86.30", signCoin: "20", sign: hasSignedIn };
};

export const newcomer: Answer = (_form, session) => {
  const { isNewcomer, hasSignedIn } = userOf(session);
  return {
    newComer: isNewcomer,
    day: 1,
    targetMoney: "8.8",
    myMoney: hasSignedIn ? "1.88" : "0",
    signMoney: "1.88",
    sign: hasSignedIn,
    canWithdraw: false,
  };
};

/** The videos that pay coins on the money-making page. */
export const videoTask = { coinAmount: 30, totalCnt: 5 };

/** The plays of the sign-in (activity 2220) and of the raffle (2225). */
export const plays: Answer = ({ activityId }, session) => {
  const { isNewcomer, hasSignedIn } = userOf(session);
  const { hasDoubled, raffles } = store(session);
  if (String(activityId) === "2225") {
    // The winners are paired with the first three prizes by position, so at least as many prizes
    // as names must stand at the front of the list.
    const winners = ["林**", "陈**", "周**"].map((userName, index) => ({ ...prizes[index], userName }));
    return [
      {
        playTemplateId: 15,
        playId: 15,
        frequency: 3,
        finishCnt: raffles,
        frequencyType: 2,
        raffleCoinCost: raffleCost,
        rafflePrizeList: prizes,
        raffleWinList: winners,
      },
    ];
  }
  // With `today` at 3, days 1 and 2 have status 1, day 3 gets it once the user has signed in, and
  // days 4 to 7 stay at 0. Only the seventh entry can carry the gift, and not for newcomers:
  // spreading `false` adds no fields.
  const signDetailList = Array.from({ length: 7 }, (_, index) => ({
    day: index + 1,
    reward: signInReward(index + 1),
    status: index + 1 < today || (index + 1 === today && hasSignedIn) ? 1 : 0,
    ...(index === 6 && !isNewcomer && { hasPrize: true, prizeName: "神秘礼包", prizeImage: "/pictures/goods/2.webp" }),
  }));
  return [
    { playTemplateId: 14, playId: 14, signDay: today, signCycleExpireDate: "6月30日", signDetailList },
    {
      playTemplateId: 13,
      playId: 13,
      frequency: 1,
      finishCnt: hasDoubled ? 1 : 0,
      reward: String(signInDoubling),
      status: hasDoubled ? 1 : 0,
      adDetail: { ...ad, positionId: "sample-doubling" },
    },
  ];
};

/** Banners of a page, each page with pictures of its own. */
export const banners =
  (kind: "banners" | "entrances", count: number, first = 0): Answer =>
  () =>
    Array.from({ length: count }, (_, index) => ({
      title: `活动${index + 1}`,
      image: `/pictures/${kind}/${first + index}.webp`,
      groupResourceId: first + index,
      jumpKey: "USER_STATIC_PAGE",
      param: JSON.stringify([{ key: "targetUrl", value: `https://example.com/activity/${first + index}` }]),
    }));

/** The flash sales of which the user wants to be reminded. */
export const reminders = perSession(() => new Set<string>());

export const activity: Feature = {
  paths: {
    "/activityCenter/activity/play/finish": ({ activityId }, session) => {
      const user = userOf(session);
      if (activityId === "2225") {
        // Refused before anything changes, so a user with 49 coins keeps them and the raffle count
        // stays as it was.
        if (user.coins < raffleCost) return refuse("金币不足", 102010);
        user.coins -= raffleCost;
        const finishCnt = ++store(session).raffles;
        // The count is raised first, so the first raffle reads `draws[0]`. That is 4, the entry
        // without a prize; the second gives the 10 coins, the third the earphones, and the fourth
        // starts over. The numbers in `draws` are positions in `prizes`, not prize ids, which are
        // one higher.
        const { prizeId, prizeType, name, image, price } = prizes[draws[(finishCnt - 1) % draws.length]!]!;
        // The amount repeats the 10 in the prize's name, so the two must change together. Coins
        // are credited at once and also listed among the user's prizes by the next line; the entry
        // without a prize does neither.
        if (prizeType === prizeTypes.coins) user.coins += 10;
        if (prizeType !== prizeTypes.none) user.prizes.add({ prizeType, name, image, price, prizeDesc: "抽奖获得" });
        const prize = { prizeId, prizeType, prizeName: name, prizeImage: image };
        return { ...prize, frequency: 3, finishCnt, frequencyType: 2, status: 1 };
      }
      // Every activity but 2225 ends here and pays the reward of `today`, 30 coins. Only 2220 also
      // sets the flag that `assets`, `newcomer` and `plays` show as signed in.
      const reward = signInReward(today);
      user.coins += reward;
      if (activityId === "2220") user.hasSignedIn = true;
      return { reward, status: 1, frequency: 1, finishCnt: 1 };
    },
    /** The host's advertisements tell the server themselves that one was watched to its end. */
    "/sample/watched": ({ positionId }, session) => {
      const plays = store(session);
      // Other advertisements pay nothing here. The flag is set with the payment, so reporting the
      // doubling video again adds no second 30 coins.
      if (positionId !== "sample-doubling" || plays.hasDoubled) return;
      plays.hasDoubled = true;
      userOf(session).coins += signInDoubling;
    },
    "/activityCenter/activity/play/data": (_form, session) => ({
      playId: 16,
      frequency: mostVideos,
      finishCnt: store(session).videos,
      reward: String(videoReward),
      adDetail: ad,
    }),
    "/activityCenter/activity/play/finish/query": (_form, session) => {
      userOf(session).coins += videoReward;
      // Counted up before it is read, so the answer includes this video; `play/data` shows the
      // same counter.
      return { reward: videoReward, frequency: mostVideos, finishCnt: ++store(session).videos };
    },
    "/drinkCenter/primary/user/memberAccount": (_form, session) => ({ memberCoin: userOf(session).coins }),
    "/resourceLogistics/seckill/notice/set": ({ id = "" }, session) => void reminders(session).add(id),
  },
  groups: {
    1119: assets,
    1141: (_form, session) => ({ ...videoTask, finishCnt: userOf(session).watchedVideos }),
    1140: newcomer,
    1215: newcomer,
    1216: plays,
    1074: banners("banners", 3), // "mine" tab
    1219: banners("entrances", 4), // tasks that pay coins
  },
};

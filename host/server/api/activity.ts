import { type Answer, type Feature, refuse } from "../answer";
import { perSession, type Session } from "../session";

const today = 3;
const signInReward = (day: number) => 15 + day * 5;
const raffleCost = 50;
const videoReward = 30;
const mostVideos = 3;

const signInDoubling = signInReward(today);

const store = perSession(() => ({
  coins: 1280,
  isNewcomer: false,
  hasSigned: false,
  hasDoubled: false,
  raffles: 0,
  videos: 0,
}));

/** Coins and money are there at once, goods must be claimed; the last one is none. */
const prizes = [
  { name: "陶瓷马克杯", prizeType: 3 },
  { name: "蓝牙耳机", prizeType: 3 },
  { name: "双肩背包", prizeType: 3 },
  { name: "10金币", prizeType: 1, image: "/images/coin_mall/coin_mall_coin_icon.svg" },
  { name: "谢谢参与", prizeType: 0 },
].map((prize, index) => ({
  prizeId: index + 1,
  desc: prize.name,
  image: `/pictures/goods/${index}.webp`,
  ...prize,
}));

/** What the user draws, one after the other. */
const draws = [4, 3, 1];

export const ad = { adSource: 1, adType: 2, extra: "", positionId: "sample-video", userId: "20260418" };

/** What the user has, and has done for it. */
export const earner: (session: Session) => { coins: number; isNewcomer: boolean; hasSigned: boolean } = store;

/** What the user has earned, for all pages that show it. */
export const assets: Answer = (_form, session) => {
  const { coins, hasSigned } = store(session);
  return { isNewcomer: false, money: "12.50", coinAmount: coins, totalMoney: "86.30", signCoin: "20", sign: hasSigned };
};

export const newcomer: Answer = (_form, session) => {
  const { isNewcomer, hasSigned } = store(session);
  return {
    newComer: isNewcomer,
    day: 1,
    targetMoney: "8.8",
    myMoney: hasSigned ? "1.88" : "0",
    signMoney: "1.88",
    sign: hasSigned,
    canWithdraw: false,
  };
};

export const videoTasks: Answer = () => ({ coinAmount: 30, totalCnt: 5, finishCnt: 2 });

/** The plays of the sign-in (activity 2220) and of the raffle (2225). */
export const plays: Answer = ({ activityId }, session) => {
  const { isNewcomer, hasSigned, hasDoubled, raffles } = store(session);
  if (String(activityId) === "2225") {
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
  const signDetailList = Array.from({ length: 7 }, (_, index) => ({
    day: index + 1,
    reward: signInReward(index + 1),
    status: index + 1 < today || (index + 1 === today && hasSigned) ? 1 : 0,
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
      const user = store(session);
      if (activityId === "2225") {
        if (user.coins < raffleCost) return refuse("金币不足", 102010);
        user.coins -= raffleCost;
        const { prizeId, prizeType, name, image } = prizes[draws[user.raffles++ % draws.length]!]!;
        if (prizeType === 1) user.coins += 10;
        const prize = { prizeId, prizeType, prizeName: name, prizeImage: image };
        return { ...prize, frequency: 3, finishCnt: user.raffles, frequencyType: 2, status: 1 };
      }
      const reward = signInReward(today);
      user.coins += reward;
      if (activityId === "2220") user.hasSigned = true;
      return { reward, status: 1, frequency: 1, finishCnt: 1 };
    },
    /** The host's advertisements tell the server themselves that one was watched to its end. */
    "/sample/watched": ({ positionId }, session) => {
      const user = store(session);
      if (positionId !== "sample-doubling" || user.hasDoubled) return;
      user.hasDoubled = true;
      user.coins += signInDoubling;
    },
    "/activityCenter/activity/play/data": (_form, session) => ({
      playId: 16,
      frequency: mostVideos,
      finishCnt: store(session).videos,
      adDetail: ad,
    }),
    "/activityCenter/activity/play/finish/query": (_form, session) => {
      const user = store(session);
      user.coins += videoReward;
      return { reward: videoReward, frequency: mostVideos, finishCnt: ++user.videos };
    },
    "/drinkCenter/primary/user/memberAccount": (_form, session) => ({ memberCoin: store(session).coins }),
    "/resourceLogistics/seckill/notice/set": ({ id = "" }, session) => void reminders(session).add(id),
  },
  groups: {
    1119: assets,
    1141: videoTasks,
    1140: newcomer,
    1215: newcomer,
    1216: plays,
    1074: banners("banners", 3), // "mine" tab
    1219: banners("entrances", 4), // tasks that pay coins
  },
};

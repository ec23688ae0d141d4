import { type Feature, refuse } from "../answer";
import { perSession, type Session } from "../session";

const stake = 500;

/** The user's way through the challenge: each refresh of the page after an action shows the next standing. */
const challenge = perSession(() => ({ coins: 1280, buttonStatus: 2, days: 12, share: 0 }));

const names = ["林**", "陈**", "周**", "许**", "何**"];
const deeds = ["打卡成功，瓜分1288金币", "报名了明天的挑战", "连续打卡7天", "手气最佳，瓜分6666金币"];

function detail(session: Session) {
  const { coins, buttonStatus, share } = challenge(session);
  return {
    status: 1,
    buttonStatus,
    payAmount: stake,
    userCoinAmount: coins,
    rewardPoolAmount: 523000,
    rewardMin: 800,
    rewardAmountGrand: 6666,
    todayRewardAmount: share,
    todayRewardAmountGrand: share > 0 ? 1 : 0,
    bulletList: names.map((name, index) => ({
      bulletContent: `${name}${deeds[index % deeds.length]}`,
      headImg: `/pictures/people/${index}.webp`,
    })),
  };
}

const movements = Array.from({ length: 34 }, (_, index) => ({
  type: index % 2,
  greenBeanCount: index % 2 ? String(stake) : String(800 + ((index * 137) % 900)),
  createTime: `2026-05-${String(18 - Math.floor(index / 2)).padStart(2, "0")} ${index % 2 ? "21:08" : "12:00"}`,
}));

export const earlyCheckIn: Feature = {
  paths: {
    "/activityCenter/punchCard/coin/card/detail": (_form, session) => detail(session),
    "/activityCenter/punchCard/coin/paid": (_form, session) => {
      const user = challenge(session);
      if (user.coins < stake) return refuse("金币不足");
      Object.assign(user, { coins: user.coins - stake, buttonStatus: 3 });
      return null;
    },
    "/activityCenter/punchCard/coin/punch": (_form, session) => {
      Object.assign(challenge(session), { buttonStatus: 6, days: challenge(session).days + 1 });
      return null;
    },
    /** Moves the day on by hand: from applying to the morning, the noon and the next day. */
    "/sample/next_time_of_day": (_form, session) => {
      const user = challenge(session);
      if (user.buttonStatus === 6) Object.assign(user, { buttonStatus: 7, share: 1288, coins: user.coins + 1288 });
      else Object.assign(user, { buttonStatus: user.buttonStatus === 3 ? 5 : 2, share: 0 });
      return user;
    },
    "/activityCenter/punchCard/mygrade": (_form, session) => ({
      coinAmount: challenge(session).coins,
      greenBeanGet: 15460,
      punchSuccessDays: challenge(session).days,
    }),
    "/activityCenter/punchCard/mygrade/info": ({ pageNum = "1", pageSize = "20" }) => {
      const first = (Number(pageNum) - 1) * Number(pageSize);
      const results = movements.slice(first, first + Number(pageSize));
      return { results, isEnd: first + results.length >= movements.length };
    },
  },
};

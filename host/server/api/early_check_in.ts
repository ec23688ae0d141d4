/*
 * Plays through a daily check-in challenge in which the user stakes coins and wins a share. The
 * standing is kept by session in `challenge`, and its `buttonStatus` goes from 2 to 3 on paying,
 * to 5 when the day moves on, to 6 on checking in, then to 7 with the winnings and back to 2.
 * Coins change through `moveCoins` alone, which keeps the user's balance and the list of movements
 * in step.
 */
import { type Feature, refuse } from "../answer";
import { perSession, type Session } from "../session";
import { timeText } from "../time_text";
import { userOf } from "../user/user";

const stake = 500;
const wonShare = 1288;

/**
 * Newest first, alternating between winnings at even positions and stakes at odd ones. Position 0
 * falls on day 18 at noon, 1 and 2 on day 17 in the evening and at noon, and the last, 33, on day
 * 1; many more entries would run below day 1.
 */
const movements = Array.from({ length: 34 }, (_, index) => ({
  type: index % 2,
  greenBeanCount: index % 2 ? String(stake) : String(800 + ((index * 137) % 900)),
  createTime: `2026-05-${String(18 - Math.ceil(index / 2)).padStart(2, "0")} ${index % 2 ? "21:08" : "12:00"}`,
}));

/** The user's way through the challenge: each refresh of the page after an action shows the next standing. */
const challenge = perSession(() => ({ buttonStatus: 2, days: 12, share: 0, won: 15460, movements: [...movements] }));

/** Coins that the user wins, or, below zero, stakes. */
function moveCoins(amount: number, session: Session): void {
  userOf(session).coins += amount;
  const movement = { type: amount < 0 ? 1 : 0, greenBeanCount: String(Math.abs(amount)) };
  // Put in front because the list runs from new to old. Each challenge starts with a copy of
  // `movements`, so this does not reach the shared array.
  challenge(session).movements.unshift({ ...movement, createTime: timeText(Date.now()) });
}

const names = ["林**", "陈**", "周**", "许**", "何**"];
const deeds = ["打卡成功，瓜分1288金币", "报名了明天的挑战", "连续打卡7天", "手气最佳，瓜分6666金币"];

function detail(session: Session) {
  const { buttonStatus, share } = challenge(session);
  return {
    status: 1,
    buttonStatus,
    payAmount: stake,
    userCoinAmount: userOf(session).coins,
    rewardPoolAmount: 523000,
    punchBeginTime: "06:00",
    punchEndTime: "10:00",
    rewardTime: "12:00",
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

export const earlyCheckIn: Feature = {
  paths: {
    "/activityCenter/punchCard/coin/card/detail": (_form, session) => detail(session),
    "/activityCenter/punchCard/coin/paid": (_form, session) => {
      // Checked before the stake is taken, so a refusal leaves coins, movements and status
      // untouched.
      if (userOf(session).coins < stake) return refuse("金币不足");
      moveCoins(-stake, session);
      challenge(session).buttonStatus = 3;
      return null;
    },
    "/activityCenter/punchCard/coin/punch": (_form, session) => {
      Object.assign(challenge(session), { buttonStatus: 6, days: challenge(session).days + 1 });
      return null;
    },
    /** Moves the day on by hand: from applying to the morning, the noon and the next day. */
    "/sample/next_time_of_day": (_form, session) => {
      const day = challenge(session);
      if (day.buttonStatus === 6) {
        // Only a day with a check-in pays. `won` grows by the whole share, from 15460 to 16748 the
        // first time, without subtracting the stake.
        moveCoins(wonShare, session);
        Object.assign(day, { buttonStatus: 7, share: wonShare, won: day.won + wonShare });
      } else {
        // From 3 the day moves to 5; every other status, including a 5 without a check-in, returns
        // to 2. The share is cleared so that `detail` shows no reward for the new day.
        Object.assign(day, { buttonStatus: day.buttonStatus === 3 ? 5 : 2, share: 0 });
      }
      return null;
    },
    "/activityCenter/punchCard/mygrade": (_form, session) => ({
      coinAmount: userOf(session).coins,
      greenBeanGet: challenge(session).won,
      punchSuccessDays: challenge(session).days,
    }),
    "/activityCenter/punchCard/mygrade/info": ({ pageNum = "1", pageSize = "20" }, session) => {
      const { movements } = challenge(session);
      const first = (Number(pageNum) - 1) * Number(pageSize);
      const results = movements.slice(first, first + Number(pageSize));
      // The 34 movements of a new session fill a first page of 20 and a second of 14, where 20 +
      // 14 reaches the length and ends the list.
      return { results, isEnd: first + results.length >= movements.length };
    },
  },
};

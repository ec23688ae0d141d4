import { AdDetailBean } from "#bridge/ad_detail";
import { jsonToDouble, jsonToInt, jsonToString } from "#json/json_safety";
import { boolOrNull, idOrNull, intOrNull, list, listOf, object, record, textOrNull } from "#json/record";

export class ExtraFieldBean extends record({
  cycleType: intOrNull,
  cycleDays: intOrNull,
  dayLimit: listOf(jsonToInt),
  browserSeconds: textOrNull,
  icon: textOrNull,
  title: textOrNull,
  rewards: listOf(jsonToDouble),
}) {}

/** One day of the sign-in calendar. */
export class SignDetailListBean extends record({
  reward: textOrNull,
  /** Counted from 1. */
  day: intOrNull,
  /** 0 until the user has signed in. */
  status: intOrNull,
  /** Whether the day brings a gift in place of coins. */
  hasPrize: boolOrNull,
  prizeId: idOrNull,
  prizeType: intOrNull,
  prizeName: textOrNull,
  prizeImage: textOrNull,
}) {}

/** A prize of the raffle. */
export class RafflePrizeList extends record({
  prizeId: idOrNull,
  prizeType: intOrNull,
  name: textOrNull,
  desc: textOrNull,
  image: textOrNull,
}) {}

/** Somebody who has won in the raffle. */
export class RaffleWinList extends record({
  prizeId: idOrNull,
  prizeType: intOrNull,
  name: textOrNull,
  userName: textOrNull,
  image: textOrNull,
}) {}

/** One play of an activity: a sign-in calendar, a rewarded video, a raffle, a task. */
export class TalvorActivityEntity extends record({
  pageId: idOrNull,
  activityId: idOrNull,
  componentId: idOrNull,
  ranks: intOrNull,
  extraField: object(ExtraFieldBean),
  finishCnt: intOrNull,
  frequency: intOrNull,
  frequencyType: intOrNull,
  playId: idOrNull,
  /** One of `playTemplates`. */
  playTemplateId: idOrNull,
  reward: textOrNull,
  rewardAuto: boolOrNull,
  rewardType: intOrNull,
  status: intOrNull,
  ad: boolOrNull,
  adDetail: object(AdDetailBean),
  browserSeconds: intOrNull,
  partJobIds: listOf(jsonToString),
  /** The day of the sign-in calendar that is today. */
  signDay: intOrNull,
  signCycleExpireDate: textOrNull,
  raffleCoinCost: intOrNull,
  signDetailList: list(SignDetailListBean),
  rafflePrizeList: list(RafflePrizeList),
  raffleWinList: list(RaffleWinList),
}) {}

/** What a finished play has brought, and how often it may still be finished. */
export class ActivityStatusEntity extends record({
  finishCnt: intOrNull,
  frequency: intOrNull,
  frequencyType: intOrNull,
  reward: textOrNull,
  rewardType: intOrNull,
  status: intOrNull,
  prizeId: idOrNull,
  prizeType: intOrNull,
  prizeName: textOrNull,
  prizeImage: textOrNull,
}) {}

interface Counts {
  finishCnt: number | null;
  frequency: number | null;
}

/** How often a play may still be finished in its period. */
export function timesLeft({ finishCnt, frequency }: Counts): number {
  return Math.max(0, (frequency ?? 0) - (finishCnt ?? 0));
}

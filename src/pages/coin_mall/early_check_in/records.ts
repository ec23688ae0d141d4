import { intOrNull, list, numOrNull, record, textOrNull } from "#json/record";

/** What another user has just done in the challenge. */
export class PunchUserBean extends record({ bulletContent: textOrNull, headImg: textOrNull }) {}

/** The challenge of the day, and where the user stands in it. */
export class ClockDetailEntity extends record({
  /** The most that a share of tomorrow's pool may be, and the least. */
  rewardAmountGrand: intOrNull,
  rewardMin: intOrNull,
  rewardPoolAmount: intOrNull,
  /** What it costs to take part. */
  payAmount: intOrNull,
  /** Times of the day: when users may clock in, and when they get their shares. */
  punchBeginTime: textOrNull,
  punchEndTime: textOrNull,
  rewardTime: textOrNull,
  userCoinAmount: intOrNull,
  /** Missing while the challenge is out of order. */
  status: intOrNull,
  /** What the user has got of today's pool. */
  todayRewardAmount: intOrNull,
  /** 1 when nobody got more. */
  todayRewardAmountGrand: intOrNull,
  bulletList: list(PunchUserBean),
  /** One of `standings`. */
  buttonStatus: intOrNull,
}) {}

/** Where a user stands in the challenge. */
export const standings = {
  newcomer: 1,
  canApply: 2,
  applied: 3,
  appliedToo: 4,
  canClockIn: 5,
  clockedIn: 6,
  shared: 7,
  missed: 8,
} as const;

/** Those in which the user can take part in the next one. */
export const openStandings: readonly number[] = [
  standings.newcomer,
  standings.canApply,
  standings.clockedIn,
  standings.shared,
  standings.missed,
];

/** The user's record in the challenge. */
export class MyRecordDetailEntity extends record({
  greenBeanGet: numOrNull,
  coinAmount: numOrNull,
  punchSuccessDays: numOrNull,
}) {}

/** Coins that were staked or won. */
export class PunchGradeVOsBean extends record({
  createTime: textOrNull,
  greenBeanCount: textOrNull,
  /** 1 when the user has staked them. */
  type: numOrNull,
}) {}

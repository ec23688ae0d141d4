import { jsonToInt } from "#json/json_safety";
import {
  any,
  bool,
  boolOrNull,
  idOrNull,
  int,
  intOrNull,
  list,
  listOf,
  numOrNull,
  record,
  text,
  textOrNull,
} from "#json/record";

/** The coins that the user gets today for looking at jobs. */
export class EarnMoneyCoinEntity extends record({
  /** Coins for all jobs of the day, and those already earned. */
  totalMoney: textOrNull,
  currentMoney: textOrNull,
  totalCnt: intOrNull,
  currentCnt: intOrNull,
  /** The jobs that have paid today. */
  partJobIds: listOf(idOrNull),
  /** Seconds after which a user who does nothing is reminded of the coins. */
  noticeSeconds: intOrNull,
  browserSeconds: intOrNull,
  jobBtnContent: textOrNull,
}) {
  get remainingCoins(): number {
    return Math.max(0, jsonToInt(this.totalMoney) - jsonToInt(this.currentMoney));
  }

  /** Whether both amounts are whole numbers, as an announcement of the exact amount needs them. */
  get isExact(): boolean {
    return /^\d+$/.test(this.totalMoney ?? "0") && /^\d+$/.test(this.currentMoney ?? "0");
  }

  get isDone(): boolean {
    return (this.currentCnt ?? 0) >= (this.totalCnt ?? 0);
  }
}

const taskFields = {
  type: intOrNull,
  title: textOrNull,
  subTitle: textOrNull,
  image: textOrNull,
  /** Coins for each time. */
  coinAmount: intOrNull,
  showCnt: boolOrNull,
  totalCnt: intOrNull,
  finishCnt: intOrNull,
  coinStatus: intOrNull,
  /** Coins for all times of the day together. */
  rewardCoin: intOrNull,
  btnContext: textOrNull,
};

export class CoinTaskList extends record(taskFields) {
  get isDone(): boolean {
    return (this.finishCnt ?? 0) >= (this.totalCnt ?? 0);
  }

  /** The coins that it still pays today; all that it has paid once it is done. */
  get coins(): number {
    if (this.isDone) return this.rewardCoin ?? 0;
    return (this.coinAmount ?? 0) * ((this.totalCnt ?? 0) - (this.finishCnt ?? 0));
  }

  /** "2/5" */
  get progress(): string {
    return `${this.finishCnt ?? 0}/${this.totalCnt ?? 0}`;
  }
}

export class WelfareTaskList extends record(taskFields) {}

export const videoTaskType = 10;

/** The tasks of the day. */
export class MakeMoneyWelfareEntity extends record({
  welfareTaskList: list(WelfareTaskList),
  coinTaskList: list(CoinTaskList),
  currentTime: intOrNull,
  windowTimeCoin: intOrNull,
}) {
  /** The videos that pay coins; the last one counts should there be several. */
  get videoTask(): CoinTaskList | null {
    return this.coinTaskList?.filter(({ type }) => type === videoTaskType).pop() ?? null;
  }
}

export const bubbleTaskTypes = { browseJobs: 2, watchVideo: 4, authorizeResume: 9, checkInEarly: 10 } as const;

/** One coin bubble over the header's picture. */
export class BubbleListBean extends record({
  iconShow: boolOrNull,
  /** The coins in it. */
  rewardDesc: textOrNull,
  show: boolOrNull,
  /** One of `bubbleTaskTypes`. */
  taskType: intOrNull,
  title: textOrNull,
}) {}

export class BubbleListEntity extends record({
  bubbleList: list(BubbleListBean),
  earnings: numOrNull,
  energyNum: intOrNull,
}) {
  /** The later one counts should there be two for a task. */
  bubbleOf(taskType: number): BubbleListBean | null {
    return this.bubbleList?.filter((bubble) => bubble.taskType === taskType).pop() ?? null;
  }
}

/** What the mascot says. */
export class BubbleContentListBean extends record({
  id: idOrNull,
  noticeContent: textOrNull,
  noticeImg: textOrNull,
}) {}

export class BubbleDialogEntity extends record({
  bubbleContentList: list(BubbleContentListBean),
  dialog: listOf(text),
  /** Seconds between two texts. */
  intervalsTime: numOrNull,
  isLogin: boolOrNull,
  isNewcomer: boolOrNull,
  /** Seconds that a text stays. */
  showTime: numOrNull,
}) {}

/** Somebody who has just got money. */
export class AppSignGuideTipsItemEntity extends record({ headImg: text, name: text, money: text }) {}

/** The invitation to sign in for whoever is no newcomer. */
export class AppSignGuideEntity extends record({
  signCoin: int,
  totalSignCoin: text,
  isNewcomer: bool,
  firstSign: bool,
  isLogin: bool,
  /** Whether the user has signed in today. */
  sign: bool,
  users: list(AppSignGuideTipsItemEntity),
}) {}

/** The invitation for newcomers. */
export class NewerWelfareGuideEntity extends record({
  newComer: bool,
  day: int,
  targetMoney: text,
  myMoney: text,
  signMoney: text,
  /** Whether the newcomer signs in like all others by now. */
  sign: bool,
  canWithdraw: bool,
}) {}

/** Both are there, whatever the server sends: who isn't known to have signed in is led to it. */
export class NewerUnionEntity extends record({
  appSignGuideVO: (value) => AppSignGuideEntity.fromJson(value),
  newComerEntranceVO: (value) => NewerWelfareGuideEntity.fromJson(value),
}) {}

export class NewerSignInEntity extends record({ money: text }) {}

/** A paid survey of an outside provider. */
export class SurveysBean extends record({
  statistics_rating_avg: intOrNull,
  /** Its length in minutes. */
  loi: intOrNull,
  quality_score: textOrNull,
  /** In yuan. */
  payout: textOrNull,
  href_new: textOrNull,
  type: textOrNull,
  score: textOrNull,
  top: intOrNull,
  statistics_rating_count: intOrNull,
  details: intOrNull,
  id: textOrNull,
  href: textOrNull,
  conversion_rate: textOrNull,
  payout_publisher_usd: intOrNull,
}) {}

export class ThirdInquiryEntity extends record({
  count_available_surveys: intOrNull,
  surveys: list(SurveysBean),
  transactions: any,
  count_returned_surveys: intOrNull,
  status: textOrNull,
}) {}

/** A small task that pays cash. */
export class SmallTaskEntity extends record({
  taskBaseId: text,
  name: text,
  quantity: int,
  logoUrl: text,
  applyCnt: int,
  salaryDesc: text,
}) {}

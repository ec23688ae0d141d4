import { boolOrNull, doubleOrNull, intOrNull, record, textOrNull } from "#json/record";

/** What the user has earned: coins and money. */
export class MineAssetsModel extends record({
  isNewcomer: boolOrNull,
  /** The red packet's balance in yuan. */
  money: textOrNull,
  coinAmount: textOrNull,
  /** All cash in yuan. */
  totalMoney: textOrNull,
  signCoin: textOrNull,
  guideMsg: textOrNull,
  sign: boolOrNull,
}) {}

/** The videos that pay coins today. */
export class MineTaskModel extends record({
  /** Coins for each of them. */
  coinAmount: doubleOrNull,
  totalCnt: intOrNull,
  finishCnt: intOrNull,
}) {}

/** The red packet of newcomers. */
export class MineNewComerModel extends record({
  newComer: boolOrNull,
  /** What it holds, in yuan. */
  targetMoney: textOrNull,
  day: intOrNull,
  myMoney: textOrNull,
  signMoney: textOrNull,
  sign: boolOrNull,
  canWithdraw: boolOrNull,
}) {}

/** The user's coin account at the mall. */
export class CoinAccountEntity extends record({
  /** The balance. */
  memberCoin: intOrNull,
  todayGetCoin: intOrNull,
  totalGetCoin: intOrNull,
  todayExchangeCoinSurplus: intOrNull,
  maxExchangeAmount: intOrNull,
}) {}

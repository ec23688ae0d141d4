import { jsonToIntNullable, parseJson } from "#json/json_safety";
import { intOrNull, list, record, text, textOrNull } from "#json/record";
import { DateTransformationTool } from "#kit/date_transformation_tool";

/** How far a prize has come on its way to the user. */
export const prizeStatuses = { toClaim: 1, toShip: 2, done: 3, expired: 4 } as const;

/** What a prize is; coins and cash need nothing further. */
export const prizeTypes = { goods: 3, codeWithLink: 4, link: 5 } as const;

export const statusTitles: Readonly<Record<number, string>> = {
  [prizeStatuses.toClaim]: "待领奖",
  [prizeStatuses.toShip]: "待发货",
  [prizeStatuses.done]: "已完成",
  [prizeStatuses.expired]: "已失效",
};

/** A moment that the server gives as text, in milliseconds since 1970; "" for anything else. */
export function timeText(time: string | null, form: "getTimeYMD" | "getTimeYMDHMS" = "getTimeYMD"): string {
  const ms = jsonToIntNullable(time);
  return ms === null ? "" : DateTransformationTool[form](ms);
}

/** One prize that the user has won. */
export class MineAwardItemModel extends record({
  prizeWinId: textOrNull,
  prizeDesc: textOrNull,
  prizeType: intOrNull,
  status: intOrNull,
  /** Until then the user has to say where the goods go. */
  receiveDeadline: textOrNull,
  createTime: textOrNull,
  name: textOrNull,
  image: textOrNull,
}) {}

/** How the host opens one prize. */
export class AwardOrderArguments extends record({ prizeWinId: text }) {}

/** What belongs to the kind of prize: its validity, its code and link, its delivery. */
export class AwardWinExtraModel extends record({
  beginTime: textOrNull,
  endTime: textOrNull,
  courierCompany: text,
  courierNumber: text,
  ticketContent: text,
  url: text,
  consigneeName: text,
  tel: text,
  address: text,
  region: text,
}) {}

/** One prize with all about it. */
export class AwardOrderModel extends record({
  name: text,
  prizeDesc: text,
  image: textOrNull,
  prizeType: intOrNull,
  /** In yuan. */
  price: textOrNull,
  status: intOrNull,
  createTime: textOrNull,
  winExtra: textOrNull,
  statusTips: text,
}) {
  get extra(): AwardWinExtraModel {
    return AwardWinExtraModel.fromJson(parseJson(this.winExtra));
  }
}

/** One prize of the raffle's pool. */
class AllListItemModel extends record({ name: text, desc: text, image: textOrNull }) {}

/** The pool, which the coin mall hands over as JSON text. */
export class AllListData extends record({ data: list(AllListItemModel) }) {}

export class AwardAllListArguments extends record({ data: text }) {}

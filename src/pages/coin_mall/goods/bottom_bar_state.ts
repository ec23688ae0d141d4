import type { SalePhase } from "#activity/flash_sale/sale_count_down";
import type { GoodsData } from "./records";

/** What a tap on the page's button does; nothing when left out. */
type Action = "submit" | "earnCoins" | "remind" | "tellReminded";

export interface BottomBarState {
  label: string;
  color: string;
  icon?: string;
  action?: Action;
  /** As the operator's reports count it. */
  buttonType: number;
  positionId: string;
}

const grey = "#dde0e8";
const red = "#fa5555";
const plain = { color: grey, positionId: "827719551733" };

const states = {
  soldOut: { ...plain, label: "已售罄", buttonType: 4 },
  exchanged: { ...plain, label: "已兑换", buttonType: 3 },
  tooFewCoins: { ...plain, label: "金币不足，去赚金币", buttonType: 2, action: "earnCoins" },
  buy: { ...plain, label: "立即购买", color: red, buttonType: 1, action: "submit" },
  exchange: { ...plain, label: "立即兑换", color: red, buttonType: 1, action: "submit" },

  saleToCome: {
    label: "提醒我",
    color: "#ff8000",
    icon: "images/goods/alert.png",
    buttonType: 5,
    positionId: "824317041509",
    action: "remind",
  },
  saleNoted: {
    label: "预约成功",
    color: "#ffa7a7",
    buttonType: 5,
    positionId: "824317041510",
    action: "tellReminded",
  },
  sale: {
    label: "立即抢购",
    color: red,
    icon: "images/goods/lightning.png",
    buttonType: 1,
    positionId: "824317041508",
    action: "submit",
  },
  saleSoldOut: { ...plain, label: "已抢完", buttonType: 4 },
  saleOver: { label: "已抢完，看看别的场次吧", color: grey, buttonType: 6, positionId: "823816881537" },
} satisfies Record<string, BottomBarState>;

/**
 * What the user can do about the goods.
 * @param coins what the user has; null when that isn't known, and the order page is to decide
 * @param phase that of the flash sale; null for goods that are sold all the time
 */
export function bottomBarStateOf(goods: GoodsData, coins: number | null, phase: SalePhase | null): BottomBarState {
  const hasTooFewCoins = coins !== null && coins < goods.coinsNeeded;
  if (phase === "finished") return states.saleOver;
  if (phase === "willBegin") {
    if (hasTooFewCoins) return states.tooFewCoins;
    return goods.seckill?.setNotice ? states.saleNoted : states.saleToCome;
  }
  if (goods.isSoldOut) return phase ? states.saleSoldOut : states.soldOut;
  if (!goods.exchangeable) return states.exchanged;
  if (hasTooFewCoins) return states.tooFewCoins;
  if (phase) return states.sale;
  return goods.coinsNeeded === 0 ? states.buy : states.exchange;
}

import { coinBalance } from "#activity/accounts";
import { SaleCountDown } from "#activity/flash_sale/sale_count_down";
import { UKSafeChangeNotifier } from "#kit/safe_change_notifier";
import { CKTimeCountDowner } from "#kit/time_count_downer";
import { priceText } from "../price_text";
import { type BottomBarState, bottomBarStateOf } from "./bottom_bar_state";
import { activityTypes, type GoodsData } from "./records";

type GoodsType = "normal" | "flashSale" | "limitSurprise" | "limitSecKill";

/** The option that the user has chosen in a group. */
export interface ChosenSpec {
  field: string;
  option: string;
}

/** The goods as they are offered to the user now, with the user's choice. */
export class GoodsOffer extends UKSafeChangeNotifier {
  readonly #sale: SaleCountDown | null;
  readonly #surprise: CKTimeCountDowner | null;
  /** One for each group, or none at all. */
  specs: readonly ChosenSpec[] = [];

  constructor(
    readonly goods: GoodsData,
    /** Whether the goods are shown for their flash sale. */
    readonly isFlashSale: boolean,
    /** A price has begun or ended: the server knows what holds now. */
    onTimeout: () => void,
  ) {
    super();
    this.#sale = isFlashSale
      ? new SaleCountDown(goods.seckill ?? { beginExpireTime: 0, endExpireTime: 0 }, onTimeout)
      : null;
    const seconds = Math.ceil((goods.leftTime ?? 0) / 1000);
    this.#surprise = this.type === "limitSurprise" ? new CKTimeCountDowner(seconds, onTimeout) : null;
    this.#sale?.addListener(() => this.safetyNotifyListeners());
    this.addRemover(() => this.#sale?.dispose());
    this.addRemover(() => this.#surprise?.dispose());
  }

  get type(): GoodsType {
    if (this.isFlashSale) return "limitSecKill";
    const { activityType } = this.goods;
    if (activityType === activityTypes.sale) return "flashSale";
    const isSurprise = activityType === activityTypes.surpriseToCome || activityType === activityTypes.surprise;
    return isSurprise ? "limitSurprise" : "normal";
  }

  /** What the strip above the card counts down; null for goods without one. */
  get countDown(): Pick<SaleCountDown, "caption" | "countDowner"> | null {
    if (!this.#surprise) return this.#sale;
    const isToCome = this.goods.activityType === activityTypes.surpriseToCome;
    return { caption: isToCome ? "距离开始还剩" : "距离结束还剩", countDowner: this.#surprise };
  }

  /** The price of the strip: a surprise is told before it begins. */
  get bannerPrice(): { coins: number; text: string } {
    const { goods } = this;
    if (this.isFlashSale) return { coins: goods.coinsNeeded, text: goods.currentPrice };
    return { coins: goods.saleCoin ?? 0, text: priceText(goods.salePrice, goods.saleCoin) };
  }

  get bottomBar(): BottomBarState {
    return bottomBarStateOf(this.goods, coinBalance.value ?? null, this.#sale?.phase ?? null);
  }

  /** Counts down to the flash sale on the button, too. */
  get untilSale(): CKTimeCountDowner | null {
    return this.#sale?.phase === "willBegin" ? this.#sale.countDowner : null;
  }

  get isSelectedAll(): boolean {
    return this.specs.length === (this.goods.specOptions?.length ?? 0);
  }

  /** Takes what the user has chosen, also before the goods were loaded anew, as long as they have it all. */
  choose(specs: readonly ChosenSpec[]): void {
    const hasAll = this.goods.specOptions?.every(({ field, options }, index) => {
      const spec = specs[index];
      return spec?.field === field && options?.includes(spec.option);
    });
    this.specs = hasAll ? specs : [];
    this.safetyNotifyListeners();
  }
}

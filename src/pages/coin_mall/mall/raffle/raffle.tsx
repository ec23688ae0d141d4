import { activityIds, playsModule, playTemplates } from "#activity/modules";
import { type ActivityStatusEntity, type TalvorActivityEntity, timesLeft } from "#activity/play_records";
import { ActivityService } from "#activity/service";
import { MrvPageRouter } from "#bridge/mrv_page_router";
import { fetchModule } from "#http/module_api";
import { RequestError, ToastErrorException, userMessageOf } from "#http/request_error";
import { changeForSure, watchChanges } from "#http/server_state";
import { DialogUtil } from "#kit/dialog_util";
import { UKLoadingHUD } from "#kit/loading_hud";
import { UKSafeChangeNotifier } from "#kit/safe_change_notifier";
import { UKToast } from "#kit/toast";
import { reportError } from "#platform/errors";
import type { PageContext } from "#platform/page_context";
import { CoinNotEnoughDialog } from "./coin_not_enough_dialog";
import { onceForAll, RaffleWinDialog, type WinDialogResult } from "./raffle_win_dialog";
import { buildReels, type RollRaffleData } from "./reels";

const tooFewCoins = 102010;
/** The reels stand by then, whether the user can see them or not. */
const longestRoll = 4000;

const texts = {
  failed: "活动太火爆啦，请再试一次吧",
  counted: "上次抽奖已完成，奖品可在“我的奖品”查看",
  noneLeft: "抽奖次数已用完～",
  noneLeftToday: "今日抽奖次数已用完，请明日再来哦～",
};

interface Account {
  /** Null when it isn't known: then the server decides. */
  coinCount: number | null;
  getCoinAccount(): Promise<void>;
}

/** The raffle machine: a draw costs coins, and its reels stop on what the server has drawn. */
export class Raffle extends UKSafeChangeNotifier {
  /** Null while there is no raffle. */
  entity: TalvorActivityEntity | null = null;
  reels: RollRaffleData[][] = [];
  /** Counts the rolls of the reels, which stand on the last one's prize; 0 when they are at rest. */
  roll = 0;
  /** The last draw. */
  result: ActivityStatusEntity | null = null;
  /** Told when the last reel stands. */
  onRollEnd: () => void = () => {};
  #isPlaying = false;
  /** Whether the draws are counted as the server counts them, as far as the module knows. */
  #isCurrent = () => false;
  /** The draws of whose end the user knows; null until they are counted. */
  #toldCount: number | null = null;

  constructor(
    private readonly page: PageContext,
    private readonly account: Account,
  ) {
    super();
  }

  /** As the server has last counted them. */
  get #counts(): Pick<ActivityStatusEntity, "finishCnt" | "frequency"> {
    return this.result ?? this.entity ?? { finishCnt: 0, frequency: 0 };
  }

  get #drawCount(): number {
    return this.#counts.finishCnt ?? 0;
  }

  /** Whether the server has counted a draw whose answer was lost, or came for nobody. */
  get #hasUntoldDraw(): boolean {
    return this.#drawCount > (this.#toldCount ?? 0);
  }

  get leftCount(): number {
    return timesLeft(this.#counts);
  }

  /** A machine that is drawing keeps its prizes until it stands. */
  async load(): Promise<void> {
    if (!this.#isPlaying) await this.#load();
  }

  async #load(): Promise<void> {
    const isNewest = this.beginLoad();
    const plays = await fetchModule(playsModule(activityIds.raffle));
    if (isNewest()) this.#take(plays?.get(playTemplates.raffle));
  }

  #take(entity: TalvorActivityEntity | undefined): void {
    const prizes = entity?.rafflePrizeList ?? [];
    this.entity = (prizes.length > 0 && entity) || null;
    this.reels = this.entity ? buildReels(prizes) : [];
    this.result = null;
    this.#isCurrent = watchChanges();
    this.#toldCount = Math.min(this.#toldCount ?? this.#drawCount, this.#drawCount); // they begin anew each day
    this.#rest();
  }

  /** Takes leave of a user with his draws. */
  clear(): void {
    this.beginLoad();
    this.#take(undefined);
    this.#toldCount = null;
  }

  /** Lets the reels show what they show before a draw. */
  #rest(): void {
    this.roll = 0;
    this.safetyNotifyListeners();
  }

  /** The user taps the start button. */
  async handleRaffleGoClick(): Promise<void> {
    if (this.#isPlaying) return UKLoadingHUD.bringBack();
    this.#isPlaying = true;
    let wish: WinDialogResult | undefined;
    try {
      do wish = await this.#play();
      while (wish === "drawAgain");
    } catch (error) {
      await this.#tellFailure(error);
    }
    this.#isPlaying = false;
    this.#rest();
    if (typeof wish === "object") await MrvPageRouter.open(this.page, wish.jumpKey).catch(reportError);
  }

  /** One draw, from the coins to the prize. Gives what the user wants next. */
  async #play(): Promise<WinDialogResult | undefined> {
    const { page } = this;
    if (!this.#isCurrent()) await UKLoadingHUD.during(page, () => this.#load());
    if (this.#hasUntoldDraw) return this.#tellOfLostDraw();
    if (!this.entity) throw new ToastErrorException(texts.failed); // it has ended meanwhile
    const { frequencyType, raffleCoinCost } = this.entity;
    if (this.leftCount === 0) {
      return void UKToast.show(frequencyType === onceForAll ? texts.noneLeft : texts.noneLeftToday, page);
    }
    const { coinCount } = this.account;
    if (coinCount !== null && coinCount < (raffleCoinCost ?? 0)) return this.#showRaffleCoinNotEnoughDialog();
    const result = await UKLoadingHUD.during(page, () => this.#draw());
    if (!result) return this.#tellOfLostDraw();
    this.#toldCount = Math.max(this.#drawCount, (this.#toldCount ?? 0) + 1);
    this.roll++;
    this.safetyNotifyListeners();
    await this.#untilReelsStand();
    return DialogUtil.showCenterDialog<WinDialogResult>(
      (layer) => <RaffleWinDialog drawResult={result} layer={layer} />,
      page,
      { barrierDismissible: false },
    );
  }

  /** Pays for a draw. Null when only the server knows what came of it. */
  async #draw(): Promise<ActivityStatusEntity | null> {
    const finish = async () => {
      const result = await ActivityService.finishActivity(activityIds.raffle, this.entity?.playId ?? 0);
      if (!result) throw RequestError.lost();
      return result;
    };
    try {
      const result = await changeForSure(finish, async () => {
        await this.#load();
        return this.#hasUntoldDraw;
      });
      if (result) {
        this.result = result;
        this.#isCurrent = watchChanges();
      }
      return result;
    } finally {
      void this.account.getCoinAccount();
    }
  }

  #tellOfLostDraw(): undefined {
    this.#toldCount = this.#drawCount;
    UKToast.show(texts.counted, this.page);
  }

  #untilReelsStand(): Promise<void> {
    return new Promise((resolve) => {
      this.onRollEnd = resolve;
      this.addTimeout(resolve, longestRoll);
    });
  }

  async #tellFailure(error: unknown): Promise<void> {
    reportError(error);
    if (error instanceof RequestError && error.code === tooFewCoins) await this.#showRaffleCoinNotEnoughDialog();
    else UKToast.show(userMessageOf(error, texts.failed), this.page);
  }

  async #showRaffleCoinNotEnoughDialog(): Promise<undefined> {
    await DialogUtil.showCenterDialog(() => <CoinNotEnoughDialog />, this.page, { barrierDismissible: false });
  }
}

import { coinBalance } from "#activity/accounts";
import { activityIds } from "#activity/modules";
import { type ActivityStatusEntity, TalvorActivityEntity } from "#activity/play_records";
import { ActivityService } from "#activity/service";
import { MrvPageRouter } from "#bridge/mrv_page_router";
import { RequestError, ToastErrorException, userMessageOf } from "#http/request_error";
import { changeForSure } from "#http/server_state";
import { DialogUtil } from "#kit/dialog_util";
import { UKLoadingHUD } from "#kit/loading_hud";
import { UKSafeChangeNotifier } from "#kit/safe_change_notifier";
import { UKToast } from "#kit/toast";
import { reportError } from "#platform/errors";
import type { PageContext } from "#platform/page_context";
import { CoinNotEnoughDialog } from "./coin_not_enough_dialog";
import { raffleOfUser } from "./raffle_of_user";
import { onceForAll, RaffleWinDialog, type WinDialogResult } from "./raffle_win_dialog";

const tooFewCoins = 102010;
/** The reels stand by then, whether the user can see them or not. */
const longestRoll = 4000;

const texts = {
  failed: "活动太火爆啦，请再试一次吧",
  counted: "上次抽奖已完成，奖品可在“我的奖品”查看",
  noneLeft: "抽奖次数已用完～",
  noneLeftToday: "今日抽奖次数已用完，请明日再来哦～",
};

/** The raffle machine of a page: a draw costs coins, and its reels stop on what the server has drawn. */
export class Raffle extends UKSafeChangeNotifier {
  /** Counts the rolls of the reels, which stand on the last one's prize; 0 when they are at rest. */
  roll = 0;
  /** The last draw. */
  result: ActivityStatusEntity | null = null;
  /** Told when the last reel stands. */
  onRollEnd: () => void = () => {};
  #isPlaying = false;

  constructor(private readonly page: PageContext) {
    super();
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
    this.roll = 0;
    this.safetyNotifyListeners();
    if (typeof wish === "object") await MrvPageRouter.open(this.page, wish.jumpKey).catch(reportError);
  }

  /** One draw, from the coins to the prize. Gives what the user wants next. */
  async #play(): Promise<WinDialogResult | undefined> {
    const draw = () => this.#payAndDraw();
    if (!raffleOfUser.hasOpenDraw && !this.#hasTooFewCoins) return draw();
    const load = () => Promise.all([raffleOfUser.load(), coinBalance.load()]);
    return UKLoadingHUD.during(this.page, load, draw);
  }

  /** As far as the module knows. */
  get #hasTooFewCoins(): boolean {
    return (coinBalance.value ?? Number.POSITIVE_INFINITY) < (raffleOfUser.value?.raffleCoinCost ?? 0);
  }

  async #payAndDraw(): Promise<WinDialogResult | undefined> {
    const { value: raffle, leftCount, hasUntoldDraw } = raffleOfUser;
    if (hasUntoldDraw) return this.#tellOfLostDraw();
    if (!raffle) throw new ToastErrorException(texts.failed); // it has ended meanwhile
    if (leftCount === 0) {
      return void UKToast.show(raffle.frequencyType === onceForAll ? texts.noneLeft : texts.noneLeftToday, this.page);
    }
    if (this.#hasTooFewCoins) return this.#showRaffleCoinNotEnoughDialog();
    const draw = () => this.#draw(raffle);
    return UKLoadingHUD.during(this.page, draw, (result) => (result ? this.#show(result) : this.#tellOfLostDraw()));
  }

  async #show(result: ActivityStatusEntity): Promise<WinDialogResult | undefined> {
    this.#endSeenDraw();
    this.result = result;
    this.roll++;
    this.safetyNotifyListeners();
    await this.#untilReelsStand();
    this.#endSeenDraw();
    return DialogUtil.showCenterDialog<WinDialogResult>(
      (layer) => <RaffleWinDialog drawResult={result} layer={layer} />,
      this.page,
      { barrierDismissible: false },
    );
  }

  /** Whoever sees nothing of it hears of the draw by his next tap. */
  #endSeenDraw(): void {
    if (this.page.isInView) raffleOfUser.endDraw();
  }

  /** Pays for a draw. Null when only the server knows what came of it. */
  #draw(raffle: TalvorActivityEntity): Promise<ActivityStatusEntity | null> {
    raffleOfUser.beginDraw();
    const finish = async () => {
      const result = await ActivityService.finishActivity(activityIds.raffle, raffle.playId ?? 0);
      if (!result) throw RequestError.lost();
      const { finishCnt, frequency } = result;
      raffleOfUser.set(new TalvorActivityEntity({ ...raffle, finishCnt, frequency }));
      return result;
    };
    return changeForSure(finish, async () => {
      await raffleOfUser.load();
      return raffleOfUser.hasUntoldDraw;
    });
  }

  #tellOfLostDraw(): undefined {
    this.#endSeenDraw();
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

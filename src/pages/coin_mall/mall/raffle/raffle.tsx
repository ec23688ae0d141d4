import { activityIds, playsModule, playTemplates } from "#activity/modules";
import { type ActivityStatusEntity, type TalvorActivityEntity, timesLeft } from "#activity/play_records";
import { ActivityService } from "#activity/service";
import { MrvPageRouter } from "#bridge/mrv_page_router";
import { fetchModule } from "#http/module_api";
import { RequestError, ToastErrorException, userMessageOf } from "#http/request_error";
import { DialogUtil } from "#kit/dialog_util";
import { UKLoadingHUD } from "#kit/loading_hud";
import { UKSafeChangeNotifier } from "#kit/safe_change_notifier";
import { UKToast } from "#kit/toast";
import type { Remover } from "#platform/change_notifier";
import { reportError } from "#platform/errors";
import type { PageContext } from "#platform/page_context";
import { HostTrackerPlugin } from "#tracking/host_tracker_plugin";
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
  #isBusy = false;
  #stopWaiting: Remover | null = null;
  /** What the server had counted before a draw whose answer was lost. */
  #countBeforeLost: number | null = null;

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

  get leftCount(): number {
    return timesLeft(this.#counts);
  }

  /** A machine that is drawing keeps its prizes until it stands. */
  async load(): Promise<void> {
    if (!this.#isBusy) await this.#load();
  }

  async #load(): Promise<void> {
    const isNewest = this.beginLoad();
    const plays = await fetchModule(playsModule(activityIds.raffle));
    if (!isNewest()) return;
    const entity = plays?.get(playTemplates.raffle);
    const prizes = entity?.rafflePrizeList ?? [];
    this.entity = (prizes.length > 0 && entity) || null;
    this.reels = this.entity ? buildReels(prizes) : [];
    this.result = null;
    this.rest();
  }

  /** Lets the reels show what they show before a draw. */
  rest(): void {
    this.roll = 0;
    this.safetyNotifyListeners();
  }

  /** The user taps the start button. */
  async handleRaffleGoClick(): Promise<void> {
    if (this.#isBusy || !this.entity) return;
    const { frequencyType, raffleCoinCost } = this.entity;
    const { coinCount } = this.account;
    if (this.leftCount === 0) {
      return UKToast.show(frequencyType === onceForAll ? texts.noneLeft : texts.noneLeftToday, this.page);
    }
    if (coinCount !== null && coinCount < (raffleCoinCost ?? 0)) return this.#showRaffleCoinNotEnoughDialog();
    this.#isBusy = true;
    this.beginLoad(); // a load that runs knows nothing of this draw
    const isDrawn = await UKLoadingHUD.during(this.page, () => this.#draw());
    if (isDrawn) this.#stopWaiting = this.addTimeout(() => this.onRollEnd(), longestRoll);
    else this.#isBusy = false;
  }

  async #draw(): Promise<boolean> {
    try {
      if (await this.#hasCountedLostDraw()) {
        UKToast.show(texts.counted, this.page);
        return false;
      }
      if (!this.entity) throw new ToastErrorException(texts.failed); // it has ended meanwhile
      this.#countBeforeLost = this.#counts.finishCnt ?? 0;
      const result = await ActivityService.finishActivity(activityIds.raffle, this.entity.playId ?? 0);
      if (!result) throw RequestError.lost();
      this.#countBeforeLost = null;
      this.result = result;
      this.roll++;
      this.safetyNotifyListeners();
      return true;
    } catch (error) {
      this.#takeFailure(error);
      return false;
    } finally {
      void this.account.getCoinAccount();
    }
  }

  /** A draw that was paid for isn't paid again only because its answer got lost. */
  async #hasCountedLostDraw(): Promise<boolean> {
    const before = this.#countBeforeLost;
    if (before === null) return false;
    await this.#load();
    this.#countBeforeLost = null;
    return (this.#counts.finishCnt ?? 0) > before;
  }

  #takeFailure(error: unknown): void {
    reportError(error);
    const isRefusal = error instanceof RequestError && error.isRefusal;
    if (isRefusal) this.#countBeforeLost = null;
    if (isRefusal && error.code === tooFewCoins) void this.#showRaffleCoinNotEnoughDialog();
    else UKToast.show(userMessageOf(error, texts.failed), this.page);
  }

  /** The last reel stands. */
  onRollEnd(): void {
    if (!this.#stopWaiting) return;
    this.#stopWaiting();
    this.#stopWaiting = null;
    this.#isBusy = false;
    void this.#showRaffleWinDialog();
  }

  async #showRaffleWinDialog(): Promise<void> {
    const { result } = this;
    if (!result) return;
    HostTrackerPlugin.addExposure({ positionId: "827719800000" });
    const outcome = await DialogUtil.showCenterDialog<WinDialogResult>(
      (layer) => <RaffleWinDialog drawResult={result} layer={layer} />,
      this.page,
      { barrierDismissible: false },
    );
    if (outcome === "drawAgain") return this.handleRaffleGoClick();
    this.rest();
    if (outcome) await MrvPageRouter.open(this.page, outcome.jumpKey);
  }

  async #showRaffleCoinNotEnoughDialog(): Promise<void> {
    await DialogUtil.showCenterDialog(() => <CoinNotEnoughDialog />, this.page, { barrierDismissible: false });
    this.rest();
  }
}

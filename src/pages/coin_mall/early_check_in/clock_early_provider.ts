import { MrvPageRouter } from "#bridge/mrv_page_router";
import { RequestError, serverErrorText } from "#http/request_error";
import { changeForSure } from "#http/server_state";
import { isNotedToday, noteToday, plainDay } from "#kit/day_notes";
import { UKLoadingHUD } from "#kit/loading_hud";
import { isLogin, loginState } from "#kit/login";
import { RefreshType, UKPageViewProvider } from "#kit/page/page_view_provider";
import { reportError } from "#platform/errors";
import type { PageContext } from "#platform/page_context";
import { showRewardPop } from "./check_in_dialogs";
import { ClockDetailEntity, openStandings, standings } from "./records";
import { ClockEarlyService } from "./service";
import { VideoTask } from "./video_task";

const outOfOrderText = "Nobbin开了点小差，先去做其他赚钱任务吧～";
const sharedDay = "finishChallengeDialogTime";
const sharedDelay = 500;

/** How many seconds the server may need when the challenge goes on. */
const turningTime = 3;

/** What came of a tap on the challenge's button. */
export type Outcome = "needsCoins" | "applied" | "clockedIn";

interface Step {
  send: () => Promise<unknown>;
  outcome: Outcome;
  refused: string;
  /** Where the user stands once it is done. */
  standings: readonly number[];
}

const applying: Step = {
  send: () => ClockEarlyService.applyClockActivity(),
  outcome: "applied",
  refused: "报名失败",
  standings: [standings.applied, standings.appliedToo],
};
const clockingIn: Step = {
  send: () => ClockEarlyService.clockActivity(),
  outcome: "clockedIn",
  refused: "打卡失败",
  standings: [standings.clockedIn],
};

/** The early check-in: the user stakes coins today, clocks in tomorrow morning and shares the pool at noon. */
export class ClockEarlyProvider extends UKPageViewProvider<ClockDetailEntity> {
  override isOfTheVisit = true;
  readonly videoTask: VideoTask;
  #isActing = false;
  /** The day whose share was told, or is about to be: a page may stay open for days. */
  #toldDay = "";

  constructor(page: PageContext) {
    super(page);
    this.videoTask = new VideoTask(page);
  }

  override init(): void {
    super.init();
    this.videoTask.init();
    this.addRemover(() => this.videoTask.dispose());
    this.addRemover(this.videoTask.addListener(() => this.renew()));
  }

  /** The check-in begins and ends, the pool is shared, and a new day comes. */
  protected override nextTurn(since: number): number {
    const { punchBeginTime, punchEndTime, rewardTime } = this.data ?? {};
    const times = ["0:00", punchBeginTime ?? "6:00", punchEndTime ?? "10:00", rewardTime ?? "12:00", "24:00"];
    const turns = times.map((text) => {
      const [, hours, minutes] = /(\d+):(\d+)/.exec(text) ?? [];
      return new Date(since).setHours(Number(hours), Number(minutes), turningTime);
    });
    return Math.min(...turns.filter((turn) => turn > since));
  }

  protected override async onRequest(refreshType: RefreshType): Promise<ClockDetailEntity> {
    await isLogin().catch(reportError);
    const detail = await this.#fetchDetail(refreshType);
    // Whoever isn't logged in sees what newcomers get, and is led to the login by each tap.
    if (!loginState.value) detail.buttonStatus = standings.newcomer;
    return detail;
  }

  /** A challenge that is refused at first is out of order: the page stands, and its buttons say so. */
  async #fetchDetail(refreshType: RefreshType): Promise<ClockDetailEntity> {
    try {
      return (await ClockEarlyService.getClockActivityDetail()) ?? new ClockDetailEntity();
    } catch (error) {
      const isOutOfOrder = error instanceof RequestError && error.isRefusal && refreshType === RefreshType.first;
      if (!isOutOfOrder) throw error;
      reportError(error);
      return new ClockDetailEntity();
    }
  }

  protected override showData(detail: ClockDetailEntity): void {
    super.showData(detail);
    if (loginState.value && (detail.todayRewardAmount ?? 0) > 0) void this.#tellShareOnce();
  }

  /** Once a day, also while the host is still asked whether it was told. */
  async #tellShareOnce(): Promise<void> {
    const today = plainDay(Date.now());
    if (this.#toldDay === today) return;
    this.#toldDay = today;
    if (await isNotedToday(sharedDay)) return;
    this.addTimeout(() => {
      if (!this.page.isInView) {
        this.#toldDay = ""; // once the user is back
        return;
      }
      const { todayRewardAmount: amount, todayRewardAmountGrand } = this.data ?? {};
      if (!amount) return;
      noteToday(sharedDay);
      void showRewardPop({ amount, fromVideo: false, isLuckiest: todayRewardAmountGrand === 1 }, this.page);
    }, sharedDelay);
  }

  /** Does what the challenge's button stands for. Nothing for a failure, of which the user has been told. */
  async activityBtnClick(): Promise<Outcome | null> {
    if (!(await this.#mayTakePart())) return null;
    if (this.isCurrent) return this.#act();
    const seen = this.data?.buttonStatus;
    const act = () => {
      if (!this.isCurrent) this.toastMsg(serverErrorText);
      return this.isCurrent && this.data?.buttonStatus === seen ? this.#act() : null; // the button may say something else now
    };
    return (await UKLoadingHUD.during(this.page, () => this.makeCurrent(), act)) ?? null;
  }

  async #act(): Promise<Outcome | null> {
    const status = this.data?.buttonStatus ?? 0;
    if (status === standings.canClockIn) return this.#take(clockingIn);
    return openStandings.includes(status) ? this.applyActivity() : null;
  }

  /** Takes part in the next challenge, which is free for newcomers. Coins that aren't known are the server's to count. */
  async applyActivity(): Promise<Outcome | null> {
    if (!this.data) return this.#take(applying);
    const { buttonStatus, userCoinAmount, payAmount } = this.data;
    const hasCoins = buttonStatus === standings.newcomer || (userCoinAmount ?? 0) > (payAmount ?? 0);
    return hasCoins ? this.#take(applying) : "needsCoins";
  }

  async #mayTakePart(): Promise<boolean> {
    if (!loginState.value) {
      await this.toLogin();
      return false;
    }
    if (this.data?.status == null) this.toastMsg(outOfOrderText);
    return this.data?.status != null;
  }

  /** One step at a time. The page then shows where the user stands, also when the answer was lost. */
  async #take({ send, outcome, refused, standings }: Step): Promise<Outcome | null> {
    if (this.#isActing) {
      UKLoadingHUD.bringBack();
      return null;
    }
    this.#isActing = true;
    const isDone = async () => {
      await this.onlyRequest();
      return this.isCurrent && standings.includes(this.data?.buttonStatus ?? 0);
    };
    try {
      const result = await this.changeAndReload(() => changeForSure(send, isDone), { refused });
      return result === "saved" ? outcome : null;
    } finally {
      this.#isActing = false;
    }
  }

  /** The way to more coins: a video, or other tasks once today's videos are watched. */
  async earnMoney(): Promise<void> {
    if (await this.#mayTakePart()) await this.videoTask.startOrLeave();
  }

  async jumpToMyRecord(): Promise<void> {
    if (loginState.value) await MrvPageRouter.open(this.page, "USER_MY_RECORD");
    else await this.toLogin();
  }
}

import { LocalResFilePlugin } from "#bridge/media_plugins";
import { MrvPageRouter } from "#bridge/mrv_page_router";
import { RequestError } from "#http/request_error";
import { isNotedToday, noteToday, plainDay } from "#kit/day_notes";
import { saveAndTell } from "#kit/form/save_and_tell";
import { isLogin } from "#kit/login";
import { RefreshType, UKPageViewProvider } from "#kit/page/page_view_provider";
import { reportError } from "#platform/errors";
import type { PageContext } from "#platform/page_context";
import { ClockDetailEntity, standings } from "./records";
import { ClockEarlyService } from "./service";
import { VideoTask } from "./video_task";

const backgroundFile = "lottie_clock_early_background.json";
const outOfOrderText = "Nobbin开了点小差，先去做其他赚钱任务吧～";
const sharedDay = "finishChallengeDialogTime";
const sharedDelay = 500;

/** What came of a tap on the challenge's button. */
export type Outcome = "needsCoins" | "applied" | "clockedIn";

/** The early check-in: the user stakes coins today, clocks in tomorrow morning and shares the pool at noon. */
export class ClockEarlyProvider extends UKPageViewProvider<ClockDetailEntity> {
  /** The animation behind the pool; the host may have a newer one. */
  backgroundUrl = `images/lottie/${backgroundFile}`;
  readonly videoTask: VideoTask;
  /** Shows the user's share of today's pool. */
  onShared: (amount: number, isLuckiest: boolean) => void = () => {};
  #isLoggedIn = false;
  /** Whether the user may stand elsewhere by now than the page says: after a login, an action, or with new coins. */
  #isOutdated = false;
  #isActing = false;
  /** The day whose share was told, or is about to be: a page may stay open for days. */
  #toldDay = "";

  constructor(page: PageContext) {
    super(page);
    this.videoTask = new VideoTask(page);
  }

  override init(): void {
    super.init();
    this.addRemover(() => this.videoTask.dispose());
    const lookAgain = () => {
      this.#isOutdated = true;
      if (this.data) void this.onlyRequest();
    };
    this.addRemover(this.videoTask.addListener(lookAgain));
    // The user has earned coins elsewhere, or it is morning by now.
    this.addRemover(this.page.observe({ onPageShow: lookAgain, onForeground: lookAgain }));
    LocalResFilePlugin.getLottieFilePath(backgroundFile).then((path) => {
      if (!path) return;
      this.backgroundUrl = path;
      this.reloadData();
    }, reportError);
  }

  protected override async onRequest(refreshType: RefreshType): Promise<ClockDetailEntity> {
    this.#isLoggedIn = await isLogin().catch(() => this.#isLoggedIn);
    if (this.#isLoggedIn) void this.videoTask.load();
    const detail = await this.#fetchDetail(refreshType);
    // Whoever isn't logged in sees what newcomers get, and is led to the login by each tap.
    if (!this.#isLoggedIn) detail.buttonStatus = standings.newcomer;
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
    this.#isOutdated = false;
    super.showData(detail);
    if (this.#isLoggedIn && (detail.todayRewardAmount ?? 0) > 0) this.#tellShareOnce().catch(reportError);
  }

  /** Once a day, also while the host is still asked whether it was told. */
  async #tellShareOnce(): Promise<void> {
    const today = plainDay(Date.now());
    if (this.#toldDay === today) return;
    this.#toldDay = today;
    if (await isNotedToday(sharedDay)) return;
    this.addTimeout(() => {
      const { todayRewardAmount, todayRewardAmountGrand } = this.data ?? {};
      if (!todayRewardAmount) return;
      noteToday(sharedDay);
      this.onShared(todayRewardAmount, todayRewardAmountGrand === 1);
    }, sharedDelay);
  }

  protected override observedLogin(): void {
    this.#isLoggedIn = true;
    this.#isOutdated = true;
    void this.onlyRequest();
  }

  /** Does what the challenge's button stands for. Nothing for a failure, of which the user has been told. */
  async activityBtnClick(): Promise<Outcome | null> {
    if (!(await this.#mayTakePart())) return null;
    const seen = this.data?.buttonStatus;
    if (this.#isOutdated) await this.load(RefreshType.pullDown);
    const status = this.data?.buttonStatus;
    if (this.#isOutdated || status !== seen) return null; // the button says something else now
    if (status === standings.canClockIn) return this.clockActivity();
    const waits = status === standings.applied || status === standings.appliedToo;
    return !status || status > standings.missed || waits ? null : this.applyActivity();
  }

  async #mayTakePart(): Promise<boolean> {
    if (!this.#isLoggedIn) {
      await this.toLogin();
      return false;
    }
    if (this.data?.status == null) this.toastMsg(outOfOrderText);
    return this.data?.status != null;
  }

  async applyActivity(): Promise<Outcome | null> {
    const { buttonStatus, userCoinAmount, payAmount } = this.data ?? {};
    const isFree = buttonStatus === standings.newcomer;
    if (!isFree && (userCoinAmount ?? 0) <= (payAmount ?? 0)) return "needsCoins";
    return this.#act(ClockEarlyService.applyClockActivity, "applied", "报名失败");
  }

  clockActivity(): Promise<Outcome | null> {
    return this.#act(ClockEarlyService.clockActivity, "clockedIn", "打卡失败");
  }

  /** One stake at a time. Whatever came of it, a lost answer above all, the page asks where the user stands now. */
  async #act(send: () => Promise<unknown>, outcome: Outcome, refused: string): Promise<Outcome | null> {
    if (this.#isActing) return null;
    this.#isActing = true;
    const result = await saveAndTell(send, this.page, { done: "", refused });
    this.#isActing = false;
    this.#isOutdated = true;
    void this.onlyRequest();
    return result === "saved" ? outcome : null;
  }

  /** The way to more coins: a video, or other tasks once today's videos are watched. */
  async earnMoney(): Promise<void> {
    if (await this.#mayTakePart()) await this.videoTask.startOrLeave();
  }

  async jumpToMyRecord(): Promise<void> {
    if (this.#isLoggedIn) await MrvPageRouter.open(this.page, "USER_MY_RECORD");
    else await this.toLogin();
  }
}

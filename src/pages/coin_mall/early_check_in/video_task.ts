/*
 * Runs the daily round of reward videos: it loads the day's record, plays an ad, claims the coins
 * for a video watched through and offers the next one. The record and the claims live at module
 * level, so all tasks on all pages share them, while each task has its own player. A start passes
 * through startOrLeave, startVideoTask, #claim and #tell, and #tell may begin the next round. Call
 * init first, since it ties the task to the shared state and to payments that claims reports by
 * itself.
 */
import { activityIds } from "#activity/modules";
import { PaidVideoPlayer } from "#activity/paid_video_player";
import { timesLeft } from "#activity/play_records";
import { ActivityService } from "#activity/service";
import { VideoClaims } from "#activity/video_claims";
import type { AdDetailBean } from "#bridge/ad_detail";
import { MrvPageRouter } from "#bridge/mrv_page_router";
import { RequestError, ToastErrorException, userMessageOf } from "#http/request_error";
import { jsonToInt } from "#json/json_safety";
import { Known } from "#kit/known";
import { UKLoadingHUD } from "#kit/loading_hud";
import { isLogin } from "#kit/login";
import { UKSafeChangeNotifier } from "#kit/safe_change_notifier";
import { UKToast } from "#kit/toast";
import { isIOS } from "#platform/device";
import { reportError } from "#platform/errors";
import type { PageContext } from "#platform/page_context";
import { showRewardPop } from "./check_in_dialogs";

const noVideoText = "视频获取失败，请稍后再试~";

/** The day's videos; null for whoever isn't logged in. */
const videos = new Known(async () => ((await isLogin()) ? ActivityService.getPlay(activityIds.earlyCheckIn) : null));

const claims = new VideoClaims({
  known: videos,
  // Read through a function because the record is replaced when videos load.
  counts: () => videos.value,
  async claim() {
    const status = await ActivityService.queryFinish(activityIds.earlyCheckIn);
    // Throwing here keeps a missing status from being read as a payment of zero coins.
    if (!status) throw new RequestError(null, null); // the server has seen no finished video
    const { finishCnt, frequency, reward } = status;
    // The new counts are written into the loaded record in place, so isFinished can use them
    // without another request. With no record loaded they land in a throwaway object.
    Object.assign(videos.value ?? {}, { finishCnt, frequency });
    return jsonToInt(reward);
  },
  reward: () => jsonToInt(videos.value?.reward),
});

/** Videos that pay coins, a few each day. It notifies when one has, and the user has more coins. */
export class VideoTask extends UKSafeChangeNotifier {
  readonly #player: PaidVideoPlayer;

  constructor(private readonly page: PageContext) {
    super();
    this.#player = new PaidVideoPlayer(page, (work) => UKLoadingHUD.during(page, work, (result) => result));
  }

  init(): void {
    this.addRemover(videos.follow(this.page));
    this.addRemover(claims.follow(this.page, (coins) => this.#tell(coins)));
  }

  get isFinished(): boolean {
    // An unknown record counts as not finished, so a logged-out user or a failed load leads to a
    // video attempt, not to the page with other tasks.
    return videos.value ? timesLeft(videos.value) === 0 : false;
  }

  /** Starts the next video, or leads to other tasks once there is none left today. */
  async startOrLeave(): Promise<void> {
    // Evaluated when called, so after a load it sees the fresh counts.
    const go = () => (this.isFinished ? this.finishVideoJump() : this.startVideoTask());
    // The failure is reported and swallowed here, so go still follows; fetchAd then tries the load
    // once more and its error reaches the user as a toast.
    const load = () => videos.load().catch(reportError);
    await (videos.value ? go() : UKLoadingHUD.during(this.page, load, go));
  }

  finishVideoJump(): void {
    void MrvPageRouter.open(this.page, isIOS() ? "POINT_GOLD_COIN_ACCOUNT" : "USER_ZELVO_PAGE");
  }

  /** Shows one video; who has watched it through gets its coins. */
  async startVideoTask(): Promise<void> {
    try {
      const outcome = await this.#player.play(fetchAd);
      if (!outcome) return;
      if (outcome.isWatched) return await this.#claim();
      // An empty message falls back to the fixed text as well, hence || and not ??.
      UKToast.show(outcome.msg || "任务未完成", this.page);
      videos.refresh();
    } catch (error) {
      reportError(error);
      UKToast.show(userMessageOf(error, noVideoText), this.page);
    }
  }

  async #claim(): Promise<void> {
    try {
      // Not awaited: the pop-up and any next video it starts run outside this try, so their errors
      // are not taken for a failed claim.
      void this.#tell(await claims.claim());
    } catch (error) {
      reportError(error);
      // A refusal by the server is reported but not shown to the user; other failures get a toast.
      const isRefused = error instanceof RequestError && error.isRefusal;
      if (!isRefused) UKToast.show(userMessageOf(error), this.page);
    }
  }

  async #tell(amount: number | null): Promise<void> {
    if (amount === null) return;
    this.safetyNotifyListeners();
    // Read once before the pop-up opens, so that what the pop-up says and whether another video
    // follows rest on the same count.
    const isFinishVideoTask = this.isFinished;
    const wantsMore = await showRewardPop({ amount, fromVideo: true, isFinishVideoTask }, this.page);
    if (wantsMore && !isFinishVideoTask) await this.startVideoTask();
  }
}

async function fetchAd(): Promise<AdDetailBean> {
  // Uses the loaded record and loads it otherwise. A null record, as for a logged-out user,
  // becomes an empty object and ends in the error below.
  const { adDetail } = videos.value ?? (await videos.load()) ?? {};
  if (!adDetail) throw new ToastErrorException(noVideoText);
  return adDetail;
}

import { activityIds } from "#activity/modules";
import { type TalvorActivityEntity, timesLeft } from "#activity/play_records";
import { ActivityService } from "#activity/service";
import { VideoPlayer } from "#activity/video_player";
import type { AdDetailBean } from "#bridge/ad_detail";
import { MrvPageRouter } from "#bridge/mrv_page_router";
import { ToastErrorException, userMessageOf } from "#http/request_error";
import { jsonToInt } from "#json/json_safety";
import { UKLoadingHUD } from "#kit/loading_hud";
import { UKSafeChangeNotifier } from "#kit/safe_change_notifier";
import { UKToast } from "#kit/toast";
import { isIOS } from "#platform/device";
import { reportError } from "#platform/errors";
import type { PageContext } from "#platform/page_context";

const noVideoText = "视频获取失败，请稍后再试~";

/** Videos that pay coins, a few each day. It notifies when one was watched, and the user has more coins. */
export class VideoTask extends UKSafeChangeNotifier {
  isFinished = false;
  /** Tells what a video has brought. */
  onReward: (amount: number) => void = () => {};
  #play: TalvorActivityEntity | null = null;
  readonly #player: VideoPlayer;

  constructor(private readonly page: PageContext) {
    super();
    this.#player = new VideoPlayer(page, (work) => UKLoadingHUD.during(page, work));
  }

  async load(): Promise<void> {
    const isNewest = this.beginLoad();
    const play = await ActivityService.getPlay(activityIds.earlyCheckIn).catch(reportError);
    if (play && isNewest()) this.#take(play);
  }

  #take(play: TalvorActivityEntity): void {
    this.#play = play;
    this.isFinished = timesLeft(play) === 0;
  }

  /** Takes leave of a user with his videos. */
  clear(): void {
    this.beginLoad();
    this.#play = null;
  }

  /** Starts the next video, or leads to other tasks once there is none left today. */
  async startOrLeave(): Promise<void> {
    if (!this.#play) await UKLoadingHUD.during(this.page, () => this.load());
    if (this.#play && this.isFinished) this.finishVideoJump();
    else await this.startVideoTask();
  }

  finishVideoJump(): void {
    void MrvPageRouter.open(this.page, isIOS() ? "POINT_GOLD_COIN_ACCOUNT" : "USER_ZELVO_PAGE");
  }

  /** Shows one video; who has watched it through gets its coins. */
  async startVideoTask(): Promise<void> {
    try {
      const outcome = await this.#player.play(() => this.#fetchAd());
      if (!outcome) return;
      if (outcome.isWatched) return await this.queryActivityStatus();
      UKToast.show(outcome.msg || "任务未完成", this.page);
      await this.load();
    } catch (error) {
      reportError(error);
      UKToast.show(userMessageOf(error, noVideoText), this.page);
    }
  }

  async #fetchAd(): Promise<AdDetailBean> {
    const play = this.#play ?? (await ActivityService.getPlay(activityIds.earlyCheckIn));
    if (!play?.adDetail) throw new ToastErrorException(noVideoText);
    this.#take(play);
    return play.adDetail;
  }

  async queryActivityStatus(): Promise<void> {
    const status = await ActivityService.queryFinish(activityIds.earlyCheckIn).catch(reportError);
    this.safetyNotifyListeners();
    if (!status) return;
    this.isFinished = timesLeft(status) === 0;
    this.onReward(jsonToInt(status.reward));
  }
}

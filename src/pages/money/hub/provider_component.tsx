import { newcomer } from "#activity/accounts";
import type { MineNewComerModel } from "#activity/asset_records";
import { activityIds } from "#activity/modules";
import { openWebPage } from "#activity/open_web_page";
import { PaidVideoPlayer } from "#activity/paid_video_player";
import { ActivityService } from "#activity/service";
import { VideoClaims } from "#activity/video_claims";
import type { AdDetailBean } from "#bridge/ad_detail";
import { MrvPageRouter } from "#bridge/mrv_page_router";
import { NotificationCenter } from "#bridge/notification_center";
import { HostMineInfoPlugin } from "#bridge/page_plugins";
import { RequestError, ToastErrorException, userMessageOf } from "#http/request_error";
import { noteChange } from "#http/server_state";
import type { JobEntity } from "#jobs/job_records";
import { UKLoadingHUD } from "#kit/loading_hud";
import { isLogin } from "#kit/login";
import { reportError } from "#platform/errors";
import { aMoment, atMost } from "#platform/time";
import { ResumeSyncModel } from "../bubble_area/resume_sync_model";
import { CommonRewardDialog } from "../dialogs/common_reward_dialog";
import { TaskFailedDialog } from "../dialogs/task_failed_dialog";
import { WatchVideoSuccessDialog } from "../dialogs/watch_video_success_dialog";
import type { MakeMoneyJobViewModel } from "../job_list/make_money_job_view_model";
import { coinFacts, jobCoins, welfare } from "../modules";
import { MoneyComponent } from "../money_component";
import { type CoinTaskList, videoTaskType } from "../records";
import { MakeMoneyService } from "../service";
import { tiles } from "../tofu/tiles";
import { AdLoadingHUD } from "./ad_loading_hud";

/** Names this page to the host as the one that a job was opened from, to be paid for. */
const browseActivityId = 1594;
const videoBusinessType = 13;

const noVideoText = "本次发放福利已抢完，请30分钟后再来领取～";
const allWatchedText = "今日次数已用完，去做其他任务吧~";

const claims = new VideoClaims({
  known: welfare,
  counts: () => welfare.value?.videoTask,
  async claim() {
    await MakeMoneyService.finishTask({ type: videoTaskType });
    return null;
  },
  reward: () => welfare.value?.videoTask?.coinAmount ?? 0,
});

/** Runs the tasks that pay coins, whichever part of the page starts them. */
export class ProviderComponent extends MoneyComponent {
  readonly videos = new PaidVideoPlayer(this.provider.page, (work) => AdLoadingHUD.during(this.provider.page, work));
  readonly resumeSyncModel = new ResumeSyncModel(this.provider.page, () => void this.cloudResumeSuccess());

  init(): void {
    const { provider } = this;
    this.resumeSyncModel.init();
    provider.addRemover(() => this.resumeSyncModel.dispose());
    provider.addRemover(
      NotificationCenter.addEventListener("kMRVBrowserJobFinishedNotifi", (_, { actId, partJobId }) => {
        if (actId !== browseActivityId) return;
        provider.jobList.browsedJobEnd(partJobId);
        noteChange();
      }),
    );
    provider.addRemover(claims.follow(provider.page, (coins) => this.#tellPaid(coins)));
  }

  /** Shows a video, which is paid for once it has been watched to its end. Settles with the video. */
  readonly goSeeVideo = async (): Promise<void> => {
    try {
      const task = await findVideoTask();
      if (task?.isDone) return this.provider.toastMsg(allWatchedText);
      const result = await this.videos.play(() => fetchAd(task));
      if (!result || !task) return;
      if (result.isWatched) this.#claim().catch(this.#tellFailure);
      else if (result.msg) this.provider.toastMsg(result.msg);
      else void this.#offerAgain(task);
    } catch (error) {
      this.#tellFailure(error);
    }
  };

  readonly #tellFailure = (error: unknown) => {
    reportError(error);
    this.provider.toastMsg(userMessageOf(error));
  };

  async #claim(): Promise<void> {
    const claim = async () => {
      const coins = await claims.claim();
      await atMost(aMoment, coinFacts.current().catch(reportError));
      return coins;
    };
    await UKLoadingHUD.during(this.provider.page, claim, (coins) => coins !== null && this.#tellPaid(coins));
  }

  async #tellPaid(coins: number): Promise<void> {
    const isVideoDone = welfare.value?.videoTask?.isDone ?? true;
    const isJobDone = jobCoins.value?.isDone ?? true;
    const next = await this.provider.popUps.show<"video" | "job">(() => (
      <WatchVideoSuccessDialog coins={coins} isVideoDone={isVideoDone} isJobDone={isJobDone} />
    ));
    if (next === "video") await this.goSeeVideo();
    if (next === "job") this.goViewJob();
  }

  async #offerAgain({ coinAmount }: CoinTaskList): Promise<void> {
    if (await this.provider.popUps.show<true>(() => <TaskFailedDialog coins={coinAmount} />)) await this.goSeeVideo();
  }

  /** The large button: the red packet of newcomers, the video of all others. */
  async centerBtnPress(): Promise<void> {
    const { provider } = this;
    if (!(await isLogin())) return provider.toLogin();
    if (newcomer.value?.newComer) return this.#openRedPacket(newcomer.value);
    if ((await tiles.load()).hasVideo) await this.goSeeVideo();
    else provider.toastMsg(noVideoText);
  }

  async #openRedPacket({ canWithdraw }: MineNewComerModel): Promise<void> {
    if (canWithdraw) await openWebPage(HostMineInfoPlugin.getVelqWithdrawUrl(), this.provider.page);
    else await MrvPageRouter.open(this.provider.page, "NEWER_WELFARE");
  }

  /** The user has let the cloud resume be taken over, which pays coins. */
  async cloudResumeSuccess(): Promise<void> {
    const { provider } = this;
    try {
      const coins = (await ActivityService.finishActivity(activityIds.cloudResume))?.reward ?? "";
      await provider.popUps.show(() => <CommonRewardDialog coins={coins} title="领取成功" buttonText="我知道了" />);
    } catch (error) {
      reportError(error);
    }
  }

  openJob({ job, showCoinButton }: MakeMoneyJobViewModel): Promise<void> {
    return this.provider.afterLoginDoAction(() => this.goBrowseJob(job, showCoinButton));
  }

  /** Opens any of the jobs that still pay coins. Null when there is none. */
  goViewJob(): JobEntity | null {
    const rows = (this.provider.data ?? []).filter(({ showCoinButton }) => showCoinButton);
    const job = rows[Math.floor(Math.random() * rows.length)]?.job ?? null;
    if (job) void this.goBrowseJob(job, true);
    return job;
  }

  /** Settles when the user is back. As a task, the host measures how long the user looks at the job. */
  goBrowseJob({ partJobId }: JobEntity, isTask: boolean): Promise<unknown> {
    const task = isTask && { actId: browseActivityId, newBrowserJob: 1 as const };
    return MrvPageRouter.open(this.provider.page, "USER_PART_JOB_DETAIL_PAGE", {
      partJobId: String(partJobId),
      ...task,
    });
  }
}

/** The day's videos. The server is asked before the user hears that there are none left. */
async function findVideoTask(): Promise<CoinTaskList | null> {
  const known = welfare.value?.videoTask;
  return known && !known.isDone ? known : ((await welfare.load())?.videoTask ?? null);
}

async function fetchAd(task: CoinTaskList | null): Promise<AdDetailBean> {
  const ad = await MakeMoneyService.getVideo({ businessType: videoBusinessType }).catch((error) => {
    const isWordless = error instanceof RequestError && error.isRefusal && !error.msg;
    throw isWordless ? new ToastErrorException(noVideoText) : error;
  });
  if (!ad || !task) throw new ToastErrorException(noVideoText);
  return ad;
}

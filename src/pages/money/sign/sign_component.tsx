import { activityIds, playTemplates } from "#activity/modules";
import { type SignDetailListBean, type TalvorActivityEntity, timesLeft } from "#activity/play_records";
import { ActivityService } from "#activity/service";
import { watchUser } from "#bridge/login_events";
import { HostPushMsgManagerPlugin } from "#bridge/push_plugins";
import { userMessageOf } from "#http/request_error";
import { changeForSure, noteChange } from "#http/server_state";
import { Known, told } from "#kit/known";
import { reportError } from "#platform/errors";
import { aMoment, atMost } from "#platform/time";
import { CommonRewardDialog } from "../dialogs/common_reward_dialog";
import { SignSuccessDialog } from "../dialogs/sign_success_dialog";
import { refreshAfterSignIn, signIn } from "../modules";
import { MoneyComponent } from "../money_component";
import { viewPrizes } from "./view_prizes";

const doublingPositions = { content: "828019920000", button: "MRV101711811032", close: "MRV101711811033" };

/** The daily sign-in, and the video that doubles what it pays. */
export class SignComponent extends MoneyComponent {
  /** Whether the system lets the app remind the user. */
  readonly push = new Known(() => told(HostPushMsgManagerPlugin.getAppPushState()), { isOfUser: false });
  #isSigning = false;

  get calendar(): TalvorActivityEntity | null {
    return signIn.value?.get(playTemplates.signInCalendar) ?? null;
  }

  get bonusData(): TalvorActivityEntity | null {
    return signIn.value?.get(playTemplates.signInBonus) ?? null;
  }

  get today(): SignDetailListBean | null {
    return this.calendar?.signDetailList?.find(({ day }) => day === this.calendar?.signDay) ?? null;
  }

  get isSigned(): boolean {
    return this.today !== null && this.today.status !== 0;
  }

  /** Whether today's coins have been doubled already; null when nothing doubles them. */
  get bonusUsedUp(): boolean | null {
    return this.bonusData && timesLeft(this.bonusData) === 0;
  }

  /** Signs in for today. A refusal is told only to a user who asked for it. */
  async sign({ isAutoSign = false } = {}): Promise<void> {
    if (this.#isSigning) return;
    this.#isSigning = true;
    try {
      if (await this.#finishToday()) void this.#showSuccess();
    } catch (error) {
      reportError(error);
      if (!isAutoSign) this.provider.toastMsg(userMessageOf(error, "出错啦～，请稍后再试～"));
    } finally {
      this.#isSigning = false;
    }
  }

  /** Whether the user has today's coins now; not when he had them before. */
  async #finishToday(): Promise<boolean> {
    await signIn.current();
    const { calendar } = this;
    if (!calendar?.playId || this.isSigned) return false;
    const finish = () => ActivityService.finishActivity(activityIds.signIn, calendar.playId);
    const result = await changeForSure(finish, async () => {
      await signIn.load();
      return this.isSigned;
    });
    if (!result) return this.isSigned;
    if (!result.status) return false;
    const { today } = this; // of the newest calendar
    if (today) today.status = result.status; // true whether or not the new calendar can be had right now
    signIn.safetyNotifyListeners();
    await atMost(aMoment, refreshAfterSignIn());
    return true;
  }

  async #showSuccess(): Promise<void> {
    const { calendar } = this;
    if (!calendar?.signDetailList) return;
    const next = await this.provider.popUps.show<"prizes" | "video">(() => (
      <SignSuccessDialog
        signDetailList={calendar.signDetailList ?? []}
        signDay={calendar.signDay ?? 0}
        bonusUsedUp={this.bonusUsedUp ?? true}
      />
    ));
    if (next === "prizes") viewPrizes(this.provider.page);
    if (next === "video" && !this.bonusUsedUp) await this.bonus(); // it may have been watched on another page meanwhile
  }

  /** Doubles today's coins for a video. */
  async bonus(): Promise<void> {
    const { provider, bonusData } = this;
    const ad = bonusData?.adDetail;
    if (!ad) return;
    const finishCnt = (bonusData.finishCnt ?? 0) + 1;
    const isSameUser = watchUser();
    try {
      const result = await provider.hub.videos.play(async () => ad);
      if (!result || !isSameUser()) return;
      if (!result.isWatched) return provider.toastMsg(result.msg || "任务未完成");
      Object.assign(this.bonusData ?? {}, { finishCnt }); // a newer one may have come during the video
      signIn.safetyNotifyListeners();
      noteChange(); // the server hears of it from the advertiser
      void refreshAfterSignIn();
      await provider.popUps.show(() => (
        <CommonRewardDialog
          coins={bonusData.reward ?? "0"}
          title="翻倍成功"
          buttonText="明日再来"
          positions={doublingPositions}
        />
      ));
    } catch (error) {
      reportError(error);
      provider.toastMsg(userMessageOf(error));
    }
  }
}

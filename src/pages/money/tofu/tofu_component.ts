import { YYSwitchPlugin } from "#bridge/settings_plugins";
import { isLogin } from "#kit/login";
import { reportError } from "#platform/errors";
import { welfare } from "../modules";
import { MoneyComponent } from "../money_component";
import type { CoinTaskList } from "../records";

/** The operator's switches for videos and for small tasks. */
export const videoSwitch = "87";
const taskSwitch = "66";

export const allWatchedText = "今日次数已用完，去做其他任务吧~";

/** The day's videos and the way to small tasks. */
export class TofuComponent extends MoneyComponent {
  isVisibleVideo = false;
  isVisibleTask = false;

  get videoTask(): CoinTaskList | null {
    return welfare.value?.videoTask ?? null;
  }

  /** The coins that the videos still pay today; all they have paid once there are none left. */
  get coins(): number {
    const task = this.videoTask;
    if (!task) return 0;
    const { isDone, rewardCoin, coinAmount, totalCnt, finishCnt } = task;
    return isDone ? (rewardCoin ?? 0) : (coinAmount ?? 0) * ((totalCnt ?? 0) - (finishCnt ?? 0));
  }

  async readSwitches(): Promise<void> {
    const switches = [YYSwitchPlugin.getBoolSwitch(videoSwitch), YYSwitchPlugin.getBoolSwitch(taskSwitch)] as const;
    try {
      [this.isVisibleVideo, this.isVisibleTask] = await Promise.all(switches);
      this.safetyNotifyListeners();
    } catch (error) {
      reportError(error);
    }
  }

  async goSeeVideo(): Promise<void> {
    const { provider } = this;
    if (!(await isLogin())) await provider.toLogin();
    else if (this.videoTask?.isDone) provider.toastMsg(allWatchedText);
    else await provider.hub.goSeeVideo();
  }
}

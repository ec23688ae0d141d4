import type { MineNewComerModel } from "#activity/asset_records";
import { openWebPage } from "#activity/open_web_page";
import { MrvPageRouter } from "#bridge/mrv_page_router";
import { HostMineInfoPlugin } from "#bridge/page_plugins";
import { YYSwitchPlugin } from "#bridge/settings_plugins";
import type { BannerEntity } from "#jobs/banner_entity";
import { isLogin } from "#kit/login";
import { noVideoText } from "../hub/provider_component";
import { bannersModule, bubblesModule, type MoneyAnswers, newcomerModule, speechModule } from "../modules";
import { MoneyComponent } from "../money_component";
import { type BubbleDialogEntity, type BubbleListEntity, bubbleTaskTypes } from "../records";
import { videoSwitch } from "../tofu/tofu_component";
import { ResumeSyncModel } from "./resume_sync_model";

const mostBanners = 5;

/** What stands in the picture at the top. */
export class BubbleAreaComponent extends MoneyComponent {
  /** From top to bottom: the first one stands lowest, where the thumb is. */
  banners: readonly BannerEntity[] = [];
  bubbleListEntity: BubbleListEntity | null = null;
  dialogEntity: BubbleDialogEntity | null = null;
  newerEntity: MineNewComerModel | null = null;
  readonly resumeSyncModel = new ResumeSyncModel(this.provider.page, () => void this.provider.hub.cloudResumeSuccess());

  override init(): void {
    this.resumeSyncModel.init();
    this.addRemover(() => this.resumeSyncModel.dispose());
  }

  override update(answers: MoneyAnswers): void {
    const banners = answers.get(bannersModule);
    if (banners) this.banners = banners.slice(0, mostBanners).reverse();
    this.bubbleListEntity = answers.get(bubblesModule) ?? this.bubbleListEntity;
    this.dialogEntity = answers.get(speechModule) ?? this.dialogEntity;
    this.newerEntity = answers.get(newcomerModule) ?? this.newerEntity;
    this.safetyNotifyListeners();
  }

  /** The coins for checking in early. */
  get earlyClockCount(): string {
    if (!this.bubbleListEntity) return "6666";
    return this.bubbleListEntity.bubbleOf(bubbleTaskTypes.checkInEarly)?.rewardDesc ?? "0";
  }

  /** The large button: the red packet of newcomers, the video of all others. */
  async centerBtnPress(): Promise<void> {
    const { provider } = this;
    if (!(await isLogin())) return provider.toLogin();
    if (this.newerEntity?.newComer) return this.#openRedPacket(this.newerEntity);
    if (await YYSwitchPlugin.getBoolSwitch(videoSwitch)) await provider.tofu.goSeeVideo();
    else provider.toastMsg(noVideoText);
  }

  async #openRedPacket({ canWithdraw }: MineNewComerModel): Promise<void> {
    if (canWithdraw) await openWebPage(HostMineInfoPlugin.getVelqWithdrawUrl(), this.provider.page);
    else await MrvPageRouter.open(this.provider.page, "NEWER_WELFARE");
  }
}

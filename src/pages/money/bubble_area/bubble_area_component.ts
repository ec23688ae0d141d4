import { newcomer } from "#activity/accounts";
import type { MineNewComerModel } from "#activity/asset_records";
import { openWebPage } from "#activity/open_web_page";
import { MrvPageRouter } from "#bridge/mrv_page_router";
import { HostMineInfoPlugin } from "#bridge/page_plugins";
import { YYSwitchPlugin } from "#bridge/settings_plugins";
import type { ModuleAnswers } from "#http/module_api";
import type { BannerEntity } from "#jobs/banner_entity";
import { isLogin } from "#kit/login";
import { noVideoText } from "../hub/provider_component";
import { bannersModule, speechModule } from "../modules";
import { MoneyComponent } from "../money_component";
import type { BubbleDialogEntity } from "../records";
import { videoSwitch } from "../tofu/tofu_component";
import { ResumeSyncModel } from "./resume_sync_model";

const mostBanners = 5;

/** What stands in the picture at the top. */
export class BubbleAreaComponent extends MoneyComponent {
  /** From top to bottom: the first one stands lowest, where the thumb is. */
  banners: readonly BannerEntity[] = [];
  dialogEntity: BubbleDialogEntity | null = null;
  readonly resumeSyncModel = new ResumeSyncModel(this.provider.page, () => void this.provider.hub.cloudResumeSuccess());

  override init(): void {
    this.resumeSyncModel.init();
    this.addRemover(() => this.resumeSyncModel.dispose());
  }

  override update(answers: ModuleAnswers): void {
    const banners = answers.getOrNull(bannersModule);
    if (banners) this.banners = banners.slice(0, mostBanners).reverse();
    this.dialogEntity = answers.getOrNull(speechModule) ?? this.dialogEntity;
    this.safetyNotifyListeners();
  }

  /** The large button: the red packet of newcomers, the video of all others. */
  async centerBtnPress(): Promise<void> {
    const { provider } = this;
    if (!(await isLogin())) return provider.toLogin();
    if (newcomer.value?.newComer) return this.#openRedPacket(newcomer.value);
    if (await YYSwitchPlugin.getBoolSwitch(videoSwitch)) await provider.tofu.goSeeVideo();
    else provider.toastMsg(noVideoText);
  }

  async #openRedPacket({ canWithdraw }: MineNewComerModel): Promise<void> {
    if (canWithdraw) await openWebPage(HostMineInfoPlugin.getVelqWithdrawUrl(), this.provider.page);
    else await MrvPageRouter.open(this.provider.page, "NEWER_WELFARE");
  }
}

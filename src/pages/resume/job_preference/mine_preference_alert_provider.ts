import { MrvPageRouter } from "#bridge/mrv_page_router";
import { NotificationCenter } from "#bridge/notification_center";
import { RequestError, ToastErrorException } from "#http/request_error";
import { saveAndTell } from "#kit/form/save_and_tell";
import { UKPageViewProvider } from "#kit/page/page_view_provider";
import { UKToast } from "#kit/toast";
import type { MinePreferenceAlertTagViewModel } from "#profile/tags/mine_preference_alert_tag_view_model";
import { askForOwnChoice } from "./own_choice";
import { choicesToSave, createListData, groupIds, industryText, type PreferenceGroups } from "./preference_groups";
import { MinePreferenceAlertService } from "./service";

const mostOwnChoices = 5;
/** The host shows its offer over the page below, so that one has to be there again. */
const offerDelay = 1500;

export class MinePreferenceAlertProvider extends UKPageViewProvider<PreferenceGroups> {
  /** The industries as they were chosen before. */
  #savedIndustries = "";

  protected override async onRequest(): Promise<PreferenceGroups | null> {
    const data = await MinePreferenceAlertService.getJobIntentionOrHelper();
    if (!data) throw new ToastErrorException();
    return createListData(data, (group) => this.handleAddAction(group));
  }

  /** The error page speaks for itself when the server has answered that there is nothing. */
  protected override messageOf(error: unknown): string {
    const isAnswered = error instanceof ToastErrorException && !(error instanceof RequestError);
    return isAnswered ? "" : "接口请求失败";
  }

  /** What the user is choosing isn't replaced behind his back, unless he is another one. */
  override renew(): void {
    if (!this.data) super.renew();
  }

  protected override observedLogin(): void {
    void this.beginLoading();
  }

  protected override showData(groups: PreferenceGroups | null): void {
    if (groups) this.#savedIndustries = industryText(groups);
    super.showData(groups);
  }

  /** The group's "+": lets the user add a choice that the server doesn't offer. */
  async handleAddAction(group: MinePreferenceAlertTagViewModel): Promise<void> {
    if (group.id === groupIds.city) {
      void MrvPageRouter.open(this.page, "USER_CHOICE_CITY");
      return;
    }
    const ownCount = group.tags.length - 1 - group.serverTagCount;
    const refusal = ownCount >= mostOwnChoices ? "最多只能添加五个" : group.checkRoom();
    if (refusal) {
      UKToast.show(refusal, this.page);
      return;
    }
    const title = await askForOwnChoice[group.id]?.(this.page);
    if (!title) return;
    if (group.tags.some((tag) => tag.title === title)) UKToast.show(`已经存在${title}`, this.page);
    else group.addOwnTag(title);
    this.reloadData();
  }

  /** Saves the choices; once the server has taken them, the page closes. */
  async submitData(): Promise<void> {
    const { data: groups, page } = this;
    if (!groups) return;
    const refusal = groups.preferences.map((group) => group.checkCount()).find(Boolean);
    if (refusal) {
      UKToast.show(refusal, page);
      return;
    }
    const { userPreferences, userQuestions } = choicesToSave(groups);
    const hasNewIndustries = industryText(groups) !== this.#savedIndustries;
    const save = async () => {
      await MinePreferenceAlertService.updateListData(userPreferences, userQuestions);
      this.#savedIndustries = industryText(groups);
      NotificationCenter.sendEvent("userResumeInfoDidChange");
      NotificationCenter.sendEvent("editJobIntentionSuccess");
    };
    const texts = { isCovered: true, done: "", refused: "更新失败~", lost: "更新失败~" };
    if ((await saveAndTell(save, page, texts)) !== "saved") return;
    UKToast.show("更新成功~", page, { duration: 1 });
    if (hasNewIndustries) setTimeout(() => NotificationCenter.sendEvent("ShowOneClickApplyPageNotif"), offerDelay);
    await page.pop();
  }
}

import { NotificationCenter } from "#bridge/notification_center";
import { HostApplyResultPagePlugin } from "#bridge/page_plugins";
import { AppUtil } from "#bridge/settings_plugins";
import type { ApplyResultEntity } from "#jobs/application_records";
import { Known } from "#kit/known";
import { UKSafeChangeNotifier } from "#kit/safe_change_notifier";
import { UKToast } from "#kit/toast";
import type { PageContext } from "#platform/page_context";
import { authorization } from "#profile/cloud_resume/authorization";
import { startCloudResumeAuthorization, takeToken } from "#profile/cloud_resume/cloud_resume";
import { cloudResumeScenes } from "#profile/cloud_resume/scenes";
import { userResume } from "#profile/user_resume";
import { readItems } from "../assistant/helper_items";
import { HelperService } from "../assistant/service";

/** What the user can still do to be hired sooner, and how far that has come. */
export class FollowUps extends UKSafeChangeNotifier {
  /** The answer to the question for a computer; null as long as there is none. */
  hasComputer: boolean | null = null;
  /** Whether there may be a cloud resume. */
  hasAliPay = false;
  /** What the employer still wants to know. What can't be learnt, nobody is asked for. */
  readonly helper = new Known(() => HelperService.getHelperList({ applyId: this.#applyId }), { isOfUser: false });

  constructor(
    readonly resultEntity: ApplyResultEntity,
    private readonly page: PageContext,
  ) {
    super();
  }

  /** Follows what the user does in the host. */
  init(): void {
    this.addRemover(userResume.follow(this.page, { isAsked: true }));
    this.addRemover(
      NotificationCenter.addEventListener("im_helper_form_commit_success_notification", () => {
        this.helper.forget(); // unless it was another employer's
        void this.helper.refresh();
      }),
    );
    this.addRemover(
      NotificationCenter.addEventListener("authorize_callback_notification", (_, { isSuccess }) =>
        this.#endAuthorization(isSuccess),
      ),
    );
  }

  get #applyId(): string {
    return this.resultEntity.mainPartJobApplyId ?? "";
  }

  /** Whether the employer has a form to fill in. */
  get isVisibleHelper(): boolean {
    return readItems(this.helper.value?.resumeOptionVOS ?? []).length > 0;
  }

  /** Settles once the employer's form is gone. */
  async showHelper(isUserInitiated: boolean): Promise<void> {
    const { ApplyFormDialog } = await import("../assistant/apply_form_dialog");
    await ApplyFormDialog.showDialog({ applyId: this.#applyId, fromPage: "APPLY_SUCCESS", isUserInitiated }, this.page);
    void userResume.refresh();
  }

  /** Has the host show its picture upload. */
  goUploadImg(): Promise<boolean> {
    return HostApplyResultPagePlugin.goUploadImg(this.page, "[]");
  }

  setHasComputer(hasComputer: boolean | null): void {
    this.hasComputer = hasComputer;
    this.safetyNotifyListeners();
  }

  /** Finds out whether the cloud resume can be authorised; when only the server doesn't tell, it may. */
  async checkSesameAuth(): Promise<void> {
    const isInstalled = await AppUtil.isAliPayInstalled().catch(() => true);
    if (isInstalled) await authorization.refresh();
    this.hasAliPay = isInstalled;
    this.safetyNotifyListeners();
  }

  startAuthorize(): Promise<void> {
    return startCloudResumeAuthorization(cloudResumeScenes.applicationSent, this.page, this);
  }

  /** All open pages hear of it: what follows is up to the one that has asked. */
  #endAuthorization(isSuccess: boolean): void {
    const wasStartedHere = takeToken(this) !== null;
    if (isSuccess) authorization.set(true);
    if (!wasStartedHere) return;
    if (isSuccess) NotificationCenter.sendEvent("userResumeInfoDidChange");
    else UKToast.show("授权失败", this.page);
  }
}

import { NotificationCenter } from "#bridge/notification_center";
import { HostApplyResultPagePlugin } from "#bridge/page_plugins";
import { AppUtil } from "#bridge/settings_plugins";
import type { ApplyResultEntity } from "#jobs/application_records";
import { UKSafeChangeNotifier } from "#kit/safe_change_notifier";
import { UKToast } from "#kit/toast";
import { reportError } from "#platform/errors";
import type { PageContext } from "#platform/page_context";
import { getAuthorizeStatus, isNewestToken, startCloudResumeAuthorization } from "#profile/cloud_resume/cloud_resume";
import { userResume } from "#profile/user_resume";
import { readItems } from "../assistant/helper_items";
import { HelperService } from "../assistant/service";

/** By which the host knows from where the authorisation of the cloud resume was started. */
export const cloudResumeScene = 16;

/** What the user can still do to be hired sooner, and how far that has come. */
export class FollowUps extends UKSafeChangeNotifier {
  /** The answer to the question for a computer; null as long as there is none. */
  hasComputer: boolean | null = null;
  /** Whether the employer has a form to fill in. */
  isVisibleHelper = false;
  companyLogo: string | null = null;
  #onceToken: string | null = null;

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
        this.isVisibleHelper = false; // unless it was another employer's
        this.safetyNotifyListeners();
        void this.queryHelper();
      }),
    );
    this.addRemover(
      NotificationCenter.addEventListener("authorize_callback_notification", (_, { isSuccess }) =>
        this.#endAuthorization(isSuccess),
      ),
    );
  }

  /** Finds out whether the employer wants to know more. What can't be learnt, nobody is asked for. */
  async queryHelper(): Promise<void> {
    const applyId = this.resultEntity.mainPartJobApplyId ?? "";
    const isNewest = this.beginLoad();
    try {
      const helper = await HelperService.getHelperList({ applyId });
      if (!isNewest()) return;
      this.isVisibleHelper = readItems(helper?.resumeOptionVOS ?? []).length > 0;
      this.companyLogo = helper?.companyVO?.companyLogo ?? null;
      this.safetyNotifyListeners();
    } catch (error) {
      reportError(error);
    }
  }

  /** Settles once the employer's form is gone. */
  async showHelper(isUserInitiated: boolean): Promise<void> {
    const applyId = this.resultEntity.mainPartJobApplyId ?? "";
    const { ApplyFormDialog } = await import("../assistant/apply_form_dialog");
    await ApplyFormDialog.showDialog({ applyId, fromPage: "APPLY_SUCCESS", isUserInitiated }, this.page);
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

  /** Finds out whether the cloud resume can still be authorised; when only the server doesn't tell, it may. */
  async checkSesameAuth(): Promise<void> {
    const isInstalled = await AppUtil.isAliPayInstalled().catch(() => true);
    this.resultEntity.canSesameAuth = isInstalled && !(await getAuthorizeStatus());
    this.safetyNotifyListeners();
  }

  async startAuthorize(): Promise<void> {
    this.#onceToken = await startCloudResumeAuthorization(cloudResumeScene, this.page);
  }

  /** All open pages hear of it: what follows is up to the one that has asked. */
  #endAuthorization(isSuccess: boolean): void {
    const wasStartedHere = isNewestToken(this.#onceToken);
    this.#onceToken = null;
    if (isSuccess) {
      this.resultEntity.canSesameAuth = false;
      this.safetyNotifyListeners();
    }
    if (!wasStartedHere) return;
    if (isSuccess) NotificationCenter.sendEvent("userResumeInfoDidChange");
    else UKToast.show("授权失败", this.page);
  }
}

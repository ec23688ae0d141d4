import { NotificationCenter } from "../../../bridge/notification_center";
import { serverErrorText } from "../../../http/base_response";
import { UKSafeChangeNotifier } from "../../../kit/safe_change_notifier";
import { UKToast } from "../../../kit/toast";
import { reportError } from "../../../platform/errors";
import type { PageContext } from "../../../platform/page_context";
import { getCloudResume, showIdentityDialog, startCloudResumeAuthorization } from "../cloud_resume/cloud_resume";
import { showSyncResumeConfirmDialog } from "../cloud_resume/sync_resume_confirm_dialog";
import type { DiffResumeEntity } from "../records";

interface Start {
  /** Whether the user has authorised the cloud resume. */
  isAuthorize: boolean;
  /** Tells the host which screen an authorisation starts from. */
  cloudResumeScene: number;
}

/** Takes the user's Alipay cloud resume over into the resume, once the user has authorised it. */
export class CloudResumeSync extends UKSafeChangeNotifier {
  isAuthorize: boolean;
  readonly scene: number;
  /** Set while an authorisation runs that was started here. */
  onceToken: string | null = null;

  constructor(
    { isAuthorize, cloudResumeScene }: Start,
    private readonly page: PageContext,
    private readonly onSynced: () => void,
  ) {
    super();
    this.isAuthorize = isAuthorize;
    this.scene = cloudResumeScene;
  }

  init(): void {
    this.addRemover(
      NotificationCenter.addEventListener("authorize_callback_notification", (_, { isSuccess }) => {
        this.isAuthorize = isSuccess === true;
        this.safetyNotifyListeners();
        if (this.isAuthorize) void this.syncResume();
      }),
    );
  }

  async startAuthorize(): Promise<void> {
    this.onceToken = await startCloudResumeAuthorization(this.scene, this.page);
  }

  /** Runs once for each authorisation that was started here. */
  async syncResume(): Promise<void> {
    const { onceToken, page } = this;
    this.onceToken = null;
    if (!onceToken) return;
    try {
      const { success, data, msg } = await getCloudResume(onceToken);
      if (success !== true || !data) UKToast.show(msg || serverErrorText, page);
      else if (data.isSame === false) showIdentityDialog(data, page);
      else if (data.seSameDiffList?.length) this.#offer(data.seSameDiffList);
      else this.#confirm();
    } catch (error) {
      reportError(error);
      UKToast.show(serverErrorText, page);
    }
  }

  #offer(seSameDiffList: DiffResumeEntity[]): void {
    void showSyncResumeConfirmDialog({ seSameDiffList, onChanged: this.onSynced }, this.page);
  }

  #confirm(): void {
    this.onSynced();
    UKToast.show("信息同步成功", this.page);
    NotificationCenter.sendEvent("userResumeInfoDidChange");
  }
}

import { NotificationCenter } from "../../../bridge/notification_center";
import { serverErrorText } from "../../../http/base_response";
import { isLogin } from "../../../kit/login";
import { UKSafeChangeNotifier } from "../../../kit/safe_change_notifier";
import { UKToast } from "../../../kit/toast";
import { reportError } from "../../../platform/errors";
import type { PageContext } from "../../../platform/page_context";
import {
  getAuthorizeStatus,
  getCloudResume,
  showIdentityDialog,
  startCloudResumeAuthorization,
} from "../cloud_resume/cloud_resume";
import { showSyncResumeConfirmDialog } from "../cloud_resume/sync_resume_confirm_dialog";

/** The places from which the resume page starts an authorisation, as the host knows them. */
export const scenes = { unauthorized: 9, authorized: 10 };

/** Takes the user's Alipay cloud resume over into the resume, once the user has authorised it from this page. */
export class CloudResumeImport extends UKSafeChangeNotifier {
  /** Whether the user has authorised the cloud resume; null until it is known. */
  isAuthorize: boolean | null = null;
  /** Settles when that is known. */
  isKnown = Promise.resolve();
  /** Set while an authorisation runs that was started here. */
  onceToken: string | null = null;
  #mayStartAgain = false;

  constructor(
    private readonly page: PageContext,
    private readonly reload: () => void,
  ) {
    super();
  }

  init(): void {
    this.addRemover(
      NotificationCenter.addEventListener("authorize_callback_notification", (_, { isSuccess }) => {
        if (isSuccess !== true) return;
        this.#setAuthorizeStatus(true);
        void this.syncResume();
      }),
    );
  }

  queryAuthorizeStatus(): void {
    this.isKnown = getAuthorizeStatus().then((isAuthorize) =>
      this.#setAuthorizeStatus(this.isAuthorize || isAuthorize),
    );
  }

  #setAuthorizeStatus(isAuthorize: boolean): void {
    this.isAuthorize = isAuthorize;
    this.safetyNotifyListeners();
  }

  /** The user asks for the cloud resume. */
  async startAuthorize(scene: number): Promise<void> {
    this.#mayStartAgain = true;
    this.onceToken = await startCloudResumeAuthorization(scene, this.page);
  }

  /** Runs once for each authorisation that was started here. */
  async syncResume(): Promise<void> {
    const { onceToken } = this;
    this.onceToken = null;
    try {
      if (!onceToken || !(await isLogin())) return;
      if (await getAuthorizeStatus()) await this.#fetch(onceToken);
      else await this.#startAgain();
    } catch (error) {
      reportError(error);
      UKToast.show(serverErrorText, this.page);
    }
  }

  async #fetch(onceToken: string): Promise<void> {
    const { page, reload: onChanged } = this;
    const { success, data, msg } = await getCloudResume(onceToken);
    if (success !== true || !data) {
      UKToast.show(msg || serverErrorText, page);
      return;
    }
    NotificationCenter.sendEvent("userResumeInfoDidChange");
    if (data.isSame === false) {
      showIdentityDialog(data, page);
    } else if (data.seSameDiffList?.length) {
      void showSyncResumeConfirmDialog({ seSameDiffList: data.seSameDiffList, onChanged }, page);
    } else {
      UKToast.show("同步成功", page);
      onChanged();
    }
  }

  /** The server doesn't know of the authorisation yet. One more may help; without end they would only trap the user. */
  async #startAgain(): Promise<void> {
    if (this.#mayStartAgain) {
      this.#mayStartAgain = false;
      this.onceToken = await startCloudResumeAuthorization(scenes.authorized, this.page);
    } else {
      UKToast.show("暂未查询到授权结果，请稍后重试", this.page);
    }
  }
}

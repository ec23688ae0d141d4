import { NotificationCenter } from "#bridge/notification_center";
import { RequestError, userMessageOf } from "#http/request_error";
import { UKLoadingHUD } from "#kit/loading_hud";
import { isLogin } from "#kit/login";
import { UKSafeChangeNotifier } from "#kit/safe_change_notifier";
import { UKToast } from "#kit/toast";
import { reportError } from "#platform/errors";
import type { PageContext } from "#platform/page_context";
import type { DiffInfoEntity } from "../records";
import {
  checkAuthorizeStatus,
  getAuthorizeStatus,
  getCloudResume,
  isNewestToken,
  showIdentityDialog,
  startCloudResumeAuthorization,
} from "./cloud_resume";
import { showSyncResumeConfirmDialog } from "./sync_resume_confirm_dialog";

interface Options {
  /** Whether the user has authorised the cloud resume; null while that isn't known. */
  isAuthorize?: boolean | null;
  /** Tells the user that the cloud resume says nothing new. */
  inStepText: string;
  /** Runs after each change of the resume. */
  onChanged: () => void;
  /**
   * For screens that make sure that the server knows of the authorisation: the scene in which it is started once more
   * when the server doesn't.
   */
  restartScene?: number;
}

/** Takes the user's Alipay cloud resume over into the resume, once the user has authorised it from this screen. */
export class CloudResumeSync extends UKSafeChangeNotifier {
  isAuthorize: boolean | null;
  /** Settles when `isAuthorize` is known. */
  isKnown = Promise.resolve();
  /** Set while an authorisation runs that was started here. */
  #onceToken: string | null = null;
  #mayStartAgain = false;

  constructor(
    private readonly page: PageContext,
    private readonly options: Options,
  ) {
    super();
    this.isAuthorize = options.isAuthorize ?? null;
  }

  init(): void {
    this.addRemover(
      NotificationCenter.addEventListener("authorize_callback_notification", (_, { isSuccess }) => {
        if (!isSuccess) return;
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
    this.#onceToken = await startCloudResumeAuthorization(scene, this.page);
  }

  /** Runs once for each authorisation that was started here. */
  async syncResume(): Promise<void> {
    const onceToken = this.#onceToken;
    this.#onceToken = null;
    try {
      if (!isNewestToken(onceToken) || !(await isLogin())) return;
      const data = await UKLoadingHUD.during(this.page, () => this.#fetchCloudResume(onceToken));
      if (data) this.#takeOver(data);
      else await this.#startAgain();
    } catch (error) {
      reportError(error);
      UKToast.show(userMessageOf(error), this.page);
    }
  }

  /** Null when the server doesn't know of the authorisation. */
  async #fetchCloudResume(onceToken: string): Promise<DiffInfoEntity | null> {
    if (this.options.restartScene !== undefined && !(await checkAuthorizeStatus())) return null;
    const data = await getCloudResume(onceToken);
    if (!data) throw RequestError.lost();
    NotificationCenter.sendEvent("userResumeInfoDidChange");
    return data;
  }

  #takeOver(data: DiffInfoEntity): void {
    const { page } = this;
    const { inStepText, onChanged } = this.options;
    if (data.isSame === false) {
      showIdentityDialog(data, page);
    } else if (data.seSameDiffList?.length) {
      void showSyncResumeConfirmDialog({ seSameDiffList: data.seSameDiffList, onChanged }, page);
    } else {
      UKToast.show(inStepText, page);
      onChanged();
    }
  }

  /** One more authorisation may help; without end they would only trap the user. */
  async #startAgain(): Promise<void> {
    const { restartScene } = this.options;
    if (restartScene !== undefined && this.#mayStartAgain) {
      this.#mayStartAgain = false;
      this.#onceToken = await startCloudResumeAuthorization(restartScene, this.page);
    } else {
      UKToast.show("暂未查询到授权结果，请稍后重试", this.page);
    }
  }
}

import { NotificationCenter } from "#bridge/notification_center";
import { RequestError, userMessageOf } from "#http/request_error";
import { UKLoadingHUD } from "#kit/loading_hud";
import { isLogin } from "#kit/login";
import { UKSafeChangeNotifier } from "#kit/safe_change_notifier";
import { UKToast } from "#kit/toast";
import { reportError } from "#platform/errors";
import type { PageContext } from "#platform/page_context";
import type { DiffInfoEntity } from "../records";
import { authorization } from "./authorization";
import {
  checkAuthorizeStatus,
  getCloudResume,
  showIdentityDialog,
  startCloudResumeAuthorization,
  takeToken,
} from "./cloud_resume";
import { showSyncResumeConfirmDialog } from "./sync_resume_confirm_dialog";

interface Options {
  /** Tells the user that the cloud resume says nothing new. */
  inStepText: string;
  /** Runs after each change of the resume. */
  onChanged: () => void;
  /**
   * For screens that make sure that the server knows of the authorisation: the scene in which it is started once more
   * when the server doesn't.
   */
  restartScene?: number;
  /** Runs as soon as the cloud resume is there, be it that nothing in it is new. */
  onFetched?: () => void;
}

/** Takes the user's Alipay cloud resume over into the resume, once the user has authorised it from this screen. */
export class CloudResumeSync extends UKSafeChangeNotifier {
  #mayStartAgain = false;

  constructor(
    private readonly page: PageContext,
    private readonly options: Options,
  ) {
    super();
  }

  init(): void {
    this.addRemover(
      NotificationCenter.addEventListener("authorize_callback_notification", (_, { isSuccess }) => {
        if (!isSuccess) return;
        authorization.set(true);
        void this.syncResume();
      }),
    );
  }

  /** The user asks for the cloud resume. */
  startAuthorize(scene: number, start = startCloudResumeAuthorization): Promise<void> {
    this.#mayStartAgain = true;
    return start(scene, this.page, this);
  }

  /** Runs once for each authorisation that was started here. */
  async syncResume(): Promise<void> {
    const onceToken = takeToken(this);
    try {
      if (onceToken === null || !(await isLogin())) return;
      const fetch = () => this.#fetchCloudResume(onceToken);
      await UKLoadingHUD.during(this.page, fetch, (goOn) => goOn());
    } catch (error) {
      reportError(error);
      UKToast.show(userMessageOf(error), this.page);
    }
  }

  /** Gives what comes next for a user who has waited for it. */
  async #fetchCloudResume(onceToken: string): Promise<() => unknown> {
    const { restartScene, onFetched } = this.options;
    if (restartScene !== undefined && !(await checkAuthorizeStatus())) return () => this.#startAgain(restartScene);
    const data = await getCloudResume(onceToken);
    if (data) onFetched?.();
    return this.takeOver(data);
  }

  protected takeOver(data: DiffInfoEntity | null): () => unknown {
    const { page } = this;
    const { onChanged } = this.options;
    if (!data) throw RequestError.lost();
    if (data.isSame === false) return () => showIdentityDialog(data, page);
    const { seSameDiffList } = data;
    if (seSameDiffList?.length) return () => void showSyncResumeConfirmDialog({ seSameDiffList, onChanged }, page);
    return this.endInStep();
  }

  protected endInStep(): () => unknown {
    this.options.onChanged();
    NotificationCenter.sendEvent("userResumeInfoDidChange");
    return () => UKToast.show(this.options.inStepText, this.page);
  }

  /** One more authorisation may help; without end they would only trap the user. */
  async #startAgain(scene: number): Promise<void> {
    if (!this.#mayStartAgain) return UKToast.show("暂未查询到授权结果，请稍后重试", this.page);
    this.#mayStartAgain = false;
    await startCloudResumeAuthorization(scene, this.page, this);
  }
}

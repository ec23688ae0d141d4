import { NotificationCenter } from "#bridge/notification_center";
import { userMessageOf } from "#http/request_error";
import { isLogin } from "#kit/login";
import { UKToast } from "#kit/toast";
import type { Remover } from "#platform/change_notifier";
import { reportError } from "#platform/errors";
import type { PageContext } from "#platform/page_context";
import {
  getAuthorizeStatus,
  getCloudResume,
  isNewestToken,
  startAuthorization,
  startCloudResumeAuthorization,
} from "#profile/cloud_resume/cloud_resume";

/** How the host knows this page's authorisations, the first one and its repeat. */
const scenes = { bubble: 15, repeat: 10 };

/** Takes over the user's cloud resume once it was authorised from this page, which pays coins. */
export class ResumeSyncModel {
  /** Set while an authorisation runs that was started here. */
  #onceToken: string | null = null;
  #mayRepeat = false;

  constructor(
    private readonly page: PageContext,
    private readonly onSynced: () => void,
  ) {}

  listen(): Remover {
    return NotificationCenter.addEventListener("authorize_callback_notification", (_, { isSuccess }) => {
      if (isSuccess) void this.#syncResume();
    });
  }

  async goResumeAuthorization(): Promise<void> {
    this.#mayRepeat = true;
    this.#onceToken = await startAuthorization(scenes.bubble, this.page);
  }

  async #syncResume(): Promise<void> {
    const onceToken = this.#onceToken;
    this.#onceToken = null;
    try {
      if (!isNewestToken(onceToken) || !(await isLogin())) return;
      if (!(await getAuthorizeStatus())) return await this.#repeat();
      await getCloudResume(onceToken);
      UKToast.show("同步成功", this.page);
      this.onSynced();
      NotificationCenter.sendEvent("userResumeInfoDidChange");
    } catch (error) {
      reportError(error);
      UKToast.show(userMessageOf(error), this.page);
    }
  }

  /** The server knows of no authorisation: one more may help, without end they would only trap the user. */
  async #repeat(): Promise<void> {
    if (this.#mayRepeat) this.#onceToken = await startCloudResumeAuthorization(scenes.repeat, this.page);
    else UKToast.show("暂未查询到授权结果，请稍后重试", this.page);
    this.#mayRepeat = false;
  }
}

import { saveAndTell } from "#kit/form/save_and_tell";
import { isLogin, toLogin } from "#kit/login";
import { UKSafeChangeNotifier } from "#kit/safe_change_notifier";
import { reportError } from "#platform/errors";
import type { PageContext } from "#platform/page_context";
import { aMoment, atMost } from "#platform/time";
import { MineService } from "#profile/mine_service";
import { openWechatNotification } from "#profile/wechat_notices";
import { PlatformMsgService } from "./service";

/** Whether the user gets notices by WeChat. */
export class WechatNotificationNotifier extends UKSafeChangeNotifier {
  /** Null until it is known. */
  bindState: boolean | null = null;
  /** Whether it could not be learnt at all. */
  hasFailed = false;
  /** Whether the settings below wait for the answer, so as not to be moved by it. */
  isAwaited = true;

  constructor(private readonly page: PageContext) {
    super();
  }

  async init(): Promise<void> {
    await atMost(aMoment, this.queryBindInfo());
    this.isAwaited = false;
    this.safetyNotifyListeners();
  }

  /** Asks the server; a failure leaves what is known. */
  async queryBindInfo(): Promise<void> {
    const isNewest = this.beginLoad();
    try {
      const mayBeBound = (await isLogin()) || this.bindState === true;
      const isBound = mayBeBound && (await MineService.queryBindInfo()) === true;
      if (isNewest()) this.#setBindState(isBound);
    } catch (error) {
      reportError(error);
      if (!isNewest() || this.bindState !== null) return;
      this.hasFailed = true;
      this.safetyNotifyListeners();
    }
  }

  /** Leads into WeChat; whether it was bound there is asked once the user is back. */
  async openWechatNotification(): Promise<void> {
    if (await isLogin()) await openWechatNotification(this.page);
    else if (await toLogin(this.page)) await this.queryBindInfo();
  }

  async closeWechatNotification(): Promise<void> {
    const refused = "关闭失败，请稍后重试";
    const texts = { done: "", refused, lost: refused };
    if ((await saveAndTell(PlatformMsgService.closeWechatNotice, this.page, texts)) !== "saved") return;
    this.beginLoad(); // an answer under way is older than this
    this.#setBindState(false);
  }

  #setBindState(isBound: boolean): void {
    this.bindState = isBound;
    this.hasFailed = false;
    this.safetyNotifyListeners();
  }
}

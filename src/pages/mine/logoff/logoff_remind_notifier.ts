import { MrvPageRouter } from "#bridge/mrv_page_router";
import { ToastErrorException, userMessageOf } from "#http/request_error";
import { UKLoadingHUD } from "#kit/loading_hud";
import { UKSafeChangeNotifier } from "#kit/safe_change_notifier";
import { UKToast } from "#kit/toast";
import { reportError } from "#platform/errors";
import type { PageContext } from "#platform/page_context";
import { wait } from "#platform/time";
import { showLogoffReasonDialog } from "./logoff_reason_dialog";
import type { LogoffMessageEntity } from "./records";
import { LogoffService } from "./service";

/** The one code of an account that may be cancelled. */
const mayLogOff = 4000;
/** How long the sheet needs to leave before the next page comes, in ms. */
const leaveTime = 200;

/** What the user must know and accept before an account can go. */
export class LogoffRemindNotifier extends UKSafeChangeNotifier {
  isAccepted = false;
  message: LogoffMessageEntity | null = null;
  hasFailed = false;

  constructor(private readonly page: PageContext) {
    super();
  }

  init(): void {
    void this.getLogoffMessage();
  }

  async getLogoffMessage(): Promise<void> {
    const isNewest = this.beginLoad();
    this.#change({ hasFailed: false });
    try {
      const message = await LogoffService.getLogoffMessage();
      if (isNewest()) this.#change({ message });
    } catch (error) {
      reportError(error);
      if (isNewest()) this.#change({ hasFailed: true });
    }
  }

  checkPrivacy(): void {
    this.#change({ isAccepted: !this.isAccepted });
  }

  /** Asks whether the account may go, then for the reasons, and leads on to the next page. */
  async checkEnableLogoff(phoneNum: string | null): Promise<void> {
    if (!this.isAccepted) return UKToast.show("请先勾选账号注销须知", this.page);
    if (!phoneNum) return UKToast.show("手机号不能为空", this.page);
    const check = () => this.#checkAccount(phoneNum);
    try {
      await UKLoadingHUD.during(this.page, check, (goOn) => goOn());
    } catch (error) {
      reportError(error);
      UKToast.show(userMessageOf(error, "请稍后再试～"), this.page);
    }
  }

  /** Gives what comes next: why the account can't go, or the reasons to choose from. */
  async #checkAccount(phoneNum: string): Promise<() => Promise<unknown>> {
    const { code, msg: failMsg } = await LogoffService.checkEnableLogoff.envelope();
    if (code !== mayLogOff) {
      return () => MrvPageRouter.open(this.page, "MINE_LOGOFF_RESULT_PAGE", { isLogoffSuccess: false, failMsg });
    }
    const reasons = await LogoffService.getReasonList();
    if (!reasons) throw new ToastErrorException();
    return async () => {
      const logoffReason = await showLogoffReasonDialog(reasons, this.page);
      if (!logoffReason) return;
      await wait(leaveTime);
      await MrvPageRouter.open(this.page, "MINE_LOGOFF_VERIFY_PAGE", { phoneNum, logoffReason });
    };
  }

  #change(changes: Partial<Pick<LogoffRemindNotifier, "isAccepted" | "message" | "hasFailed">>): void {
    Object.assign(this, changes);
    this.safetyNotifyListeners();
  }
}

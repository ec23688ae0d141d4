import { MrvPageRouter } from "#bridge/mrv_page_router";
import { NotificationCenter } from "#bridge/notification_center";
import { saveAndTell } from "#kit/form/save_and_tell";
import { UKSafeChangeNotifier } from "#kit/safe_change_notifier";
import { CKTimeCountDowner } from "#kit/time_count_downer";
import { UKToast } from "#kit/toast";
import { anywhere, type PageContext } from "#platform/page_context";
import type { LogoffVerifyArguments } from "./records";
import { LogoffService } from "./service";

const codeLength = 6;
const secondsBetweenCodes = 60;

/** Proves that the phone number is the user's, and cancels the account. */
export class LogoffVerifyNotifier extends UKSafeChangeNotifier {
  verifyCode = "";
  /** Until it ends no further code can be sent. */
  countDowner: CKTimeCountDowner | null = null;
  sendText = "获取验证码";
  #isLoggedOff = false;

  constructor(
    private readonly page: PageContext,
    private readonly target: LogoffVerifyArguments,
  ) {
    super();
  }

  get canConfirm(): boolean {
    return this.verifyCode.length === codeLength && !this.#isLoggedOff;
  }

  setVerifyCode(verifyCode: string): void {
    this.verifyCode = verifyCode;
    this.safetyNotifyListeners();
  }

  async getCode(): Promise<void> {
    const { phoneNum: mobile } = this.target;
    if (this.countDowner) return;
    if (!mobile) return UKToast.show("手机号不能为空", this.page);
    const texts = { done: "", refused: "验证码发送失败，请稍后重试" };
    if ((await saveAndTell(() => LogoffService.getCode({ mobile }), this.page, texts)) === "saved")
      this.#startCountDown();
  }

  #startCountDown(): void {
    const countDowner = new CKTimeCountDowner(secondsBetweenCodes, () => {
      this.countDowner = null;
      this.sendText = "重新发送";
      this.safetyNotifyListeners();
    });
    this.addRemover(() => countDowner.dispose());
    this.countDowner = countDowner;
    this.safetyNotifyListeners();
  }

  /** Once the account is gone app and user must know, also when he has left the page meanwhile. */
  async logOffAccount(): Promise<void> {
    const { phoneNum: mobile, logoffReason: reason } = this.target;
    if (!mobile || !reason) return UKToast.show("请返回上一页重新申请注销", this.page);
    const logOff = async () => {
      await LogoffService.logoffAccount({ mobile, verifyCode: this.verifyCode, reason });
      this.#isLoggedOff = true;
      this.safetyNotifyListeners();
      NotificationCenter.sendEvent("MRVLoginOutNotfication");
      void MrvPageRouter.open(anywhere, "MINE_LOGOFF_RESULT_PAGE", { isLogoffSuccess: true });
    };
    await saveAndTell(logOff, this.page, { done: "", refused: "注销失败，请稍后重试", isCovered: true });
  }
}

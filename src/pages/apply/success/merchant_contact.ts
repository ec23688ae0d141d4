import { HostApplyResultPagePlugin } from "#bridge/page_plugins";
import { RequestError } from "#http/request_error";
import { type ApplyResultEntity, payStatuses } from "#jobs/application_records";
import { DebounceUtils } from "#kit/debounce_utils";
import { UKSafeChangeNotifier } from "#kit/safe_change_notifier";
import { CKTimeCountDowner } from "#kit/time_count_downer";
import { reportError } from "#platform/errors";
import type { PageContext } from "#platform/page_context";
import { wait } from "#platform/time";
import type { TrackerEventOptions } from "#tracking/tracker_event";
import { ApplyResultService } from "../service";

/** The values of `contactWay` that pages tell apart. */
export const contactWays = { chat: 0, wechat: 2, phone: 5 } as const;

const copyContact = "复制商家联系方式";
const callPhone = "拨打商家电话";
const contactTexts: Record<number, string> = {
  1: copyContact,
  3: copyContact,
  4: copyContact,
  5: callPhone,
  6: copyContact,
  7: callPhone,
};

/** Seconds in which the employer is likely to answer at once. */
const contactTime = 300;
/** Milliseconds between two values of that countdown, few enough for hundredths that seem to run. */
export const contactStep = 150;

const refundPollTime = 2000;
const mostRefundFailures = 3;

/** The applications whose fee is back: each of their pages knows it. */
const refunded = new Set<string | null>();

/** The ways to the employer of one application. Who takes one may get the application's fee back. */
export class MerchantContact extends UKSafeChangeNotifier {
  #countDowner: CKTimeCountDowner | null = null;
  readonly #wasPromisedRefund: boolean;

  constructor(
    readonly resultEntity: ApplyResultEntity,
    private readonly page: PageContext,
  ) {
    super();
    this.#wasPromisedRefund = resultEntity.autoRefund === 1;
  }

  get isRefundSuccess(): boolean {
    return refunded.has(this.resultEntity.mainPartJobApplyId);
  }

  /**
   * Whether the fee is paid back as soon as the user contacts the employer. The host or the server's answer says so;
   * an answer that leaves it out takes nothing back.
   */
  get isAutoRefund(): boolean {
    return this.#wasPromisedRefund || this.resultEntity.autoRefund === 1;
  }

  /** The time for a quick answer; it begins when it is first shown. */
  get countDowner(): CKTimeCountDowner {
    if (!this.#countDowner) {
      const countDowner = new CKTimeCountDowner(contactTime, undefined, contactStep);
      this.addRemover(() => countDowner.dispose());
      this.#countDowner = countDowner;
    }
    return this.#countDowner;
  }

  getContactText(): string {
    const { contactWay, enterpriseWechat, jobWeChatIcon } = this.resultEntity;
    if (contactWay === contactWays.wechat) {
      if (enterpriseWechat) return "联系商家微信";
      return jobWeChatIcon ? "添加商家微信" : copyContact;
    }
    return contactTexts[contactWay ?? contactWays.chat] ?? "立即沟通";
  }

  /** What becomes of the fee; null when it isn't paid back by itself. */
  getRefundText(): string | null {
    if (!this.isAutoRefund) return null;
    return this.isRefundSuccess ? "已原路退回报名费" : "联系成功可退回报名费";
  }

  getTrackerEvent({ isIm = false } = {}): TrackerEventOptions {
    const contactWay = String(isIm ? contactWays.chat : this.resultEntity.contactWay);
    return { positionId: "MRV102312000000", moduleData: this.resultEntity, distinctFields: { contactWay } };
  }

  /** Opens the host's chat. */
  imOnline(): Promise<boolean> {
    return HostApplyResultPagePlugin.imOnline(this.page, JSON.stringify(this.resultEntity));
  }

  /** Has the host copy or call the employer's contact, or another one when given. */
  copyContactNo(contact: ApplyResultEntity = this.resultEntity): Promise<boolean> {
    const opened = HostApplyResultPagePlugin.copyContactNo(this.page, JSON.stringify(contact));
    if (contact.contactWay !== contactWays.chat) this.requestAutoRefund();
    return opened;
  }

  requestAutoRefund(): void {
    if (!this.isAutoRefund || this.isRefundSuccess) return;
    DebounceUtils.clickDebounce(() => void this.#refund());
  }

  async #refund(): Promise<void> {
    const { mainPartJobApplyId: applyId } = this.resultEntity;
    try {
      await ApplyResultService.refund({ applyId });
    } catch (error) {
      reportError(error);
      if (!(error instanceof RequestError) || error.isRefusal) return; // else the server may have got it
    }
    await this.findAutoRefundResult();
  }

  /** Asks again and again until the fee is back; a newer call takes the place of an older one. */
  async findAutoRefundResult(): Promise<void> {
    const isNewest = this.beginLoad();
    const { mainPartJobApplyId: applyId } = this.resultEntity;
    for (let failures = 0; failures < mostRefundFailures && !this.isRefundSuccess; ) {
      await wait(refundPollTime);
      if (!isNewest()) return;
      const order = await ApplyResultService.findRefund({ applyId }).catch(() => null);
      if (!order) failures++;
      if (order?.payStatusV1 === payStatuses.refunded) refunded.add(applyId);
    }
    this.safetyNotifyListeners();
  }
}

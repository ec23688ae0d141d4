import { HostBridgePlugin, waitsForOutcome } from "#bridge/host_bridge_plugin";
import { MrvPageRouter } from "#bridge/mrv_page_router";
import { NotificationCenter } from "#bridge/notification_center";
import { userMessageOf } from "#http/request_error";
import { type ApplyOrderInfoEntity, ApplyResultEntity, payStatuses } from "#jobs/application_records";
import { ApplicationService } from "#jobs/application_service";
import { parseJson } from "#json/json_safety";
import { UKLoadingHUD } from "#kit/loading_hud";
import { UKPageViewProvider } from "#kit/page/page_view_provider";
import { CKTimeCountDowner } from "#kit/time_count_downer";
import { reportError } from "#platform/errors";
import { anywhere, type PageContext } from "#platform/page_context";
import { ApplyPayInfoEntity } from "./records";
import { fetchOrder } from "./service";

/** The ways to pay, as the host knows them. */
export const payWays = { weChat: 1, alipay: 2 } as const;
export type PayWay = (typeof payWays)[keyof typeof payWays];

/** So long the host has, once the user is back from paying, to say what came of it. */
const timeToAnswer = 3000;

/** Loads the order of a fee that waits to be paid, and sees it through: paid, cancelled, or out of time. */
export class ApplyPayPageProvider extends UKPageViewProvider<ApplyOrderInfoEntity> {
  payWay: PayWay = payWays.alipay;
  countDowner: CKTimeCountDowner | null = null;
  readonly #payInfo: ApplyPayInfoEntity;
  /** The payment or cancellation that is unanswered: until then the order can be neither paid again nor given up. */
  #underWay: object | null = null;
  #isTimeOver = false;
  #isOver = false;

  constructor(page: PageContext, paramJson: string) {
    super(page);
    this.#payInfo = ApplyPayInfoEntity.fromJson(parseJson(paramJson));
  }

  override init(): void {
    super.init();
    this.addRemover(() => this.countDowner?.dispose());
  }

  protected override onRequest(): Promise<ApplyOrderInfoEntity> {
    return fetchOrder(this.#payInfo.applyId);
  }

  protected override showData(order: ApplyOrderInfoEntity): void {
    this.countDowner?.dispose();
    this.countDowner = new CKTimeCountDowner(order.orderPayRemainTime, () => this.#endTime());
    if (order.orderPayRemainTime <= 0) this.addTimeout(() => this.#endTime(), 1000);
    super.showData(order);
  }

  choose(payWay: PayWay): void {
    this.payWay = payWay;
    this.reloadData();
  }

  get isBusy(): boolean {
    return this.#underWay !== null || this.#isOver;
  }

  /** Pays through the host. Taps are ignored while that payment is unanswered. */
  async goPay(): Promise<void> {
    if (this.isBusy || !this.data) return;
    const { applyId } = this.data;
    const payment = {};
    this.#underWay = payment;
    const askLater = () => void this.addTimeout(() => void this.#askServer(payment), timeToAnswer);
    const stopWatching = this.addRemover(this.page.observe({ onPageShow: askLater, onForeground: askLater }));
    try {
      const { isSuccess } = await HostBridgePlugin.invokeMethod(
        "apply_pay",
        { applyId, payWay: this.payWay },
        waitsForOutcome(this.page),
      );
      if (isSuccess || this.#underWay === payment) await this.#end(isSuccess);
    } catch (error) {
      reportError(error);
      if (this.#underWay === payment) await this.#end(false);
    } finally {
      stopWatching();
    }
  }

  /** The user is back, but the host says nothing: the server knows whether the fee is paid. */
  async #askServer(payment: object): Promise<void> {
    if (this.#underWay !== payment) return;
    const order = await fetchOrder(this.#payInfo.applyId).catch(reportError);
    if (this.#underWay !== payment) return;
    if (order?.payStatusV1 === payStatuses.paid) return this.#end(true);
    this.#goOn();
  }

  /** The order still waits to be paid, if there is time left. */
  #goOn(): void {
    this.#underWay = null;
    if (this.#isTimeOver) this.#goOrder();
  }

  async #end(isPaid: boolean): Promise<void> {
    if (this.#isOver) return;
    this.#isOver = true;
    if (isPaid) NotificationCenter.sendEvent("apply_finish_event", { ...this.#job, isSuccess: true });
    await this.page.pop().catch(reportError);
    if (isPaid) this.#goApplyResultPage();
    NotificationCenter.sendEvent("apply_pay_notification", this.#job);
  }

  #goApplyResultPage(): void {
    const result = new ApplyResultEntity({
      mainPartJobApplyId: String(this.data?.applyId),
      mainPartJobId: String(this.data?.partJobId),
      virtualJobId: this.#payInfo.virtualJobId,
    });
    MrvPageRouter.open(anywhere, "USER_APPLY_SUCCESS", { paramJson: JSON.stringify(result) }).catch(reportError);
  }

  /** What is under way may still succeed: its answer comes first. */
  #endTime(): void {
    this.#isTimeOver = true;
    if (!this.isBusy) this.#goOrder();
  }

  async #goOrder(): Promise<void> {
    if (this.#isOver) return;
    this.#isOver = true;
    await this.page.pop().catch(reportError);
    MrvPageRouter.open(anywhere, "APPLY_ORDER_PAGE", { applyId: this.#payInfo.applyId }).catch(reportError);
  }

  async cancelOrder(): Promise<void> {
    if (this.isBusy || !this.data) return;
    const { applyId } = this.data;
    this.#underWay = {};
    try {
      await UKLoadingHUD.during(this.page, () => ApplicationService.cancelApply(applyId, "用户自愿取消"));
    } catch (error) {
      reportError(error);
      this.toastMsg(userMessageOf(error, "数据获取异常"));
      this.#goOn();
      return;
    }
    this.#isOver = true;
    HostBridgePlugin.tell("nativeToast", "订单已取消");
    await this.page.pop().catch(reportError);
    NotificationCenter.sendEvent("apply_pay_notification", this.#job);
  }

  get #job(): { partJobId: string } {
    return { partJobId: String(this.data?.partJobId ?? "") };
  }
}

import { HostBridgePlugin } from "#bridge/host_bridge_plugin";
import { MrvPageRouter } from "#bridge/mrv_page_router";
import { type ApplyOrderInfoEntity, payStatuses } from "#jobs/application_records";
import { ApplicationService } from "#jobs/application_service";
import { parseJson } from "#json/json_safety";
import { UKLoadingHUD } from "#kit/loading_hud";
import { UKPageViewProvider } from "#kit/page/page_view_provider";
import { CKTimeCountDowner } from "#kit/time_count_downer";
import { reportError } from "#platform/errors";
import type { PageContext } from "#platform/page_context";
import { FeePayment, type PayWay, payWays, tellOfAttempt } from "./fee_payment";
import { ApplyPayInfoEntity } from "./records";
import { fetchOrder } from "./service";

/** How long the host has, once the user is back from paying, to say what came of it, in ms. */
const timeToAnswer = 3000;
/** The same for a host that hasn't even shown where to pay: it may wait for a slow network. */
const timeToOpen = 30_000;
/** How long an order that is closed is still seen here, in ms. */
const timeToSee = 1000;

const closedStatuses: unknown[] = [payStatuses.cancelled, payStatuses.refunded];

/** Loads the order of a fee that waits to be paid, and sees it through: paid, cancelled, or out of time. */
export class ApplyPayPageProvider extends UKPageViewProvider<ApplyOrderInfoEntity> {
  payWay: PayWay = payWays.alipay;
  countDowner: CKTimeCountDowner | null = null;
  readonly #payInfo: ApplyPayInfoEntity;
  readonly #payment: FeePayment;
  /** Whether the user sees the page: the host's cashier may cover it, or another app. */
  #isSeen = true;
  /** Whether the host still has time to say what came of a payment. */
  #awaitsHost = false;
  /** Whether the order can't be paid any more. */
  #isClosed = false;

  constructor(page: PageContext, paramJson: string) {
    super(page);
    this.#payInfo = ApplyPayInfoEntity.fromJson(parseJson(paramJson));
    this.#payment = FeePayment.of(this.#payInfo, page);
  }

  override init(): void {
    super.init();
    this.addRemover(() => this.countDowner?.dispose());
    const follow = () => {
      this.#isSeen = this.page.isShown;
      this.#goOn();
    };
    const leave = () => {
      this.#isSeen = false;
    };
    this.addRemover(
      this.page.observe({ onPageShow: follow, onForeground: follow, onPageHide: leave, onBackground: leave }),
    );
    this.#goOn();
  }

  protected override onRequest(): Promise<ApplyOrderInfoEntity> {
    return fetchOrder(this.#payInfo.applyId);
  }

  protected override onPageSuccess(order: ApplyOrderInfoEntity): void {
    if (order.payStatusV1 === payStatuses.paid) void this.#payment.succeed(order);
    else super.onPageSuccess(order);
  }

  protected override replaceData(order: ApplyOrderInfoEntity | null): void {
    super.replaceData(order);
    this.countDowner?.dispose();
    this.countDowner = order && new CKTimeCountDowner(order.orderPayRemainTime, () => this.#endTime());
  }

  protected override showData(order: ApplyOrderInfoEntity): void {
    this.#isClosed = order.orderPayRemainTime <= 0 || closedStatuses.includes(order.payStatusV1);
    if (this.#isClosed) this.addTimeout(() => this.#goOrder(), timeToSee);
    super.showData(order);
  }

  choose(payWay: PayWay): void {
    this.payWay = payWay;
    this.reloadData();
  }

  /** Whether the user may have paid already: until that is known the order can't be given up. */
  get isPaymentOpen(): boolean {
    return this.#payment.isUnanswered;
  }

  /** Pays through the host. If it never said what came of the last attempt, only the server's word allows another one. */
  async goPay(): Promise<void> {
    if (!this.isPaymentOpen) return this.#pay();
    if (this.#awaitsHost) return this.toastMsg("支付结果确认中，请稍候");
    const reload = () => this.reloadChanged();
    await UKLoadingHUD.during(this.page, reload, () => this.#pay());
  }

  #pay(): void {
    if (!this.data || this.#isClosed || this.#payment.isPaid || !this.page.isInView) return;
    void this.#payment.pay(this.data, this.payWay);
    void this.#awaitOutcome(timeToOpen);
  }

  #endTime(): void {
    this.#isClosed = true;
    this.#goOn();
  }

  /** After the user's return, and when the time to pay is over: what is under way may still succeed and comes first. */
  #goOn(): void {
    if (this.isPaymentOpen) void this.#awaitOutcome(timeToAnswer);
    else if (this.#isClosed) this.#goOrder();
  }

  /**
   * Gives the host its time to say what came of a payment. Then the server is asked, ever more seldom, as long as the user
   * sees the page.
   */
  async #awaitOutcome(time: number): Promise<void> {
    const isNewest = this.beginLoad("payment");
    this.#awaitsHost = true;
    for (let pause = time; ; pause *= 2) {
      await new Promise<void>((resolve) => this.addTimeout(resolve, pause));
      if (!isNewest() || !this.#isSeen || !this.isPaymentOpen) return;
      this.#awaitsHost = false;
      await this.onlyRequest();
    }
  }

  /** Who doesn't see the page is taken on once he does. */
  #goOrder(): void {
    if (!this.#isSeen || this.#payment.isPaid || this.page.overlay.isWorking) return;
    const { applyId } = this.#payInfo;
    void MrvPageRouter.openInstead(this.page, "APPLY_ORDER_PAGE", { applyId });
  }

  async cancelOrder(): Promise<void> {
    const { data: order } = this;
    if (!order || this.#payment.isPaid) return;
    let isCancelled = false;
    const cancel = async () => {
      await ApplicationService.cancelApply(order.applyId, "用户自愿取消");
      isCancelled = true;
    };
    try {
      const outcome = await this.changeAndReload(cancel, { refused: "", lost: "数据获取异常" });
      if (!isCancelled || outcome === "left") return;
      HostBridgePlugin.tell("nativeToast", "订单已取消");
      await this.page.pop().catch(reportError);
    } finally {
      if (isCancelled) tellOfAttempt(order);
    }
  }
}

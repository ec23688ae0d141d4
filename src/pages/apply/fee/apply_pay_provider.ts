import { HostBridgePlugin } from "#bridge/host_bridge_plugin";
import { MrvPageRouter } from "#bridge/mrv_page_router";
import { NotificationCenter } from "#bridge/notification_center";
import { withStatusWords } from "#http/request_error";
import { ApplicationFee } from "#jobs/application_fee";
import { type ApplyOrderInfoEntity, ApplyResultEntity, hasOutcome, payStatuses } from "#jobs/application_records";
import { ApplicationService } from "#jobs/application_service";
import { parseJson } from "#json/json_safety";
import { type RefreshType, UKPageViewProvider } from "#kit/page/page_view_provider";
import { CKTimeCountDowner } from "#kit/time_count_downer";
import type { Remover } from "#platform/change_notifier";
import { reportError } from "#platform/errors";
import { anywhere, type PageContext } from "#platform/page_context";
import { atMost } from "#platform/time";
import { ApplyPayInfoEntity } from "./records";
import { fetchOrder } from "./service";

/** The ways to pay, as the host knows them. */
export const payWays = { weChat: 1, alipay: 2 } as const;
type PayWay = (typeof payWays)[keyof typeof payWays];

/** How often the server is asked what came of a payment as long as the host doesn't say, in ms. */
const pollTime = 4000;
/** How long an order that is closed is still seen here, in ms. */
const timeToSee = 1000;
/** How long a cashier may need to leave the screen once the host has said what came of the payment, in ms. */
const timeToLeave = 3000;

/** The open pages on which a fee can be paid. */
const feePages = new Set<ApplyPayPageProvider>();

/** Loads the order of a fee that waits to be paid, and sees it through: paid, cancelled, or out of time. */
export class ApplyPayPageProvider extends UKPageViewProvider<ApplyOrderInfoEntity> {
  /** The user may have paid, or given the application up, on another page or phone. */
  override isOfTheVisit = true;
  override tellsRefusals = true;
  payWay: PayWay = payWays.alipay;
  countDowner: CKTimeCountDowner | null = null;
  readonly #payInfo: ApplyPayInfoEntity;
  /** Undefined as long as the host doesn't tell what it knows of it. */
  #fee: ApplicationFee | undefined;
  #cancelNextStep: Remover = () => {};

  constructor(page: PageContext, paramJson: string) {
    super(page);
    this.#payInfo = ApplyPayInfoEntity.fromJson(parseJson(paramJson));
  }

  override init(): void {
    super.init();
    feePages.add(this);
    this.addRemover(() => feePages.delete(this));
    this.addRemover(() => this.countDowner?.dispose());
  }

  protected override async onRequest(): Promise<ApplyOrderInfoEntity> {
    const { order, fee } = await fetchOrder(this.#payInfo.applyId);
    this.#fee = fee;
    order.applyId ||= this.#payInfo.applyId;
    return order;
  }

  protected override async load(refreshType: RefreshType): Promise<void> {
    await super.load(refreshType);
    this.#goOn();
  }

  protected override onPageSuccess(order: ApplyOrderInfoEntity): void {
    if (order.payStatusV1 !== payStatuses.paid) return super.onPageSuccess(order);
    this.replaceData(order);
    void this.#leavePaid(order);
  }

  protected override replaceData(order: ApplyOrderInfoEntity | null): void {
    super.replaceData(order);
    this.countDowner?.dispose();
    this.countDowner = order && new CKTimeCountDowner(order.orderPayRemainTime, () => this.#goOn());
  }

  choose(payWay: PayWay): void {
    this.payWay = payWay;
    this.reloadData();
  }

  /** Whether the order still waits for its money. */
  get #isOpen(): boolean {
    return this.countDowner?.isExpired === false && !hasOutcome(this.data?.payStatusV1);
  }

  /** What comes by itself: news of a payment that the host says nothing of, or the page of an order that is closed. */
  #goOn(): void {
    this.#cancelNextStep();
    if (!this.data || this.data.payStatusV1 === payStatuses.paid) return;
    if (this.#fee?.state === "asked") this.#cancelNextStep = this.addTimeout(() => this.renew(), pollTime);
    else if (!this.#isOpen) this.#cancelNextStep = this.addTimeout(() => this.#goOrder(), timeToSee);
  }

  #goOrder(): void {
    if (!this.data || this.page.overlay.isWorking) return;
    const { applyId } = this.data;
    void MrvPageRouter.openInstead(this.page, "APPLY_ORDER_PAGE", { applyId });
  }

  /** Settles as soon as the host is asked for the money: until it answers, the page can be used. */
  goPay = () => this.#whenOpen((order, fee) => void this.#pay(order, fee));

  cancelOrder = () => this.#whenOpen((order) => this.#cancel(order));

  #whenOpen(action: (order: ApplyOrderInfoEntity, fee: ApplicationFee) => unknown): Promise<void> {
    const act = (fee: ApplicationFee) => this.data && this.#isOpen && action(this.data, fee);
    return ApplicationFee.whenClear(this.#payInfo.applyId, this, act);
  }

  /** An attempt that fails closes the page, unless the user is about to try again. */
  async #pay(order: ApplyOrderInfoEntity, fee: ApplicationFee): Promise<void> {
    const isPaid = await fee.pay(this.page, order.applyId, this.payWay);
    if (isPaid) fee.outcome ??= this.#succeed(order);
    if (isPaid !== false) return;
    if (!this.page.overlay.isWorking) await this.page.pop().catch(reportError);
    tellOfAttempt(order);
  }

  /** The server says that the fee is paid. Where the host, or another page, has just said so, this page closes anyway. */
  async #leavePaid(order: ApplyOrderInfoEntity): Promise<void> {
    const fee = await ApplicationFee.of(this.#payInfo.applyId);
    await fee.outcome;
    if (this.page.isAlive) fee.outcome = this.#succeed(order);
  }

  /** The user is taken to what follows, wherever he is by then, and no page goes on asking for the money. */
  async #succeed(order: ApplyOrderInfoEntity): Promise<void> {
    const { applyId, virtualJobId } = this.#payInfo;
    NotificationCenter.sendEvent("apply_finish_event", { ...jobOf(order), isSuccess: true });
    const pages = [...feePages].filter((other) => other.#payInfo.applyId === applyId).map(({ page }) => page);
    await atMost(timeToLeave, Promise.all(pages.map((page) => page.comesBack())));
    await Promise.all(pages.map((page) => page.pop().catch(reportError)));
    const result = new ApplyResultEntity({
      mainPartJobApplyId: String(order.applyId),
      mainPartJobId: String(order.partJobId),
      virtualJobId,
    });
    void MrvPageRouter.open(anywhere, "USER_APPLY_SUCCESS", { paramJson: JSON.stringify(result) });
    tellOfAttempt(order);
  }

  async #cancel(order: ApplyOrderInfoEntity): Promise<void> {
    const cancel = async () => {
      await ApplicationService.cancelApply(order.applyId, "用户自愿取消").catch(withStatusWords);
      HostBridgePlugin.tell("nativeToast", "订单已取消");
      await this.page.pop().catch(reportError);
      tellOfAttempt(order);
    };
    await this.changeAndReload(cancel, { refused: "", lost: "数据获取异常" });
  }
}

const jobOf = ({ partJobId }: ApplyOrderInfoEntity) => ({ partJobId: String(partJobId) });

/** Pages that show the application load it again. */
function tellOfAttempt(order: ApplyOrderInfoEntity): void {
  NotificationCenter.sendEvent("apply_pay_notification", jobOf(order));
}

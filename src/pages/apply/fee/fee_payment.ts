import { HostBridgePlugin, waitsForOutcome } from "#bridge/host_bridge_plugin";
import { observeLogout } from "#bridge/login_events";
import { MrvPageRouter } from "#bridge/mrv_page_router";
import { NotificationCenter } from "#bridge/notification_center";
import { type ApplyOrderInfoEntity, ApplyResultEntity } from "#jobs/application_records";
import type { Id } from "#json/json_safety";
import { reportError } from "#platform/errors";
import { anywhere, type PageContext } from "#platform/page_context";
import { atMost } from "#platform/time";
import type { ApplyPayInfoEntity } from "./records";

/** The ways to pay, as the host knows them. */
export const payWays = { weChat: 1, alipay: 2 } as const;
export type PayWay = (typeof payWays)[keyof typeof payWays];

/** How long a cashier may need to leave the screen once the host has said what came of the payment, in ms. */
const timeToLeave = 3000;

/** What the host hasn't answered yet, by application: a page that is opened anew goes on with it. */
const openPayments = new Map<Id, FeePayment>();

/** What comes of it after a logout concerns nobody who is here. */
observeLogout(() => {
  for (const payment of [...openPayments.values()]) payment.forget();
});

/**
 * The payment of one application's fee. It outlives the page on which it was begun: the user may leave while his bank is
 * still at it, and "paid" counts however late it comes.
 */
export class FeePayment {
  isPaid = false;
  readonly #unanswered = new Set<object>();
  #latest: object | null = null;

  private constructor(
    private readonly application: ApplyPayInfoEntity,
    /** Shows the fee, and closes once it is paid. */
    private page: PageContext,
  ) {}

  static of(application: ApplyPayInfoEntity, page: PageContext): FeePayment {
    const open = openPayments.get(application.applyId);
    if (!open) return new FeePayment(application, page);
    open.page = page;
    return open;
  }

  /** Whether the user may have paid already, or be about to. */
  get isUnanswered(): boolean {
    return this.#unanswered.size > 0;
  }

  forget(): void {
    this.#unanswered.clear();
    openPayments.delete(this.application.applyId);
  }

  /** Has the host take the money. An attempt that fails closes its page, unless the user has begun another one since. */
  async pay(order: ApplyOrderInfoEntity, payWay: PayWay): Promise<void> {
    const { page } = this;
    const { applyId } = this.application;
    const attempt = {};
    this.#latest = attempt;
    this.#unanswered.add(attempt);
    openPayments.set(applyId, this);
    const isPaid = await HostBridgePlugin.invokeMethod("apply_pay", { applyId, payWay }, waitsForOutcome(page)).then(
      ({ isSuccess }) => isSuccess,
      reportError,
    );
    if (!this.#unanswered.delete(attempt)) return;
    if (isPaid) return this.succeed(order);
    if (!this.isUnanswered) this.forget();
    if (this.#latest === attempt) await page.pop().catch(reportError);
    tellOfAttempt(order);
  }

  /** The fee is paid, as the host or the server says. What follows comes once, wherever the user is by then. */
  async succeed(order: ApplyOrderInfoEntity): Promise<void> {
    if (this.isPaid) return;
    this.isPaid = true;
    this.forget();
    NotificationCenter.sendEvent("apply_finish_event", { ...jobOf(order), isSuccess: true });
    await atMost(timeToLeave, this.page.comesBack());
    await this.page.pop().catch(reportError);
    const result = new ApplyResultEntity({
      mainPartJobApplyId: String(order.applyId),
      mainPartJobId: String(order.partJobId),
      virtualJobId: this.application.virtualJobId,
    });
    void MrvPageRouter.open(anywhere, "USER_APPLY_SUCCESS", { paramJson: JSON.stringify(result) });
    tellOfAttempt(order);
  }
}

const jobOf = ({ partJobId }: ApplyOrderInfoEntity) => ({ partJobId: String(partJobId) });

/** Pages that show the application load it again. */
export function tellOfAttempt(order: ApplyOrderInfoEntity): void {
  NotificationCenter.sendEvent("apply_pay_notification", jobOf(order));
}

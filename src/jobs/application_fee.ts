import { HostBridgePlugin, waitsForOutcome } from "#bridge/host_bridge_plugin";
import { observeLogin, observeLogout } from "#bridge/login_events";
import { StorageUtil } from "#bridge/settings_plugins";
import { HostUserInfoPlugin } from "#bridge/user_plugins";
import { RequestError } from "#http/request_error";
import { noteChange } from "#http/server_state";
import type { Id } from "#json/json_safety";
import { saveAndTell } from "#kit/form/save_and_tell";
import type { AnyPageProvider } from "#kit/page/page_view";
import { UKToast } from "#kit/toast";
import { UKDialog } from "#kit/uk_dialog";
import { reportError } from "#platform/errors";
import type { PageContext } from "#platform/page_context";
import { atMost } from "#platform/time";
import { hasOutcome, payStatuses } from "./application_records";

/** How long the host may need, once the user is back from paying, to say what came of it, in ms. */
const timeToAnswer = 3000;

/** Whether the host was asked for the money, or has said that it is paid; empty when there is nothing to know. */
type FeeState = "" | "asked" | "paid";

/** By user and application, as the host's storage names them. */
const fees = new Map<string, Promise<ApplicationFee>>();

/** Who is logged in. One whom the host doesn't name is the same until the next login. */
let user: Promise<string> | null = null;
for (const observe of [observeLogin, observeLogout]) {
  observe(() => {
    user = null;
  });
}

/**
 * What is known of the payment of an application's fee before the server hears of it. All pages that show the fee share
 * it, and the host keeps it for a module that is loaded anew: nobody pays twice, or gives up what he has just paid.
 */
export class ApplicationFee {
  /** What follows the payment, as soon as somebody has told that it is made. */
  outcome: Promise<void> | null = null;
  /** Never settles for a payment that was begun before the module was loaded. */
  #payment = new Promise<unknown>(() => {});

  private constructor(
    private readonly applyId: unknown,
    private readonly key: string,
    public state: FeeState,
  ) {}

  /** The fee as the user who is logged in knows it. Pages wait for it at most a moment: the host may be silent. */
  static async of(applyId: unknown): Promise<ApplicationFee> {
    user ??= HostUserInfoPlugin.getUserId().then(
      (id) => id || `${Date.now()}`,
      () => `${Date.now()}`,
    );
    const key = `apply_fee_${await user}_${applyId}`;
    const read = async () =>
      new ApplicationFee(applyId, key, (await StorageUtil.getStringValue(key).catch(() => "")) as FeeState);
    const fee = fees.get(key) ?? read();
    fees.set(key, fee);
    return fee;
  }

  #note(state: FeeState): void {
    if (state === this.state) return;
    this.state = state;
    StorageUtil.setStringValue(this.key, state).catch(reportError);
  }

  /** Takes in what the server says of the fee, and puts it right when the host knows better. */
  correct(order: { payStatusV1: number | null }): void {
    if (hasOutcome(order.payStatusV1)) this.#note("");
    else if (this.state === "paid") order.payStatusV1 = payStatuses.paid;
  }

  /**
   * Has the host take the money, and tells whether it did, however late that comes; null when it concerns nobody who is
   * here by then, or the user is at the next attempt. A host that fails hasn't said no.
   */
  async pay(page: PageContext, applyId: Id, payWay: number): Promise<boolean | null> {
    this.outcome = null;
    this.#note("asked");
    const payment = HostBridgePlugin.invokeMethod("apply_pay", { applyId, payWay }, waitsForOutcome(page)).then(
      ({ isSuccess }) => isSuccess,
      reportError,
    );
    this.#payment = payment;
    const isPaid = await payment;
    if (isPaid) this.#note("paid");
    else if (this.#payment !== payment) return null;
    else if (isPaid === false && this.state === "asked") this.#note("");
    return (await ApplicationFee.of(this.applyId)) === this ? isPaid === true : null;
  }

  /**
   * Runs what must not meet a payment that is made or under way: another one, or giving the application up. The server is
   * asked before, since the user may have paid elsewhere. When neither it nor the host knows of an outcome, the user does.
   */
  static async whenClear(
    applyId: unknown,
    provider: AnyPageProvider,
    action: (fee: ApplicationFee) => unknown,
  ): Promise<void> {
    const { page } = provider;
    const lookUp = async () => {
      const asked = await ApplicationFee.of(applyId);
      if (asked.state === "asked") await atMost(timeToAnswer, asked.#payment);
      noteChange();
      if (!(await provider.makeCurrent())) throw RequestError.lost();
    };
    const isKnown = await saveAndTell(lookUp, page, { done: "", isCovered: true, lost: "数据获取异常" });
    if (isKnown !== "saved" || !page.isInView) return;
    const fee = await ApplicationFee.of(applyId);
    if (fee.state === "paid") return UKToast.show("支付结果确认中，请稍候", page);
    if (fee.state !== "asked") return void (await action(fee));
    const content = {
      title: "上次支付还没有结果",
      message: "如果已经付款，请稍等片刻，不要重复支付或取消订单",
      confirmTitle: "再等等",
      cancelTitle: "没有付款",
      onCancel: () => {
        if (fee.state === "asked") fee.#note(""); // it may have been paid meanwhile
        ApplicationFee.whenClear(applyId, provider, action).catch(reportError);
      },
    };
    await UKDialog.show(content, page);
  }
}

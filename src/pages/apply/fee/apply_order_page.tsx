/*
 * Shows an order whose payment is settled one way or another. The provider fetches the order by
 * the `applyId` from the page's arguments, `stateOf` reduces its two status fields to one key, and
 * that key picks the texts, the colour and the sections of the body. The button at the foot
 * depends on the same key: a paid order leads to the employer, the others to the host's home page.
 */
import { HostApplyResultPagePlugin } from "#bridge/page_plugins";
import { type ApplyOrderInfoEntity, ApplyResultEntity, payStatuses } from "#jobs/application_records";
import { AssetImage } from "#kit/asset_image";
import { UKButton } from "#kit/button";
import { UKNavigationBar } from "#kit/navigation_bar";
import { usePageArguments } from "#kit/page/page_arguments";
import { PageFrame } from "#kit/page/page_frame";
import { UKPageView } from "#kit/page/page_view";
import { UKPageViewProvider } from "#kit/page/page_view_provider";
import { useOpening } from "#kit/single_action";
import { type PageContext, usePageContext } from "#platform/page_context";
import css from "./fee_pages.module.css";
import { OrderCard, PaidAmount, priceOf } from "./order_card";
import { ApplyOrderArguments } from "./records";
import { fetchOrder } from "./service";

class ApplyOrderPageProvider extends UKPageViewProvider<ApplyOrderInfoEntity> {
  override tellsRefusals = true;

  constructor(
    page: PageContext,
    private readonly applyId: unknown,
  ) {
    super(page);
  }

  protected override async onRequest(): Promise<ApplyOrderInfoEntity> {
    // `fetchOrder` answers with more than the order; this page keeps just that part.
    return (await fetchOrder(this.applyId)).order;
  }
}

/**
 * Shared by three of the states below; a timeout has its own line instead.
 */
const comeBack = "Nobnob期待您的再次光临";

/** What the top of the page says of an order that is over. */
const states = {
  success: { title: "已完成", line: comeBack, isGreen: true },
  refund: { title: "已原路退回报名费", line: comeBack, isGreen: true },
  timeout: { title: "交易关闭", line: "因超时未进行支付，交易被关闭", isGreen: false },
  cancel: { title: "订单取消", line: `订单已取消，${comeBack}`, isGreen: false },
};

const ranOutOfTime = 4;

/**
 * The order of the checks matters only for the last line. A cancelled order with `secondStatus` 4
 * is a timeout, and one with any other `secondStatus` is a plain cancellation. A status that none
 * of the checks knows ends as "cancel" too, so a new status on the server needs its own case here.
 */
function stateOf({ payStatusV1, secondStatus }: ApplyOrderInfoEntity): keyof typeof states {
  if (payStatusV1 === payStatuses.paid) return "success";
  if (payStatusV1 === payStatuses.refunded) return "refund";
  return payStatusV1 === payStatuses.cancelled && secondStatus === ranOutOfTime ? "timeout" : "cancel";
}

/** The order of an application's fee once it is paid, cancelled or paid back. */
export function ApplyOrderPage() {
  const { applyId } = usePageArguments(ApplyOrderArguments);
  return (
    <UKPageView
      create={(page) => new ApplyOrderPageProvider(page, applyId)}
      frame={(content) => (
        <PageFrame bar={<UKNavigationBar />} fadeDistance={80}>
          {content}
        </PageFrame>
      )}
    >
      {({ data }) => data && <ApplyOrderBodyView order={data} />}
    </UKPageView>
  );
}

function ApplyOrderBodyView({ order }: { order: ApplyOrderInfoEntity }) {
  const page = usePageContext();
  const state = stateOf(order);
  // The key type of `stateOf` comes from `states`, so a key without texts doesn't compile.
  const { title, line, isGreen } = states[state];
  const isPaid = state === "success";
  // The order is bound on each render, so the tap uses the order that is on the screen.
  const go = useOpening(() => (isPaid ? contactEmployer(page, order) : HostApplyResultPagePlugin.goHome()));
  // The paid amount and the time of payment appear only for a paid order, and the amount paid back
  // only for a refund. A `payWay` of 0 leaves out the row for the way of payment, 2 names Alipay,
  // and other values name WeChat.
  return (
    <div class={css.page}>
      <div class={isGreen ? css.greenTop : css.greyTop}>
        {state === "cancel" && <AssetImage name="images/apply/cancel_pay_right_top_icon.webp" />}
      </div>
      <h1 class={css.title}>{title}</h1>
      <p class={css.subtitle}>{line}</p>
      <OrderCard order={order}>{isPaid && <PaidAmount order={order} />}</OrderCard>
      {state === "refund" && (
        <section class={css.refund}>
          退款成功<b>{priceOf(order)}</b>
        </section>
      )}
      <h2 class={css.heading}>订单信息</h2>
      <dl class={css.facts}>
        <Fact label="订单编号" value={order.orderNo} />
        <Fact label="下单时间" value={order.createTime} />
        {isPaid && <Fact label="支付时间" value={order.payTime} />}
        {order.payWay !== 0 && <Fact label="支付方式" value={order.payWay === 2 ? "支付宝" : "微信"} />}
      </dl>
      <footer class={css.footer}>
        <UKButton
          event={{ positionId: "101010031001", moduleData: order }}
          onTap={() => void go()}
          class={css.button}
          title={isPaid ? "联系商家" : "逛逛别的"}
        />
      </footer>
    </div>
  );
}

function Fact({ label, value }: { label: string; value: string }) {
  return (
    <div>
      <dt>{label}</dt>
      <dd>{value}</dd>
    </div>
  );
}

/** The host contacts the employer by the way that the job names. */
function contactEmployer(page: PageContext, order: ApplyOrderInfoEntity): Promise<boolean> {
  // The host takes the result of an application, not an order, so the order's fields are copied
  // over under the names it expects. The ids become strings on the way.
  const result = new ApplyResultEntity({
    mainPartJobApplyId: String(order.applyId),
    mainPartJobId: String(order.partJobId),
    successStyle: 1,
    contactWay: order.partJobContactWay,
    contactNo: order.partJobContactNo,
    jobWeChatIcon: order.jobWeChatIcon,
    wechatLink: order.wechatLink,
    enterpriseWechat: order.enterpriseWechat,
  });
  // The entity crosses the bridge as JSON text.
  return HostApplyResultPagePlugin.copyContactNo(page, JSON.stringify(result));
}

/*
 * Shows an unpaid order with its countdown, the ways to pay and the two buttons for paying and
 * cancelling. The state lives in `ApplyPayPageProvider`: the body reads the order, the countdown
 * and the chosen way from it, and hands each tap back to it. Cancelling asks the user first.
 */
import checkGlyph from "#images/iconfont/58898_check.svg?raw";
import { AssetImage } from "#kit/asset_image";
import { UKButton } from "#kit/button";
import { Countdown } from "#kit/countdown";
import { CustomIcon } from "#kit/icon";
import { UKNavigationBar } from "#kit/navigation_bar";
import { usePageArguments } from "#kit/page/page_arguments";
import { UKPageView } from "#kit/page/page_view";
import { PictureFrame } from "#kit/page/picture_frame";
import { px } from "#kit/screen_util";
import { useSingleAction } from "#kit/single_action";
import type { CKTimeCountDowner } from "#kit/time_count_downer";
import { usePageContext } from "#platform/page_context";
import { showConfirmDialog } from "./apply_cancel_pay_dialog";
import { ApplyPayPageProvider, payWays } from "./apply_pay_provider";
import css from "./fee_pages.module.css";
import { OrderCard, PaidAmount } from "./order_card";
import { ApplyPayArguments } from "./records";

/** An application's fee that waits to be paid. */
export function ApplyPayPage() {
  const { paramJson } = usePageArguments(ApplyPayArguments);
  return (
    <UKPageView
      create={(page) => new ApplyPayPageProvider(page, paramJson)}
      frame={(content, provider) => (
        <PictureFrame provider={provider} bar={<UKNavigationBar />} fadeDistance={80}>
          {content}
        </PictureFrame>
      )}
    >
      {(provider) => <ApplyPayBodyView provider={provider} />}
    </UKPageView>
  );
}

/** Hours stand in front only when there are any. */
const timeLeft = ({ hour, minute, sec, text }: CKTimeCountDowner) => (hour === "00" ? `${minute}:${sec}` : text);

function ApplyPayBodyView({ provider }: { provider: ApplyPayPageProvider }) {
  const page = usePageContext();
  const { data: order, countDowner } = provider;
  // Paying and cancelling share this one `run` instead of having one each, so a tap on either
  // button goes through the same single-action guard.
  const { run } = useSingleAction((action: () => Promise<void>) => action());
  const pay = () => run(() => provider.goPay());
  const cancel = () =>
    run(async () => {
      // The dialog is awaited inside the action, so the action lasts until the user has answered.
      // A no leaves the order as it is.
      if (await showConfirmDialog(page)) await provider.cancelOrder();
    });
  // Both parts are needed: the order for the card and the tracking, the counter for the time left.
  // Until then only the frame around the body shows.
  if (!order || !countDowner) return null;
  // Both buttons at the foot send the same order data and differ only in their `positionId`.
  const tracking = { moduleData: order, remark: String(order.applyId) };
  return (
    <div class={css.page}>
      <div class={css.redTop} />
      <div class={css.onRed}>
        <h1 class={css.title}>等待支付</h1>
        <p class={css.subtitle}>
          请在
          <Countdown of={countDowner} text={timeLeft} />
          内付款，超时未支付该订单将关闭
        </p>
      </div>
      <OrderCard order={order}>
        <PaidAmount order={order} />
      </OrderCard>
      <h2 class={css.heading}>支付方式</h2>
      <PayWayWidget provider={provider} />
      <footer class={css.footer}>
        <UKButton
          event={{ ...tracking, positionId: "101010021001" }}
          onTap={cancel}
          class={css.cancel}
          title="取消订单"
        />
        <UKButton event={{ ...tracking, positionId: "101010021002" }} onTap={pay} class={css.pay} title="确认支付" />
      </footer>
    </div>
  );
}

/**
 * The order here is the order on the screen.
 */
const choices = [
  { payWay: payWays.alipay, name: "支付宝", icon: "images/apply/alipay_icon.png" },
  { payWay: payWays.weChat, name: "微信支付", icon: "images/apply/wxpay_icon.png" },
];

/**
 * It keeps no selection of its own. The tick and `aria-checked` both compare with
 * `provider.payWay`, so they can't disagree.
 */
function PayWayWidget({ provider }: { provider: ApplyPayPageProvider }) {
  return (
    <section class={css.payWays} role="radiogroup">
      {choices.map(({ payWay, name, icon }) => (
        <button
          key={payWay}
          type="button"
          role="radio"
          aria-checked={provider.payWay === payWay}
          onClick={() => provider.choose(payWay)}
        >
          <AssetImage name={icon} />
          {name}
          {provider.payWay === payWay && <CustomIcon glyph={checkGlyph} size={px(24)} color="#00c583" />}
        </button>
      ))}
    </section>
  );
}

import { MrvPageRouter } from "#bridge/mrv_page_router";
import arrowGlyph from "#images/iconfont/58891_arrow_right.svg?raw";
import headsetGlyph from "#images/iconfont/58944_headset.svg?raw";
import { payStatuses } from "#jobs/application_records";
import { Countdown } from "#kit/countdown";
import { CustomIcon } from "#kit/icon";
import { du } from "#kit/screen_util";
import { CKTimeCountDowner } from "#kit/time_count_downer";
import { usePageContext } from "#platform/page_context";
import { useOwned, useProvided } from "#platform/provide";
import { TrackerContainer } from "#tracking/tracker_container";
import { TrackerModuleData } from "#tracking/tracker_event";
import type { UserApplyOrder } from "./records";
import css from "./sign_detail_pay_widget.module.css";
import { SignDetailViewModel } from "./sign_detail_view_model";
import { askAboutFee, openPayment } from "./sign_up_actions";

/** The fee of the application: to be paid, paid, or paid back. */
export function SignDetailPayWidget({ order }: { order: UserApplyOrder }) {
  const viewModel = useProvided(SignDetailViewModel);
  const { payStatusV1, price, payTime } = order;
  const isRefunded = payStatusV1 === payStatuses.refunded;
  return (
    <section class={css.card}>
      {/* Each load brings the time that is left by then. */}
      {payStatusV1 === payStatuses.waiting ? (
        <PaymentRow key={order} order={order} />
      ) : (
        <OrderRow isRefunded={isRefunded} />
      )}
      <div class={css.box}>
        <div class={css.amount}>
          金额：<b>¥{price}</b>
          {isRefunded && <span class={css.refunded}>退款成功</span>}
          {payStatusV1 === payStatuses.paid && <span>已支付</span>}
        </div>
        {payTime && <div class={css.time}>支付时间：{payTime}</div>}
        <div class={css.help}>
          如有问题可联系Morvi客服
          <button type="button" class={css.service} onClick={() => askAboutFee(viewModel)}>
            <CustomIcon glyph={headsetGlyph} size={du(12)} />
            客服
          </button>
        </div>
      </div>
    </section>
  );
}

/** A second after its end the server knows, too, that the time is over. */
const reloadDelay = 1000;

function PaymentRow({ order }: { order: UserApplyOrder }) {
  const viewModel = useProvided(SignDetailViewModel);
  const reload = (ended: CKTimeCountDowner) => ended.addTimeout(() => void viewModel.reloadChanged(), reloadDelay);
  const countDowner = useOwned(() => new CKTimeCountDowner(order.orderPayRemainTime, reload));
  return (
    <div
      class={css.title}
      onClick={() => openPayment(viewModel, String(viewModel.signUp.partJobApplyId ?? ""))}
      data-tap
    >
      <h2>待支付</h2>
      <span class={css.left}>
        待支付 <Countdown of={countDowner} text={timeLeft} />
      </span>
      <CustomIcon glyph={arrowGlyph} size={du(10)} color="#b0b5bf" />
    </div>
  );
}

const timeLeft = ({ hour, minute, sec, text }: CKTimeCountDowner) => (hour === "00" ? `${minute} : ${sec}` : text);

function OrderRow({ isRefunded }: { isRefunded: boolean }) {
  const page = usePageContext();
  const { signUp } = useProvided(SignDetailViewModel);
  const { partJobId, partJobApplyId } = signUp;
  return (
    <TrackerContainer
      event={{
        positionId: "101010041001",
        moduleData: new TrackerModuleData({ businessId: partJobId }),
        remark: partJobApplyId,
      }}
      onTap={() => void MrvPageRouter.open(page, "APPLY_ORDER_PAGE", { applyId: partJobApplyId ?? 0 })}
      class={css.title}
    >
      <h2>{isRefunded ? "支付信息" : "已支付"}</h2>
      查看订单
      <CustomIcon glyph={arrowGlyph} size={du(10)} color="#b0b5bf" />
    </TrackerContainer>
  );
}

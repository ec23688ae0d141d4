/*
 * Shows one won prize as an order: its status, how it is delivered or redeemed, its value and when
 * it was won. The provider loads the order by `prizeWinId` and loads it again when the event for a
 * claimed award arrives; the page view then renders `Order` with the data. From status and prize
 * type `Order` chooses the cards: address and parcel for goods, rows to copy for codes and links.
 */
import type { ComponentChildren } from "preact";
import { NotificationCenter } from "#bridge/notification_center";
import { RequestError } from "#http/request_error";
import arrowGlyph from "#images/iconfont/58891_arrow_right.svg?raw";
import { AssetImage } from "#kit/asset_image";
import { UKCachedNetworkImage } from "#kit/cached_image";
import { CustomIcon } from "#kit/icon";
import { UKNavigationBar } from "#kit/navigation_bar";
import { usePageArguments } from "#kit/page/page_arguments";
import { PageFrame } from "#kit/page/page_frame";
import { UKPageView } from "#kit/page/page_view";
import { UKPageViewProvider } from "#kit/page/page_view_provider";
import { px } from "#kit/screen_util";
import { useOpening } from "#kit/single_action";
import type { PageContext } from "#platform/page_context";
import { usePageContext } from "#platform/page_context";
import css from "./award_order_detail_page.module.css";
import { CopyButton } from "./copy_button";
import { openAddress } from "./open_address";
import {
  AwardOrderArguments,
  type AwardOrderModel,
  type AwardWinExtraModel,
  prizeStatuses,
  prizeTypes,
  statusTitles,
  timeText,
} from "./records";
import { AwardService, receiveAwardEvent } from "./service";

class AwardOrderDetailProvider extends UKPageViewProvider<AwardOrderModel> {
  constructor(
    page: PageContext,
    readonly prizeWinId: string,
  ) {
    super(page);
  }

  override init(): void {
    super.init();
    // The address is filled in elsewhere, so this page learns of a claim by the event. What
    // `addEventListener` returns goes to `addRemover`, which ties the listener to the provider's
    // life.
    this.addRemover(NotificationCenter.addEventListener(receiveAwardEvent, () => void this.reloadChanged()));
  }

  protected override async onRequest(): Promise<AwardOrderModel> {
    const order = await AwardService.getOrderDetailData({ prizeWinId: this.prizeWinId });
    // An answer without an order counts as a failed request, so the rest of the class and the page
    // can rely on having one.
    if (!order) throw RequestError.lost();
    // `data` is still the order loaded before; on the first load there is none and the field
    // becomes null.
    order.winExtra ||= this.data?.winExtra ?? null; // an answer after a claim may leave it out
    return order;
  }
}

/** One prize: where it is, what it is worth, and what the user still has to do for it. */
export function AwardOrderDetailPage() {
  const { prizeWinId } = usePageArguments(AwardOrderArguments);
  return (
    <UKPageView
      create={(page) => new AwardOrderDetailProvider(page, prizeWinId)}
      frame={(content) => <PageFrame bar={<UKNavigationBar title="订单详情" />}>{content}</PageFrame>}
    >
      {({ data }) => data && <Order order={data} prizeWinId={prizeWinId} />}
    </UKPageView>
  );
}

function Order({ order, prizeWinId }: { order: AwardOrderModel; prizeWinId: string }) {
  const { status, prizeType, extra } = order;
  const isExpired = status === prizeStatuses.expired;
  const isDone = status === prizeStatuses.done;
  // Delivery details are shown for these three statuses only; an expired prize shows none. What is
  // still to come stays back until the prize is done: with `toShip`, a code with link has its link
  // to copy already, while the code's row gets an empty value and so reads "待发货". A prize that is
  // just a link holds back the link in the same way.
  const isOnItsWay = isDone || status === prizeStatuses.toClaim || status === prizeStatuses.toShip;
  const isTicket = prizeType === prizeTypes.codeWithLink || prizeType === prizeTypes.link;
  // Both ends are needed: if either text is empty, the whole row is left out rather than showing
  // half a period. It also appears for expired tickets, whose codes and links are hidden.
  const validity = [timeText(extra.beginTime), timeText(extra.endTime)];
  return (
    <div class={css.page}>
      <header class={css.band} data-expired={isExpired || undefined}>
        <h1>{statusTitles[status ?? 0]}</h1>
        <p>{order.statusTips}</p>
      </header>
      {isOnItsWay && prizeType === prizeTypes.goods && (
        <>
          {isDone && <Express extra={extra} />}
          <Address extra={extra} prizeWinId={prizeWinId} />
        </>
      )}
      {isOnItsWay && prizeType === prizeTypes.codeWithLink && (
        <section class={css.card}>
          <CopyRow label="兑换码" value={isDone ? extra.ticketContent : ""} positionId="827719771748" />
          <CopyRow label="兑换链接" value={extra.url} positionId="827719771749" />
        </section>
      )}
      {isOnItsWay && prizeType === prizeTypes.link && (
        <section class={css.card}>
          <CopyRow label="兑换链接" value={isDone ? extra.url : ""} positionId="827719771750" />
        </section>
      )}
      <section class={css.card}>
        <div class={css.prize}>
          <UKCachedNetworkImage class={css.picture} url={order.image} eager />
          <div>
            <h2>{order.name}</h2>
            {order.prizeDesc && <p>{order.prizeDesc}</p>}
          </div>
        </div>
        {(isDone || isExpired) && isTicket && validity.every(Boolean) && (
          <Row label="奖品有效期">{validity.join("至")}</Row>
        )}
        <Row label="奖品价值">{order.price || 0}元</Row>
      </section>
      <section class={css.card}>
        <Row label="中奖时间">{timeText(order.createTime, "getTimeYMDHMS")}</Row>
      </section>
    </div>
  );
}

/**
 * Shared by the address and the express card, which stand one above the other once goods are done.
 */
const parcel = <AssetImage class={css.parcel} name="images/activity/award/award_order_address_icon.png" />;

function Address({ extra, prizeWinId }: { extra: AwardWinExtraModel; prizeWinId: string }) {
  const page = usePageContext();
  // Has to stay above the early return: the name can arrive with a reload, and hooks must run in
  // the same number and order on each render.
  const fillIn = useOpening(() => openAddress(page, prizeWinId));
  // The consignee's name alone decides whether an address counts as given. Until then the whole
  // card is a button that opens the form; afterwards it is plain text and can't be changed from
  // here.
  if (!extra.consigneeName) {
    return (
      <button type="button" class={`${css.card} ${css.delivery}`} onClick={fillIn}>
        {parcel}
        <b>请填写收货信息</b>
        <CustomIcon glyph={arrowGlyph} size={px(16)} color="var(--text-secondary)" />
      </button>
    );
  }
  return (
    <section class={`${css.card} ${css.delivery}`}>
      {parcel}
      <div>
        <b>{`${extra.consigneeName} ${extra.tel}`}</b>
        <p>{extra.region + extra.address}</p>
      </div>
    </section>
  );
}

/**
 * Used only when the prize is done. The button to copy appears only when there is a parcel number.
 */
function Express({ extra: { courierCompany, courierNumber } }: { extra: AwardWinExtraModel }) {
  return (
    <section class={`${css.card} ${css.delivery}`}>
      {parcel}
      <div>
        <b>{courierCompany}</b>
        <p>{`快递单号  ${courierNumber}`}</p>
      </div>
      {courierNumber && <CopyButton text={courierNumber} label="复制单号" positionId="827719771747" />}
    </section>
  );
}

function Row({ label, children }: { label: string; children: ComponentChildren }) {
  return (
    <div class={css.row}>
      {label}
      <span>{children}</span>
    </div>
  );
}

/**
 * An empty value means that it isn't delivered yet: the row then shows "待发货" and offers nothing to
 * copy. Callers pass "" on purpose to hold a value back.
 */
function CopyRow({ label, value, positionId }: { label: string; value: string; positionId: string }) {
  return (
    <div class={css.row}>
      {label}
      <span>{value || "待发货"}</span>
      {value && <CopyButton text={value} label="复制" positionId={positionId} />}
    </div>
  );
}

import type { ComponentChildren } from "preact";
import verifiedGlyph from "#images/iconfont/58903_verified.svg?raw";
import type { ApplyOrderInfoEntity } from "#jobs/application_records";
import { UKCachedNetworkImage } from "#kit/cached_image";
import { CustomIcon } from "#kit/icon";
import { px } from "#kit/screen_util";
import css from "./fee_pages.module.css";

/** The job that an order belongs to, with its price; what was or will be paid stands below. */
export function OrderCard({ order, children }: { order: ApplyOrderInfoEntity; children?: ComponentChildren }) {
  return (
    <section class={css.card}>
      <h2 class={css.job}>{order.partJobTitle}</h2>
      <p class={css.company}>
        <UKCachedNetworkImage
          class={css.logo}
          url={order.companyLogo}
          useDefaultPlaceholder={false}
          placeholderImage="images/part_job_default_img.webp"
          eager
        />
        <span>{order.companyName}</span>
        {order.companyName && <CustomIcon glyph={verifiedGlyph} size={px(10)} color="#29afff" />}
      </p>
      <p class={css.line}>
        价格<span>{priceOf(order)}</span>
      </p>
      {children}
    </section>
  );
}

/** The last line of the card: the amount that counts. */
export function PaidAmount({ order }: { order: ApplyOrderInfoEntity }) {
  return (
    <p class={css.paid}>
      实付金额<b>{priceOf(order)}</b>
    </p>
  );
}

export const priceOf = ({ payAmount }: ApplyOrderInfoEntity) => `￥${payAmount ?? ""}`;

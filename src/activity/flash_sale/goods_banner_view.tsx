import type { ComponentChildren } from "preact";
import { Countdown } from "#kit/countdown";
import type { CKTimeCountDowner } from "#kit/time_count_downer";
import { isIOS } from "#platform/device";
import css from "./goods_banner_view.module.css";

interface Props {
  /** The address of the one behind it all. */
  picture: string;
  /** Says what is counted down to. */
  caption: string;
  countDowner: CKTimeCountDowner;
  /** What is on sale, or its price. */
  children: ComponentChildren;
}

/** The strip that tells how long a flash sale lasts, or when it begins. */
export function GoodsBannerView({ picture, caption, countDowner, children }: Props) {
  const style = { backgroundImage: `url("${picture}")`, fontWeight: isIOS() ? 300 : 400 };
  return (
    <div class={css.banner} style={style}>
      <div class={css.middle}>{children}</div>
      <div class={css.rest}>
        <div>{caption}</div>
        <div class={css.time}>
          <Countdown of={countDowner} text={({ hour }) => hour} class={css.digits} />:
          <Countdown of={countDowner} text={({ minute }) => minute} class={css.digits} />:
          <Countdown of={countDowner} text={({ sec }) => sec} class={css.digits} />
        </div>
      </div>
    </div>
  );
}

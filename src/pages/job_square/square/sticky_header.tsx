import type { RefObject } from "preact";
import drawerIcon from "#images/jobSquare/square_drawer_icon.svg?raw";
import { UKCachedNetworkImage } from "#kit/cached_image";
import { CustomIcon } from "#kit/icon";
import { px } from "#kit/screen_util";
import { useNotifier } from "#platform/change_notifier";
import { isIOS } from "#platform/device";
import { usePageContext } from "#platform/page_context";
import type { SquarePageProvider } from "./square_page_provider";
import css from "./sticky_header.module.css";
import { openSeckill } from "./title_limit_time_view_model";

interface Props {
  square: SquarePageProvider;
  element: RefObject<HTMLDivElement | null>;
}

/** What stays of the flash sale over the feed that has been scrolled over it. */
export function StickyHeader({ square, element }: Props) {
  const page = usePageContext();
  const seckill = useNotifier(square, (provider) => provider.seckill);
  useNotifier(seckill);
  const slot = seckill?.currentSeckill;
  return (
    <div
      ref={element}
      class={css.header}
      style={{ height: isIOS() ? px(146) : px(143), opacity: 0 }}
      onClick={() => slot && openSeckill(page, slot)}
      hidden={!slot}
      data-tap=""
    >
      <UKCachedNetworkImage url={slot?.smallImg} class={css.picture} fit="fill" useDefaultPlaceholder={false} eager />
      <div class={css.times}>
        每天 <b>{seckill?.seckillTimes}</b> 整点开抢!
      </div>
      <div class={css.handle}>
        <FeedEdge />
      </div>
    </div>
  );
}

/** The upper edge of the feed, by which it seems to be drawn over the flash sale. */
export function FeedEdge() {
  return (
    <div class={css.edge}>
      <CustomIcon glyph={drawerIcon} />
    </div>
  );
}

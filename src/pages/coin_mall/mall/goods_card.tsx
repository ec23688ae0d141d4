import { MrvPageRouter } from "#bridge/mrv_page_router";
import { UKCachedNetworkImage } from "#kit/cached_image";
import { MaxLineWrap } from "#kit/max_line_wrap";
import { du } from "#kit/screen_util";
import { usePageContext } from "#platform/page_context";
import { TrackerContainer } from "#tracking/tracker_container";
import { TrackerModuleData } from "#tracking/tracker_event";
import { PriceView } from "../price_view";
import css from "./goods_card.module.css";
import type { Results } from "./records";

const goodsBusiness = 11;

interface Props {
  goods: Results;
  index: number;
  /** The tab that the goods were found in. */
  listIndex: number;
}

/** A card of the mall, which leads to the goods. */
export function GoodsCard({ goods, index, listIndex }: Props) {
  const page = usePageContext();
  const goodsId = goods.id ?? 0;
  const event = {
    positionId: "827719540000",
    distinctFields: { index, listIndex },
    moduleData: new TrackerModuleData({ businessId: goodsId, businessType: goodsBusiness }),
  };
  const open = () => void MrvPageRouter.open(page, "USER_GOODS_DETAIL_PAGE", { goodsId, seckill: 0 });
  return (
    <TrackerContainer event={event} onTap={open} class={css.card}>
      <div class={css.picture}>
        <UKCachedNetworkImage url={goods.indexImg} width="100%" height="100%" />
        {goods.isSoldOut && <div class={css.soldOut}>暂时缺货</div>}
      </div>
      <h2>{goods.title}</h2>
      <PriceView coins={goods.currentCoins} text={goods.currentPrice} room={152} class={css.price} />
      {goods.tags && (
        <MaxLineWrap spacing={du(4)} crossAxisAlignment="center" class={css.tags}>
          {goods.tags.split(",").map((tag, position) => (
            <span key={position}>{tag}</span>
          ))}
        </MaxLineWrap>
      )}
    </TrackerContainer>
  );
}

import { MrvPageRouter } from "#bridge/mrv_page_router";
import { UKCachedNetworkImage } from "#kit/cached_image";
import { UKBaseItemAdapter } from "#kit/list/item_adapter";
import { MaxLineWrap } from "#kit/max_line_wrap";
import { usePageContext } from "#platform/page_context";
import { TrackerContainer } from "#tracking/tracker_container";
import { TrackerModuleData } from "#tracking/tracker_event";
import { PriceView } from "../price_view";
import css from "./coin_mall_goods_view_model.module.css";
import type { Results } from "./records";

const goodsBusiness = 11;

/** A card of the mall, which leads to the goods. */
export class CoinMallGoodsViewModel extends UKBaseItemAdapter {
  constructor(
    private readonly goods: Results,
    /** The tab that the goods were found in. */
    private readonly listIndex: number,
  ) {
    super();
  }

  protected override createChildWidget() {
    return <GoodsCard goods={this.goods} index={this.index} listIndex={this.listIndex} />;
  }
}

function GoodsCard({ goods, index, listIndex }: { goods: Results; index: number; listIndex: number }) {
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
        <MaxLineWrap spacing={4} crossAxisAlignment="center" class={css.tags}>
          {goods.tags.split(",").map((tag, position) => (
            <span key={position}>{tag}</span>
          ))}
        </MaxLineWrap>
      )}
    </TrackerContainer>
  );
}

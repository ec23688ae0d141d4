/*
 * Builds the goods page from its route arguments. UKPageView creates the provider, and the content
 * is drawn from the offer that the provider holds: notice, pictures and card, then the detail
 * images. The button stands outside the scroller, so it isn't part of what scrolls.
 */
import { UKCachedNetworkImage } from "#kit/cached_image";
import { RefreshScroller } from "#kit/list/refresh_scroller";
import { UKNavigationBar } from "#kit/navigation_bar";
import { usePageArguments } from "#kit/page/page_arguments";
import { PageFrame } from "#kit/page/page_frame";
import { UKPageView } from "#kit/page/page_view";
import { BaseInfoView } from "./base_info_view";
import { BottomBarView } from "./bottom_bar_view";
import css from "./goods_detail_page.module.css";
import { GoodsDetailProvider } from "./goods_detail_provider";
import { NoticeBar } from "./notice_bar";
import { GoodsDetailArguments } from "./records";

/** One good of the coin mall or of a flash sale. */
export function GoodsDetailPage() {
  const pageArguments = usePageArguments(GoodsDetailArguments);
  return (
    <UKPageView
      create={(page) => new GoodsDetailProvider(page, pageArguments)}
      frame={(content) => <PageFrame bar={<UKNavigationBar title="商品详情" />}>{content}</PageFrame>}
    >
      {(provider) => <GoodsDetail provider={provider} />}
    </UKPageView>
  );
}

function GoodsDetail({ provider }: { provider: GoodsDetailProvider }) {
  // A reload puts a new offer in place of the old one, so the offer is read from the provider on
  // each render and not kept in state.
  const { data: offer } = provider;
  // The provider shows null when the service returns no goods.
  if (!offer) return null;
  // An empty or missing visitDesc leaves the notice out. It also serves as the notice's key, so a
  // changed text mounts a new bar that measures itself afresh.
  const { visitDesc, detailImages } = offer.goods;
  return (
    <div class={css.page}>
      <div class={css.content}>
        <RefreshScroller canRefresh onRefresh={() => provider.onRefresh()}>
          {visitDesc && <NoticeBar key={visitDesc} text={visitDesc} />}
          <BaseInfoView provider={provider} offer={offer} />
          {detailImages.length > 0 && (
            <div class={css.details}>
              {detailImages.map((url, index) => (
                <UKCachedNetworkImage key={index} url={url} useDefaultPlaceholder={false} class={css.detail} />
              ))}
            </div>
          )}
          {provider.stateViewPresenter.noMoreCanLoadView()}
        </RefreshScroller>
      </div>
      <BottomBarView provider={provider} offer={offer} />
    </div>
  );
}

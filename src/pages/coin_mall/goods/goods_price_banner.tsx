/*
 * Shows a limited offer's price beside the regular one, in a strip with a countdown. The offer
 * supplies the caption, the countdown and the price; this component picks the pictures and the
 * label for a surprise or a flash sale.
 */
import { GoodsBannerView } from "#activity/flash_sale/goods_banner_view";
import tagPicture from "#images/goods/discount_bg.svg?inline";
import surprisePicture from "#images/goods/limit_surprise_price_bg.svg?inline";
import pricePicture from "#images/goods/price_bg.svg?inline";
import { AssetImage } from "#kit/asset_image";
import { useNotifier } from "#platform/change_notifier";
import { PriceView } from "../price_view";
import type { GoodsOffer } from "./goods_offer";
import css from "./goods_price_banner.module.css";

/** The strip above the card: the price of a sale that begins or ends, beside the regular one. */
export function GoodsPriceBanner({ offer }: { offer: GoodsOffer }) {
  // The offer passes on the notifications of its sale countdown, so caption and price are drawn
  // again when the sale changes.
  useNotifier(offer);
  const { goods, countDown, bannerPrice } = offer;
  // Goods with neither a flash sale nor a surprise have nothing to count down.
  if (!countDown) return null;
  const isSurprise = offer.type === "limitSurprise";
  return (
    <GoodsBannerView
      picture={isSurprise ? surprisePicture : pricePicture}
      caption={countDown.caption}
      countDowner={countDown.countDowner}
    >
      <div class={css.regular}>
        {Boolean(goods.coin) && <AssetImage name="images/goods/dark_coin_icon.png" />}
        <s>{goods.regularPrice}</s>
      </div>
      <div class={css.tag} style={{ borderImageSource: `url("${tagPicture}")` }}>
        <span>{isSurprise ? "惊喜价" : "券后价"}</span>
        <PriceView {...bannerPrice} room={160} class={css.price} />
      </div>
    </GoodsBannerView>
  );
}

/*
 * Renders the upper part of the goods page: the picture carousel, then a card with title, price,
 * choice of options and explanations. The price has one place at a time, either in the banner
 * above the card or in the card itself, depending on the offer's type. SpecRow listens to the
 * offer by itself, so a new choice shows up without the parent passing it down. Taps go to the
 * provider or open the explanations, and nothing is stored here.
 */
import type { ComponentChildren } from "preact";
import arrowGlyph from "#images/iconfont/58891_arrow_right.svg?raw";
import { AssetImage } from "#kit/asset_image";
import { UKCachedNetworkImage } from "#kit/cached_image";
import { Carousel } from "#kit/carousel";
import { CustomIcon } from "#kit/icon";
import { du } from "#kit/screen_util";
import { useSingleAction } from "#kit/single_action";
import { useNotifier } from "#platform/change_notifier";
import { isIOS } from "#platform/device";
import { PriceView } from "../price_view";
import css from "./base_info_view.module.css";
import { commentItemsOf, showExplanations } from "./explain_dialog";
import type { GoodsDetailProvider } from "./goods_detail_provider";
import type { GoodsOffer } from "./goods_offer";
import { GoodsPriceBanner } from "./goods_price_banner";

interface Props {
  provider: GoodsDetailProvider;
  offer: GoodsOffer;
}

/** The goods' pictures, and the card with price, choice and explanations. */
export function BaseInfoView({ provider, offer }: Props) {
  const { goods, type } = offer;
  // Both types show their price in the banner, so the card leaves its own price row out and is
  // marked for the different styling.
  const hasBanner = type === "limitSurprise" || type === "limitSecKill";
  // One list feeds both the row of names and the sheet, so the two agree. Goods with an empty
  // freightDesc and texts for the rest give "发货时间 · 上新时间 · 退换货".
  const comments = commentItemsOf(goods);
  return (
    <div style={{ fontWeight: isIOS() ? 300 : 400 }}>
      <div class={css.pictures}>
        <Carousel autoplayDelay={5000} class={css.carousel}>
          {goods.bannerImages.map((url, index) => (
            <UKCachedNetworkImage key={index} url={url} width="100%" height="100%" eager={index === 0} />
          ))}
        </Carousel>
      </div>
      <div class={css.content}>
        {hasBanner && <GoodsPriceBanner offer={offer} />}
        <section class={css.card} data-below-banner={hasBanner || undefined}>
          <div class={css.title}>
            {type === "limitSecKill" && <span class={css.tag}>自营</span>}
            <h1>{goods.title}</h1>
          </div>
          {!hasBanner && (
            <div class={css.prices}>
              <PriceView coins={goods.coinsNeeded} text={goods.currentPrice} room={327} class={css.price} />
              {type === "flashSale" && (
                <span class={css.regular}>
                  {Boolean(goods.coin) && <AssetImage name="images/goods/dark_coin_icon.png" />}
                  <s>{goods.regularPrice}</s>
                </span>
              )}
            </div>
          )}
          {Boolean(goods.specOptions?.length) && <SpecRow provider={provider} offer={offer} />}
          <Row label="保障">
            <AssetImage name="images/goods/safeguard.webp" alt="平台保障 放心兑换" class={css.safeguard} />
          </Row>
          <Row label="说明" onTap={() => showExplanations(comments, provider.page)}>
            {comments.map(({ name }) => name).join(" · ")}
          </Row>
        </section>
      </div>
    </div>
  );
}

function SpecRow({ provider, offer }: Props) {
  // Joined into one string for display: the options M and 红 give "M,红". No choice gives an empty
  // string, which brings up the prompt instead.
  const chosen = useNotifier(offer, ({ specs }) => specs.map(({ option }) => option).join(","));
  // The result of onTapStandard isn't needed, because it stores the choice in the offer and the
  // offer notifies this row.
  const { run: choose } = useSingleAction(() => provider.onTapStandard());
  return (
    <Row label="规格" onTap={choose}>
      {chosen ? `已选择：${chosen}` : "请选择"}
    </Row>
  );
}

/**
 * A label with its content. Passing onTap is what turns the row into a button, with the role, the
 * link style and the arrow; without it the role stays unset.
 */
function Row({ label, onTap, children }: { label: string; onTap?: () => void; children: ComponentChildren }) {
  return (
    <div class={onTap ? css.link : css.row} role={onTap && "button"} onClick={onTap}>
      <span>{label}</span>
      <div class={css.detail}>{children}</div>
      {onTap && <CustomIcon glyph={arrowGlyph} size={du(16)} color="#b0b5bf" />}
    </div>
  );
}

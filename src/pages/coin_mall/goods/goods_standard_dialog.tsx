/*
 * Shows the sheet in which the user picks one option per group. Picks stay in local state, and the
 * offer isn't touched: confirming closes the layer with the full list, which the provider then
 * stores, while the close button discards the picks. The sheet also closes without a result as
 * soon as the page leaves its normal state, so nobody confirms options of goods that are being
 * replaced.
 */
import { useEffect, useState } from "preact/hooks";
import { AssetImage } from "#kit/asset_image";
import { UKCachedNetworkImage } from "#kit/cached_image";
import { isLogin } from "#kit/login";
import { useHostAction } from "#kit/single_action";
import { UKToast } from "#kit/toast";
import { useNotifier } from "#platform/change_notifier";
import type { Layer } from "#platform/overlay";
import { TrackedButton } from "#tracking/tracker_container";
import { PriceView } from "../price_view";
import type { GoodsDetailProvider } from "./goods_detail_provider";
import type { ChosenSpec, GoodsOffer } from "./goods_offer";
import css from "./goods_standard_dialog.module.css";
import type { GoodsOption } from "./records";

interface Props {
  provider: GoodsDetailProvider;
  offer: GoodsOffer;
  /** Closed with an option for each group, or without a result. */
  layer: Layer<ChosenSpec[]>;
}

/** Lets the user choose an option in each group of the goods. */
export function GoodsStandardDialog({ provider, offer, layer }: Props) {
  const { goods } = offer;
  const groups = goods.specOptions ?? [];
  const [banner = ""] = goods.bannerImages;
  const [headImage, setHeadImage] = useState(banner);
  // One slot for each group in the order of the groups, undefined where nothing is chosen. It
  // starts from the offer's earlier choice, so reopening the sheet shows what was picked before.
  const [chosen, setChosen] = useState(() => groups.map((_, index) => offer.specs[index]?.option));
  useClosingWithContent(provider, layer);

  const choose = (groupIndex: number, group: GoodsOption, option: string) => {
    setChosen(chosen.map((old, index) => (index === groupIndex ? option : old)));
    // A group without any pictures leaves the head image alone: after 红 with its picture, choosing
    // size M keeps 红 in view. Within a group that has pictures, an option lacking one falls back
    // to the banner.
    if (hasPictures(group)) setHeadImage(pictureOf(group, option) ?? banner);
  };
  const { run: confirm } = useHostAction(async () => {
    if (!(await isLogin())) return provider.toLogin();
    // Groups without a choice are dropped, so the length tells whether something is missing. Two
    // groups with M and undefined give one entry, and 1 < 2 brings up the toast with the sheet
    // still open.
    const specs = groups.flatMap(({ field }, index) => {
      const option = chosen[index];
      return option === undefined ? [] : [{ field: field ?? "", option }];
    });
    if (specs.length < groups.length) UKToast.show("请选择商品参数~", provider.page);
    else layer.close(specs);
  });

  return (
    <section class={css.sheet}>
      <header class={css.header}>
        <UKCachedNetworkImage url={headImage} class={css.picture} />
        <div class={css.summary}>
          <h2>{goods.title}</h2>
          <PriceView coins={goods.coinsNeeded} text={goods.currentPrice} room={213} class={css.price} />
        </div>
        <button type="button" class={css.close} aria-label="关闭" onClick={() => layer.close()}>
          <AssetImage name="images/mine/mine_authorize_alert_close.png" />
        </button>
      </header>
      <div class={css.groups}>
        {groups.map((group, groupIndex) => (
          <section key={groupIndex} role="radiogroup" aria-label={group.field ?? ""}>
            <h3>{group.field}</h3>
            <div class={css.options}>
              {group.options?.map((option) => (
                <button
                  key={option}
                  type="button"
                  class={css.option}
                  role="radio"
                  aria-checked={option === chosen[groupIndex]}
                  onClick={() => choose(groupIndex, group, option)}
                >
                  {option}
                </button>
              ))}
            </div>
          </section>
        ))}
      </div>
      <TrackedButton event={{ positionId: "827719551734" }} onTap={confirm} class={css.confirm}>
        确认
      </TrackedButton>
    </section>
  );
}

/** What the page loads anew may have other prices and choices. */
function useClosingWithContent(provider: GoodsDetailProvider, layer: Layer<ChosenSpec[]>): void {
  // Reduced to a boolean, since the effect below cares about leaving the normal state and not
  // about which state follows.
  const isShown = useNotifier(provider, ({ state }) => state === "onNormal");
  useEffect(() => {
    // Closing without a result makes onTapStandard return false, so a purchase waiting for the
    // choice stops there.
    if (!isShown) layer.close();
  }, [isShown]);
}

function pictureOf({ images }: GoodsOption, option: string): string | null {
  // Takes the first picture of the option; a gap at any step gives null.
  return images?.[option]?.[0]?.url ?? null;
}

function hasPictures(group: GoodsOption): boolean {
  // One option with a picture is enough. An empty url counts as none, and so does a group without
  // options.
  return group.options?.some((option) => pictureOf(group, option)) ?? false;
}

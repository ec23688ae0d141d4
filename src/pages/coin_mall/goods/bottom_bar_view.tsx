/*
 * Draws the button below the goods from the state that the offer derives, and passes taps to the
 * provider, which looks up the action again for itself.
 */
import { coinBalance } from "#activity/accounts";
import { AssetImage } from "#kit/asset_image";
import { Countdown } from "#kit/countdown";
import { useHostAction } from "#kit/single_action";
import { useNotifier } from "#platform/change_notifier";
import { TrackedButton } from "#tracking/tracker_container";
import css from "./bottom_bar_view.module.css";
import type { GoodsDetailProvider } from "./goods_detail_provider";
import type { GoodsOffer } from "./goods_offer";

/** The one button below the goods: what it says and does follows the offer. */
export function BottomBarView({ provider, offer }: { provider: GoodsDetailProvider; offer: GoodsOffer }) {
  useNotifier(offer);
  // The offer computes its button from the coin balance but doesn't notify when the balance
  // changes, so the balance needs a subscription of its own.
  useNotifier(coinBalance);
  const { run: tap } = useHostAction(() => provider.bottomBarOnTap());
  const { label, color, icon, buttonType, positionId } = offer.bottomBar;
  // Set while the sale is still to come. The check for buttonType 5 below also hides the countdown
  // from users with too few coins, whose button has type 2.
  const { untilSale } = offer;
  // Goes into the tracking remark. A flash sale with id 12 and button type 1 gives
  // {"secKillId":"12","secKill":1,"buttonType":1}; otherwise the page argument is passed on, and
  // left out of the JSON when undefined.
  const sale = offer.isFlashSale
    ? { secKillId: String(offer.goods.seckill?.id ?? ""), secKill: 1 }
    : { secKill: provider.pageArguments.seckill };
  return (
    <div class={css.bar}>
      <TrackedButton
        event={{ positionId, remark: JSON.stringify({ ...sale, buttonType }) }}
        onTap={tap}
        class={css.button}
        style={{ background: color }}
      >
        <span class={css.label}>
          {icon && <AssetImage name={icon} />}
          {label}
        </span>
        {untilSale && buttonType === 5 && (
          <Countdown of={untilSale} text={({ text }) => `${text} 后开抢`} class={css.rest} />
        )}
      </TrackedButton>
    </div>
  );
}

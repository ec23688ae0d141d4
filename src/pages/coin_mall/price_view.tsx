import { AssetImage } from "#kit/asset_image";
import css from "./price_view.module.css";

interface Props {
  /** The coin stands before prices that take some. */
  coins: number | null;
  text: string;
  /** Gives the size of the text; the coin follows it. */
  class?: string;
}

/** A price in red. */
export function PriceView({ coins, text, class: extra = "" }: Props) {
  return (
    <span class={`${css.price} ${extra}`}>
      {Boolean(coins) && <AssetImage name="images/coin_mall/coin_mall_coin_icon.png" />}
      <b>{text}</b>
    </span>
  );
}

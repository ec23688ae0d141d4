import { Amount } from "#kit/amount";
import { AssetImage } from "#kit/asset_image";
import css from "./price_view.module.css";

const coinRoom = 24;

interface Props {
  /** The coin stands before prices that take some. */
  coins: number | null;
  text: string;
  /** The width for both, in units of the design. */
  room: number;
  /** Gives the size of the text; the coin follows it. */
  class?: string;
}

/** A price in red. */
export function PriceView({ coins, text, room, class: extra = "" }: Props) {
  return (
    <span class={`${css.price} ${extra}`}>
      {Boolean(coins) && <AssetImage name="images/coin_mall/coin_mall_coin_icon.png" />}
      <b>
        <Amount text={text} room={coins ? room - coinRoom : room} />
      </b>
    </span>
  );
}

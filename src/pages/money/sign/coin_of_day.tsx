import coinPicture from "#images/activity/icon_coin.svg?inline";
import css from "./sign_module.module.css";

const coin = { backgroundImage: `url("${coinPicture}")` };

/** A coin with what a day pays written on it. */
export function CoinOfDay({ reward }: { reward: string | null }) {
  return (
    <span class={css.coin} style={coin}>
      {reward ?? 0}
    </span>
  );
}

import coinPicture from "#images/activity/icon_coin.svg?inline";
import css from "./sign_module.module.css";

const backgroundImage = `url("${coinPicture}")`;

/** A coin with what a day pays written on it. */
export function CoinOfDay({ reward }: { reward: string | null }) {
  const text = reward ?? "0";
  return (
    <span class={css.coin} style={{ backgroundImage, "--length": text.length }}>
      {text}
    </span>
  );
}

import type { SignDetailListBean } from "#activity/play_records";
import manyCoinsPicture from "#images/activity/sign/icon_more_coin.svg?inline";
import { AssetImage } from "#kit/asset_image";
import { CoinOfDay } from "../sign/coin_of_day";
import css from "./sign_success_dialog.module.css";

interface Props {
  signDetailList: readonly SignDetailListBean[];
  signDay: number;
}

const manyCoins = { backgroundImage: `url("${manyCoinsPicture}")` };

/** The days of a round that brings only coins. */
export function SignedCoinDays({ signDetailList, signDay }: Props) {
  return (
    <div class={css.tiles}>
      {signDetailList.map((data) => (
        <Tile key={data.day} data={data} isToday={data.day === signDay} isLast={data.day === signDetailList.length} />
      ))}
    </div>
  );
}

function Tile({ data, isToday, isLast }: { data: SignDetailListBean; isToday: boolean; isLast: boolean }) {
  const { day, reward, status } = data;
  const isSigned = status !== 0;
  if (isToday) {
    return (
      <div class={`${css.tile} ${css.highlighted}`}>
        <CoinOfDay reward={reward} />
        已签
      </div>
    );
  }
  if (isLast) {
    return (
      <div class={`${css.tile} ${css.last} ${isSigned ? css.highlighted : ""}`}>
        {isSigned ? "已签" : `第${day}天`}
        <span class={css.many_coins} style={manyCoins}>
          {reward}
        </span>
      </div>
    );
  }
  return (
    <div class={css.tile}>
      {isSigned ? <AssetImage name="images/activity/sign/icon_signed.png" /> : <CoinOfDay reward={reward} />}
      {isSigned ? `+${reward ?? 0}` : `第${day}天`}
    </div>
  );
}

import type { SignDetailListBean } from "#activity/play_records";
import { AssetImage } from "#kit/asset_image";
import { UKCachedNetworkImage } from "#kit/cached_image";
import { CoinOfDay } from "../sign/coin_of_day";
import css from "./sign_success_dialog.module.css";

interface Props {
  signDetailList: readonly SignDetailListBean[];
  signDay: number;
}

const daysOfRound = 7;

/** The days of a round that brings gifts: what they are, and how far the user has come. */
export function SignedGiftDays({ signDetailList, signDay }: Props) {
  const signedBefore = Math.max(0, signDay - 1);
  // The track has room for a week: a longer round shows that of today.
  const first = Math.min(signedBefore - (signedBefore % daysOfRound), Math.max(0, signDetailList.length - daysOfRound));
  const part = (signedBefore - first) / (daysOfRound - 1);
  return (
    <>
      <p class={css.hint}>
        已签到{signDay}天{signDay !== daysOfRound && "，继续签到获得以下奖励"}
      </p>
      <div class={css.gifts}>
        {signDetailList
          .filter(({ hasPrize }) => hasPrize)
          .map((data) => (
            <Gift key={data.day} data={data} />
          ))}
      </div>
      <div class={css.track}>
        <i style={{ width: `${part * 100}%` }} />
        {signDetailList.slice(first, first + daysOfRound).map((data) => (
          <Mark key={data.day} data={data} />
        ))}
      </div>
    </>
  );
}

function Gift({ data: { day, status, prizeImage, prizeName } }: { data: SignDetailListBean }) {
  const isGot = status !== 0;
  return (
    <div class={`${css.gift} ${isGot ? css.got : ""}`}>
      {!isGot && <span class={css.band}>第{day}天</span>}
      <UKCachedNetworkImage url={prizeImage} class={css.gift_picture} fit="contain" />
      <span class={css.gift_name}>{prizeName}</span>
      {isGot && (
        <span class={css.got_mark}>
          <AssetImage name="images/activity/sign/icon_got_white.png" />
          已领取
        </span>
      )}
    </div>
  );
}

function Mark({ data: { day, status, hasPrize, reward } }: { data: SignDetailListBean }) {
  const isSigned = status !== 0;
  const openMark = hasPrize ? <AssetImage name="images/activity/sign/icon_prize.png" /> : <CoinOfDay reward={reward} />;
  return (
    <div class={`${css.mark} ${isSigned ? css.reached : ""}`}>
      <span>{isSigned ? <AssetImage name="images/activity/sign/icon_got_ff8000.png" /> : openMark}</span>
      {isSigned ? (hasPrize && "礼包") || `+${reward ?? 0}` : `第${day}天`}
    </div>
  );
}

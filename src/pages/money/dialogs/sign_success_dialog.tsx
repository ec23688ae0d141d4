import type { SignDetailListBean } from "#activity/play_records";
import { AssetImage } from "#kit/asset_image";
import { TrackerContainer } from "#tracking/tracker_container";
import { CommonSuccessDialog } from "./common_success_dialog";
import css from "./sign_success_dialog.module.css";
import { SignedCoinDays } from "./signed_coin_days";
import { SignedGiftDays } from "./signed_gift_days";

interface Props {
  signDetailList: readonly SignDetailListBean[];
  signDay: number;
  bonusUsedUp: boolean;
}

/** What the user can do next, in the order in which it is offered; `status` names it in tracking. */
const steps = {
  prizes: { text: "去查看礼包奖品", status: 2, result: "prizes" },
  none: { text: "我知道了", status: 0, result: undefined },
  video: { text: "看视频继续领金币", status: 1, result: "video" },
} as const;

/** Tells what today's sign-in has brought. It closes with what the user wants to do next. */
export function SignSuccessDialog({ signDetailList, signDay, bonusUsedUp }: Props) {
  const today = signDetailList.find(({ day }) => day === signDay);
  const prizeName = today?.prizeName;
  const step = steps[(prizeName && "prizes") || (bonusUsedUp ? "none" : "video")];
  const hasGifts = signDetailList.some(({ hasPrize }) => hasPrize);
  const Days = hasGifts ? SignedGiftDays : SignedCoinDays;
  return (
    <CommonSuccessDialog
      title="签到成功"
      buttonText={step.text}
      buttonEvent={{ positionId: "MRV101711781025", remark: JSON.stringify({ buttonStatus: step.status }) }}
      closeEvent={{ positionId: "MRV101711781026" }}
      result={step.result}
    >
      <TrackerContainer event={{ positionId: "828019910000" }} class={css.content}>
        {prizeName ? (
          <p class={css.gained}>
            <AssetImage name="images/activity/sign/icon_prize.png" />
            <b class={css.prize}>{prizeName}</b>
          </p>
        ) : (
          <p class={css.gained}>
            <AssetImage name="images/makeMoney/icon_tool_bar_coin.png" />
            <b>+{today?.reward ?? 0}</b>金币
          </p>
        )}
        <Days signDetailList={signDetailList} signDay={signDay} />
      </TrackerContainer>
    </CommonSuccessDialog>
  );
}

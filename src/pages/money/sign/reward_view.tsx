/*
 * Shows one day of the sign-in round as a tile. One look is chosen from the day's status and from
 * whether it is today, and the tile's style, label and tap all follow from it. Today's tile signs
 * in through the provider, or leads to the login first.
 */
import type { SignDetailListBean } from "#activity/play_records";
import { AssetImage } from "#kit/asset_image";
import { UKCachedNetworkImage } from "#kit/cached_image";
import { isLogin } from "#kit/login";
import { useSingleAction } from "#kit/single_action";
import { useProvided } from "#platform/provide";
import { takeTap } from "#platform/taps";
import { HostTrackerPlugin } from "#tracking/host_tracker_plugin";
import { MakeMoneyProvider } from "../make_money_provider";
import { CoinOfDay } from "./coin_of_day";
import css from "./sign_module.module.css";
import { viewPrizes } from "./view_prizes";

interface Props {
  data: SignDetailListBean;
  isToday: boolean;
}

/** One day of the round: signed, today's, or still to come. A missed one counts among the last. */
export function RewardView({ data, isToday }: Props) {
  const provider = useProvided(MakeMoneyProvider);
  const { run: sign } = useSingleAction(async () => {
    // Counted before the login is checked, so the tap of a guest is counted, too.
    HostTrackerPlugin.addClick({ positionId: "MRV101711791029", remark: JSON.stringify({ isSigned: false }) });
    if (await isLogin()) await provider.sign.sign();
    else void provider.toLogin();
  });
  const { day, reward, status, hasPrize } = data;
  // The order matters: today's tile with a status other than 0 is signed and no longer offers the
  // sign-in. Status 0 on any other day gives "open".
  const look = (status !== 0 && "signed") || (isToday && "today") || "open";
  const taps = {
    signed: hasPrize ? () => viewPrizes(provider.page) : undefined,
    today: sign,
    open: () => provider.toastMsg("未到签到时间"),
  };
  const labels = {
    signed: hasPrize ? "查看" : `+${reward ?? 0}`,
    today: "签到",
    open: `第${day}天`,
  };
  // A signed day without a prize has no action, and then the tile gets neither a click handler nor
  // the data-tap mark.
  const onTap = taps[look];
  return (
    <div
      class={`${css.day} ${css[look]} ${hasPrize ? css.gift : ""}`}
      onClick={onTap && ((click) => takeTap(click) && void onTap())}
      data-tap={onTap ? "" : undefined}
    >
      {look !== "signed" && hasPrize && <i class={css.tag}>礼包</i>}
      <DayPicture data={data} isSigned={look === "signed"} />
      <span class={css.label}>{labels[look]}</span>
    </div>
  );
}

function DayPicture({ data, isSigned }: { data: SignDetailListBean; isSigned: boolean }) {
  // Comes before the prize, so a signed day shows the mark even if it had one.
  if (isSigned) return <AssetImage name="images/activity/sign/icon_signed.png" class={css.picture} />;
  if (data.hasPrize) return <UKCachedNetworkImage url={data.prizeImage} class={css.picture} fit="contain" />;
  return <CoinOfDay reward={data.reward} />;
}

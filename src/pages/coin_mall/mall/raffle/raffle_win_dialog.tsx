/*
 * Shows the prize of a finished draw and lets the user choose what comes next. The dialog itself
 * neither navigates nor draws: each button closes the layer, and the value given to `close` tells
 * whoever opened it whether to jump to a page, draw again or do nothing. The prize's type decides
 * which place is named under the picture, and together with the draws left it decides the main
 * button.
 */
import { useEffect } from "preact/hooks";
import { type ActivityStatusEntity, timesLeft } from "#activity/play_records";
import type { PlainJumpKey } from "#bridge/jumps";
import arrowGlyph from "#images/iconfont/58891_arrow_right.svg?raw";
import { AssetImage } from "#kit/asset_image";
import { UKCachedNetworkImage } from "#kit/cached_image";
import { CustomIcon } from "#kit/icon";
import { du } from "#kit/screen_util";
import type { Layer } from "#platform/overlay";
import { HostTrackerPlugin } from "#tracking/host_tracker_plugin";
import { TrackedButton } from "#tracking/tracker_container";
import css from "./raffle_dialogs.module.css";

/** What the user wants next; nothing when the dialog was just closed. */
export type WinDialogResult = "drawAgain" | { jumpKey: PlainJumpKey };

/** `frequencyType` of a raffle whose draws don't come back the next day. */
export const onceForAll = 1;

const awards = "USER_MINE_AWARD_PAGE";
const goodsPrize = 3;

/** Where a prize is found, by its type. */
const places: Record<number, { text: string; jumpKey: PlainJumpKey }> = {
  1: { text: "金币已入账", jumpKey: "POINT_GOLD_COIN_ACCOUNT" },
  2: { text: "现金已入账", jumpKey: "POINT_RED_PACKAGE_ACCOUNT" },
};
/**
 * Without `as const` the key would widen to a plain string and no longer fit `PlainJumpKey`.
 */
const otherPlace = { text: "去我的奖品查看", jumpKey: awards } as const;

interface NextStep {
  text: string;
  /**
   * Left out when no draw remains; the button then closes the dialog just as the cross does.
   */
  result?: WinDialogResult;
  /** As the operator's reports name it. */
  status: string;
}

/**
 * The order matters: goods have to be claimed, so they come before another draw. A prize of type 3
 * with 2 draws left gives "去领奖" and status "2"; one of type 1 with 2 left gives "再抽一次" and "1";
 * with none left only the words depend on `frequencyType`, and the status is "0".
 */
function nextStepOf(draw: ActivityStatusEntity): NextStep {
  if (draw.prizeType === goodsPrize) return { text: "去领奖", result: { jumpKey: awards }, status: "2" };
  if (timesLeft(draw) > 0) return { text: "再抽一次", result: "drawAgain", status: "1" };
  return { text: draw.frequencyType === onceForAll ? "已抽完" : "明日再来", status: "0" };
}

interface Props {
  drawResult: ActivityStatusEntity;
  layer: Layer<WinDialogResult>;
}

/** Shows what the user has won, and offers the next step. */
export function RaffleWinDialog({ drawResult, layer }: Props) {
  const { prizeName, prizeImage, prizeType } = drawResult;
  // A missing type counts as 0, which has no entry, so it falls to `otherPlace`, as goods do.
  const { text: placeText, jumpKey } = places[prizeType ?? 0] ?? otherPlace;
  const { text, result, status } = nextStepOf(drawResult);
  // The empty list makes this one exposure per opened dialog, not one per render.
  useEffect(() => HostTrackerPlugin.addExposure({ positionId: "827719800000" }), []);
  return (
    <section class={css.win}>
      {/* It congratulates, and a draw may bring nothing. */}
      {Boolean(prizeType) && (
        <AssetImage name="images/coin_mall/raffle_win_dialog_tip.png" alt="恭喜中奖" class={css.ribbon} />
      )}
      <div class={css.card}>
        <TrackedButton
          event={{ positionId: "827719801753" }}
          onTap={() => layer.close()}
          class={css.close}
          aria-label="关闭"
        >
          <AssetImage name="images/coin_mall/raffle_win_dialog_close_icon.png" />
        </TrackedButton>
        <h2>{prizeName}</h2>
        <UKCachedNetworkImage url={prizeImage} class={css.prize} />
        <TrackedButton event={{ positionId: "827719801751" }} onTap={() => layer.close({ jumpKey })} class={css.place}>
          {placeText}
          <CustomIcon glyph={arrowGlyph} size={du(12)} />
        </TrackedButton>
        <TrackedButton
          event={{ positionId: "827719801752", remark: JSON.stringify({ status }) }}
          onTap={() => layer.close(result)}
          class={css.button}
        >
          {text}
        </TrackedButton>
      </div>
    </section>
  );
}

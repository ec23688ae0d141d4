/*
 * Draws the challenge's main button and carries on the conversation that follows a tap. The button
 * status picks a picture, its wording and a line of tips from one table. A tap goes to the
 * provider, whose outcome then chooses the pop-up: missing coins lead on to a video, a new
 * application to the daily reminder, and a check-in to another application, whose outcome passes
 * through the same handler.
 */
import { AssetImage } from "#kit/asset_image";
import { useHostAction } from "#kit/single_action";
import { reportError } from "#platform/errors";
import { usePageContext } from "#platform/page_context";
import { TrackedButton } from "#tracking/tracker_container";
import { showAppliedPop, showApplyFailPop, showClockedInPop } from "./check_in_dialogs";
import css from "./clock_early_page.module.css";
import type { ClockEarlyProvider, Outcome } from "./clock_early_provider";
import { setRemind } from "./daily_reminder";
import { type ClockDetailEntity, standings } from "./records";

export const stakeOf = ({ payAmount }: ClockDetailEntity) => payAmount ?? 500;

/** What the pictures of the button say. */
const words = ["立即报名", "等待打卡", "立即打卡", "继续参与", "等待开奖"];

interface Look {
  /**
   * Both the index into `words` and the number in the picture's file name: 2 gives 立即打卡 and
   * button_status2.png, so texts and pictures must keep the same order.
   */
  picture: number;
  tips: (detail: ClockDetailEntity) => string;
}

const atNoon = () => "12点瓜分金币奖池";

/** The button by where the user stands. */
const looks: Readonly<Record<number, Look>> = {
  [standings.newcomer]: { picture: 0, tips: (detail) => `消耗${stakeOf(detail)}金币` },
  [standings.canApply]: { picture: 0, tips: (detail) => `消耗${stakeOf(detail)}金币参与` },
  [standings.applied]: { picture: 1, tips: atNoon },
  [standings.appliedToo]: { picture: 4, tips: atNoon },
  [standings.canClockIn]: { picture: 2, tips: atNoon },
  [standings.clockedIn]: { picture: 3, tips: () => "今日打卡成功，12点开奖" },
  [standings.shared]: { picture: 3, tips: ({ todayRewardAmount }) => `今日已瓜分${todayRewardAmount ?? 6666}金币` },
  [standings.missed]: { picture: 3, tips: () => "今日未打卡，明天记得来哦" },
};
/**
 * For a status that the table doesn't have, such as the 0 that a missing one becomes.
 */
const unknown: Look = { picture: 0, tips: () => "消耗500金币" };

/** Takes part in the challenge or clocks in, whichever is next. */
export function ActivityButton({ provider, detail }: { provider: ClockEarlyProvider; detail: ClockDetailEntity }) {
  const page = usePageContext();
  const buttonStatus = detail.buttonStatus ?? 0;
  const { picture, tips } = looks[buttonStatus] ?? unknown;
  // Newcomers see the price together with the note that it is free for them; the provider likewise
  // skips the comparison of coins for this status.
  const isNewcomer = buttonStatus === standings.newcomer;

  const tell = async (outcome: Outcome | null): Promise<void> => {
    const { videoTask } = provider;
    if (outcome === "needsCoins") {
      // The tap may have reloaded the data since this render, so the stake comes from the provider
      // first and from `detail` only if it holds none.
      if (!(await showApplyFailPop(stakeOf(provider.data ?? detail), videoTask.isFinished, page))) return;
      if (videoTask.isFinished) videoTask.finishVideoJump();
      else await videoTask.startVideoTask();
    } else if (outcome === "applied") {
      const { rewardMin, rewardAmountGrand } = provider.data ?? detail;
      if (await showAppliedPop(rewardMin, rewardAmountGrand, page)) await setRemind(page);
    } else if (outcome === "clockedIn" && (await showClockedInPop(page))) {
      // Applying ends in "applied", "needsCoins" or null, but not in "clockedIn", so this calls
      // itself once at most.
      await tell(await provider.applyActivity());
    }
  };
  const { run: act } = useHostAction(async () => {
    const outcome = await provider.activityBtnClick();
    // Not awaited, so the tap's action ends while a dialog is still open. The action can't see a
    // later failure, hence the catch here.
    tell(outcome).catch(reportError); // the dialogs lie over the button
  });
  return (
    <TrackedButton
      event={{ positionId: "827118950000", remark: JSON.stringify({ buttonStatus }) }}
      onTap={act}
      class={css.activity}
    >
      <b>{words[picture]}</b>
      <AssetImage name={`images/activity/clock_early/button_status${picture}.png`} />
      <span class={isNewcomer ? css.struck : undefined}>{tips(detail)}</span>
      {isNewcomer && <em>新人免费参与</em>}
    </TrackedButton>
  );
}

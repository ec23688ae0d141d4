import { useEffect, useLayoutEffect, useRef } from "preact/hooks";
import { NotificationCenter } from "#bridge/notification_center";
import { HostPushMsgManagerPlugin } from "#bridge/push_plugins";
import { AssetImage } from "#kit/asset_image";
import { useFact } from "#kit/known";
import { useOpening } from "#kit/single_action";
import { useNotifier } from "#platform/change_notifier";
import { useProvided } from "#platform/provide";
import { TrackedButton, TrackerContainer } from "#tracking/tracker_container";
import { MakeMoneyProvider } from "../make_money_provider";
import { signIn } from "../modules";
import { RewardView } from "./reward_view";
import css from "./sign_module.module.css";

/** How many days can be seen at once. */
const seenDays = 6;

/** The card of the daily sign-in: the days of the round, today's among them. */
export function SignModuleView() {
  const { sign } = useProvided(MakeMoneyProvider);
  useNotifier(signIn);
  const push = useFact(sign.push);
  const { calendar, isSigned, bonusUsedUp } = sign;
  if (!calendar) return null;
  const { signCycleExpireDate } = calendar;
  return (
    <TrackerContainer event={{ positionId: "MRV101711791029", remark: JSON.stringify({ isSigned }) }} class={css.card}>
      <header class={css.header}>
        <AssetImage name="images/activity/sign/icon_continuous_sign.png" alt="连续签到领金币" class={css.caption} />
        <span class={css.end}>{signCycleExpireDate && `*本轮${signCycleExpireDate}结束`}</span>
        {!push?.mayBeOn && <Reminder />}
      </header>
      <div class={css.row}>
        <Days hasFade={isSigned && bonusUsedUp !== null} />
        {isSigned && bonusUsedUp !== null && <Doubling isUsedUp={bonusUsedUp} />}
      </div>
    </TrackerContainer>
  );
}

/** Leads to the system's settings; it is gone once the app may remind the user. */
function Reminder() {
  const { page, sign } = useProvided(MakeMoneyProvider);
  const open = useOpening(() => HostPushMsgManagerPlugin.goAppPushSet(page));
  useEffect(() => NotificationCenter.addEventListener("NotifyStatusDidChange", () => void sign.push.refresh()), []);
  return (
    <>
      提醒我
      <TrackedButton
        event={{ positionId: "MRV101711791028" }}
        onTap={open}
        class={css.switch}
        role="switch"
        aria-checked={false}
        aria-label="提醒我"
      />
    </>
  );
}

function Days({ hasFade }: { hasFade: boolean }) {
  const { calendar } = useProvided(MakeMoneyProvider).sign;
  const days = calendar?.signDetailList ?? [];
  const today = calendar?.signDay ?? -1;
  const row = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    const cell = row.current?.children[today - 1] as HTMLElement | undefined;
    if (row.current && cell && today > seenDays) row.current.scrollLeft = cell.offsetLeft;
  }, []);
  return (
    <div class={`${css.days} ${hasFade ? css.fading : ""}`}>
      <div ref={row} class={css.cells}>
        {days.map((data) => (
          <RewardView key={data.day} data={data} isToday={data.day === today} />
        ))}
      </div>
    </div>
  );
}

function Doubling({ isUsedUp }: { isUsedUp: boolean }) {
  const { sign } = useProvided(MakeMoneyProvider);
  const bonus = useOpening(() => sign.bonus());
  const remark = JSON.stringify({ activityStatus: sign.bonusData?.status ?? 0 });
  return (
    <TrackerContainer
      event={{ positionId: "MRV101711791027", remark }}
      onTap={isUsedUp ? undefined : bonus}
      class={css.doubling}
    >
      {isUsedUp ? (
        <AssetImage name="images/activity/sign/icon_bonus_enable.png" alt="已翻倍" />
      ) : (
        <AssetImage name="images/activity/sign/icon_bonus.png" alt="翻倍领" />
      )}
    </TrackerContainer>
  );
}

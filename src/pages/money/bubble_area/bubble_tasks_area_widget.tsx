import type { CSSProperties } from "preact";
import { MrvPageRouter } from "#bridge/mrv_page_router";
import { Amount } from "#kit/amount";
import { AssetImage } from "#kit/asset_image";
import { du } from "#kit/screen_util";
import { useOpening } from "#kit/single_action";
import { useNotifier } from "#platform/change_notifier";
import { useProvided } from "#platform/provide";
import { TrackerContainer } from "#tracking/tracker_container";
import { MakeMoneyProvider } from "../make_money_provider";
import { bubbles } from "../modules";
import { type BubbleListBean, bubbleTaskTypes } from "../records";
import css from "./bubble_tasks_area.module.css";

interface Bubble {
  taskType: number;
  left: number;
  top: number;
  onTap: (provider: MakeMoneyProvider) => unknown;
}

const places: Bubble[] = [
  {
    taskType: bubbleTaskTypes.watchVideo,
    left: 28,
    top: 125,
    onTap: (provider) => provider.afterLoginDoAction(provider.hub.goSeeVideo),
  },
  {
    taskType: bubbleTaskTypes.browseJobs,
    left: 112,
    top: 151,
    onTap: ({ jobList }) => jobList.scrollToBrowseJobPosition(),
  },
  {
    taskType: bubbleTaskTypes.checkInEarly,
    left: 176,
    top: 98,
    onTap: ({ page }) => MrvPageRouter.open(page, "USER_EARLY_PUNCH"),
  },
  {
    taskType: bubbleTaskTypes.authorizeResume,
    left: 241,
    top: 148,
    onTap: (provider) => provider.afterLoginDoAction(() => provider.hub.resumeSyncModel.goResumeAuthorization()),
  },
];

/** Coins that float in the air, each for a task. A finger points at the first, which stands still. */
export function BubbleTasksAreaWidget() {
  const entity = useNotifier(bubbles).value;
  const shown = places.flatMap((bubble) => {
    const bean = entity?.bubbleOf(bubble.taskType);
    return bean?.show && bean.title ? [{ bubble, bean }] : [];
  });
  const going = shown[0]?.bubble;
  return (
    <>
      {shown.map(({ bubble, bean }) => (
        <CoinBubble key={bubble.taskType} bubble={bubble} bean={bean} isFloating={bubble !== going} />
      ))}
      {going && (
        <AssetImage
          name="images/makeMoney/make_money_finger.png"
          class={css.finger}
          style={placeAt(going.left + 28, going.top + 30)}
        />
      )}
    </>
  );
}

function CoinBubble({ bubble, bean, isFloating }: { bubble: Bubble; bean: BubbleListBean; isFloating: boolean }) {
  const provider = useProvided(MakeMoneyProvider);
  const tap = useOpening(() => bubble.onTap(provider));
  return (
    <div class={`${css.bubble} ${isFloating ? css.floating : ""}`} style={placeAt(bubble.left, bubble.top)}>
      <TrackerContainer event={{ positionId: "MRV101711610000", remark: bean.title }} onTap={tap}>
        <div class={css.coin}>
          <AssetImage name="images/makeMoney/make_money_bubble.png" />
          <AssetImage name="images/makeMoney/make_money_gold_coin.png" />
          <Amount text={bean.rewardDesc} room={32} />
        </div>
        <div class={css.title}>{bean.title}</div>
      </TrackerContainer>
    </div>
  );
}

function placeAt(left: number, top: number): CSSProperties {
  return { left: du(left), top: `calc(${du(top)} + var(--top-offset))` };
}

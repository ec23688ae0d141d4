import { MrvPageRouter } from "#bridge/mrv_page_router";
import { ActivityIndicator } from "#kit/activity_indicator";
import { AssetImage } from "#kit/asset_image";
import { useSingleAction } from "#kit/single_action";
import { useNotifier } from "#platform/change_notifier";
import { TrackerContainer } from "#tracking/tracker_container";
import css from "./cards.module.css";
import type { BottomCard, VirtualInvitationPageProvider } from "./virtual_invitation_page_provider";

interface Look {
  text: string;
  /** A card without a button is a picture to tap, and the text under it. */
  button?: string;
  positionId: string;
  onTap: (provider: VirtualInvitationPageProvider) => unknown;
}

const looks: Record<BottomCard, Look> = {
  change: { text: "换一批", positionId: "829521381926", onTap: (provider) => provider.loadMore() },
  finish: {
    text: "邀约职位已看完，点击查看更多相似职位",
    button: "推荐相似职位",
    positionId: "829521381925",
    onTap: (provider) => provider.loadMore(),
  },
  empty: {
    text: "邀约职位已下线，点击查看更多职位",
    button: "前往首页",
    positionId: "829521381927",
    onTap: ({ page }) => MrvPageRouter.open(page, "USER_SELECT_TAB", { tabIndex: 0 }),
  },
  failed: { text: "加载失败，立即刷新", positionId: "", onTap: (provider) => provider.retry() },
};

/** The lowest card, which stays: it leads on from the end of the deck. */
export function BottomCardView({ provider }: { provider: VirtualInvitationPageProvider }) {
  const { text, button, positionId, onTap } = looks[provider.bottomCard];
  const isInFront = useNotifier(provider.notifier, ({ hasCards }) => !hasCards);
  const { run, isRunning } = useSingleAction(() => onTap(provider));
  const canExpose = () => isInFront && positionId !== "";
  const picture = (
    <>
      <AssetImage name="images/partJob/virtual_invitation/icon_retry.png" class={css.retry} />
      <p class={css.notice_text}>{text}</p>
    </>
  );
  return (
    <div class={`${css.card} ${css.notice}`}>
      {isRunning && <ActivityIndicator radius={20} />}
      {!isRunning && button && <p class={css.hint}>{text}</p>}
      {!isRunning && (
        <TrackerContainer event={{ positionId }} canExpose={canExpose} onTap={run} class={button && css.button}>
          {button ?? picture}
        </TrackerContainer>
      )}
    </div>
  );
}

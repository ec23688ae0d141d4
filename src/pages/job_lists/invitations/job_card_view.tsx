import { useEffect, useRef } from "preact/hooks";
import { NotificationCenter } from "#bridge/notification_center";
import type { JobEntity } from "#jobs/job_records";
import { ActivityIndicator } from "#kit/activity_indicator";
import { AssetImage } from "#kit/asset_image";
import { loginState } from "#kit/login";
import { useVisibleChange } from "#kit/visible_change";
import { useNotifier } from "#platform/change_notifier";
import { HostTrackerPlugin } from "#tracking/host_tracker_plugin";
import { TrackerContainer } from "#tracking/tracker_container";
import type { TrackerEventOptions } from "#tracking/tracker_event";
import { CardDetail } from "./card_detail";
import css from "./cards.module.css";
import type { VirtualInvitationNotifier } from "./virtual_invitation_notifier";

const cardPositionId = "829521380000";
const titlePositionId = "829521381928";

interface Props {
  job: JobEntity;
  /** The card's place in the deck, from the lowest one. */
  index: number;
  notifier: VirtualInvitationNotifier;
}

/** The card of one invitation. Its full job is fetched when the user first gets to see it. */
export function JobCardView({ job, index, notifier }: Props) {
  const { partJobId } = job;
  const card = useNotifier(notifier, (deck) => deck.cardOf(partJobId).detail);
  const hasFailed = useNotifier(notifier, (deck) => deck.cardOf(partJobId).hasFailed);
  const isInFront = useNotifier(notifier, ({ currentPartJobId }) => currentPartJobId === partJobId);
  const view = useRef<HTMLDivElement>(null);
  useVisibleChange(view, (isVisible) => isVisible && notifier.onCardVisible(partJobId));
  useEffect(
    () =>
      NotificationCenter.addEventListener("location_success", () => {
        void notifier.getRoutePlan(partJobId);
      }),
    [],
  );

  const jobCardStatus = notifier.isSimilar ? "1" : "0";
  const cardEvent: TrackerEventOptions = {
    positionId: cardPositionId,
    source: true,
    listTag: 1,
    moduleData: job,
    distinctFields: { partJobId: String(partJobId), jobCardStatus },
  };
  const titleEvent: TrackerEventOptions = {
    positionId: titlePositionId,
    distinctFields: {
      partJobId: String(partJobId),
      jobCardStatus,
      isLogin: loginState.value ? "1" : "0",
      detailStatus: card ? "1" : "0",
    },
  };
  const isRead = isInFront && card !== null;
  useEffect(() => {
    if (isRead) HostTrackerPlugin.addClick(cardEvent);
  }, [isRead]);

  return (
    <div ref={view} class={css.card}>
      {hasFailed && (
        <div class={css.notice}>
          <span data-tap="" role="button" onClick={() => void notifier.getDetailData(partJobId)}>
            <AssetImage name="images/partJob/virtual_invitation/icon_retry.png" class={css.retry} />
            <TrackerContainer event={titleEvent} canExpose={() => isInFront} class={css.notice_text}>
              加载失败，立即刷新
            </TrackerContainer>
          </span>
        </div>
      )}
      {!hasFailed && !card && (
        <div class={css.notice}>
          <ActivityIndicator radius={20} />
        </div>
      )}
      {!hasFailed && card && (
        <TrackerContainer event={cardEvent} canExpose={() => isInFront} class={css.detail}>
          <CardDetail
            card={card}
            partJobId={partJobId}
            place={notifier.isSimilar ? "" : `${notifier.jobList.length - index}/${notifier.jobList.length}`}
            titleEvent={titleEvent}
            isInFront={isInFront}
            notifier={notifier}
          />
        </TrackerContainer>
      )}
    </div>
  );
}

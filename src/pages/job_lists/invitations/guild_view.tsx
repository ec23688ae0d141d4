import { useEffect, useRef, useState } from "preact/hooks";
import { DateTransformationTool } from "#kit/date_transformation_tool";
import { isNotedToday, noteToday } from "#kit/day_notes";
import { LottieAnimation } from "#kit/lottie_animation";
import { useNotifier } from "#platform/change_notifier";
import { listenToTouches, type Place, placeOf } from "#platform/listen";
import { useBackHandler } from "#platform/page_context";
import { HostTrackerPlugin } from "#tracking/host_tracker_plugin";
import css from "./guild_view.module.css";
import type { VirtualInvitationNotifier } from "./virtual_invitation_notifier";
import type { VirtualInvitationPageProvider } from "./virtual_invitation_page_provider";

const dateKey = "showScrollGuideDate";
const positionId = "829521390000";
/** How far a finger moves before it swipes, in px. */
const swipeDistance = 10;

/** Shows once a day how the cards are swiped. */
export function GuildView({ provider }: { provider: VirtualInvitationPageProvider }) {
  const isDue = useNotifier(provider, ({ data }) => Boolean(data?.length));
  const [isWanted, setWanted] = useState(false);
  useEffect(() => {
    if (isDue) void isNotedToday(dateKey, DateTransformationTool.getTimeYMD).then((isNoted) => setWanted(!isNoted));
  }, [isDue]);
  return isWanted ? <Guide deck={provider.notifier} close={() => setWanted(false)} /> : null;
}

/** Lies over the whole page, once its picture is there, until the user does as it shows. */
function Guide({ deck, close }: { deck: VirtualInvitationNotifier; close: () => void }) {
  const layer = useRef<HTMLDivElement>(null);
  const [isShown, setShown] = useState(false);
  const show = () => {
    const hasSwiped = deck.cardCount < deck.jobList.length;
    if (hasSwiped) return close();
    HostTrackerPlugin.addExposure({ positionId });
    noteToday(dateKey, DateTransformationTool.getTimeYMD);
    setShown(true);
  };
  useBackHandler(() => {
    close();
    return isShown;
  });
  useEffect(() => {
    if (!layer.current) return;
    let origin: Place | null = null;
    return listenToTouches(layer.current, {
      start: ({ touches }) => {
        origin = placeOf(touches[0]);
      },
      move: ({ touches: [finger] }) => {
        if (!origin || !finger) return;
        if (Math.hypot(finger.clientX - origin.clientX, finger.clientY - origin.clientY) < swipeDistance) return;
        origin = null;
        HostTrackerPlugin.addClick({ positionId });
        close();
      },
      end: () => {},
    });
  }, []);
  return (
    <div ref={layer} class={css.guide} hidden={!isShown} data-guide>
      <LottieAnimation
        url="images/lottie/lottie_virtual_invitation.json"
        class={css.animation}
        onReady={show}
        onFailed={close}
      />
    </div>
  );
}

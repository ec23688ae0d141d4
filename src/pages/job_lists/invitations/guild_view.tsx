import { useEffect, useRef, useState } from "preact/hooks";
import { DateTransformationTool } from "#kit/date_transformation_tool";
import { isNotedToday, noteToday } from "#kit/day_notes";
import { LottieAnimation } from "#kit/lottie_animation";
import { useNotifier } from "#platform/change_notifier";
import { listenToTouches, type Place, placeOf } from "#platform/listen";
import { useBackHandler } from "#platform/page_context";
import { HostTrackerPlugin } from "#tracking/host_tracker_plugin";
import css from "./guild_view.module.css";
import type { VirtualInvitationPageProvider } from "./virtual_invitation_page_provider";

const dateKey = "showScrollGuideDate";
const positionId = "829521390000";
/** How far a finger moves before it swipes, in px. */
const swipeDistance = 10;

/** Shows once a day how the cards are swiped. */
export function GuildView({ provider }: { provider: VirtualInvitationPageProvider }) {
  const isDue = useNotifier(provider, ({ hasHadDeck }) => hasHadDeck);
  const [isShown, setShown] = useState(false);
  useEffect(() => {
    if (!isDue) return;
    const show = async () => {
      if (await isNotedToday(dateKey, DateTransformationTool.getTimeYMD)) return;
      const { jobList, cardCount } = provider.notifier;
      const hasSwiped = cardCount < jobList.length; // while a slow host made up its mind
      if (hasSwiped || provider.isDisposed) return;
      HostTrackerPlugin.addExposure({ positionId });
      noteToday(dateKey, DateTransformationTool.getTimeYMD);
      setShown(true);
    };
    void show();
  }, [isDue]);
  return isShown ? <Guide close={() => setShown(false)} /> : null;
}

/** Lies over the whole page until the user does as it shows. */
function Guide({ close }: { close: () => void }) {
  const layer = useRef<HTMLDivElement>(null);
  useBackHandler(() => {
    close();
    return true;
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
    <div ref={layer} class={css.guide} data-guide>
      <LottieAnimation url="images/lottie/lottie_virtual_invitation.json" class={css.animation} onFailed={close} />
    </div>
  );
}

import type { ComponentChildren, CSSProperties } from "preact";
import { useEffect, useRef } from "preact/hooks";
import { isIOS } from "#platform/device";
import { usePageContext, usePageObserver } from "#platform/page_context";
import { useVisibility } from "#platform/visibility";
import { HostTrackerPlugin } from "./host_tracker_plugin";
import type { TrackerEvent } from "./tracker_event";

const visibleFrom = 0.1;
const exposureInterval = 1000;

export const MRVTrackConfig = {
  /** The app mode, set once at start-up. */
  isDebug: false,
};

/** The events of the tracked elements on the screen, kept in debug mode for the tracking inspector. */
export const trackedEvents = new WeakMap<Element, TrackerEvent>();

interface Props {
  event?: TrackerEvent | null;
  onTap?: () => void;
  /** Decides about exposures in place of the rule that an event needs a position id. */
  canExpose?: () => boolean | null;
  class?: string;
  style?: CSSProperties;
  children?: ComponentChildren;
}

/** An element that reports when the user sees it and when the user taps it. */
export function TrackerContainer({ event, onTap, canExpose, children, ...attributes }: Props) {
  const element = useRef<HTMLDivElement>(null);
  const page = usePageContext();
  const state = useRef({ isVisible: false, lastAttempt: Number.NEGATIVE_INFINITY }).current;

  const expose = () => {
    const now = Date.now();
    if (!event || now - state.lastAttempt < exposureInterval) return;
    state.lastAttempt = now;
    if (canExpose?.() ?? Boolean(event.positionId)) HostTrackerPlugin.addExposure(event);
  };
  const exposeAgain = () => {
    if (state.isVisible && page.isShown) expose();
  };

  useVisibility(element, (fraction) => {
    const isVisible = fraction >= visibleFrom;
    if (isVisible && !state.isVisible && page.isShown) expose();
    state.isVisible = isVisible;
  });
  usePageObserver({ onPageShow: exposeAgain, onForeground: exposeAgain });
  useEffect(() => {
    if (MRVTrackConfig.isDebug && isIOS() && element.current && event) trackedEvents.set(element.current, event);
  }, [event]);

  const tap = () => {
    if (event?.positionId) HostTrackerPlugin.addClick(event);
    onTap?.();
  };
  return (
    <div ref={element} onClick={onTap && tap} {...attributes}>
      {children}
    </div>
  );
}

import type { ButtonHTMLAttributes, ComponentChildren, CSSProperties } from "preact";
import { useEffect, useRef } from "preact/hooks";
import { isIOS } from "#platform/device";
import { useLayer } from "#platform/overlay";
import { usePageContext, usePageObserver } from "#platform/page_context";
import { takeTap } from "#platform/taps";
import { useVisibility } from "#platform/visibility";
import { HostTrackerPlugin } from "./host_tracker_plugin";
import { positionOf, TrackerEvent, type TrackerEventOptions } from "./tracker_event";

const visibleFrom = 0.1;
const exposureInterval = 1000;

export const MRVTrackConfig = {
  /** The app mode, set once at start-up. */
  isDebug: false,
};

/** The events of the tracked elements on the screen, kept in debug mode for the tracking inspector. */
export const trackedEvents = new WeakMap<Element, TrackerEvent>();

interface Tracking {
  /** What is reported; a new object at each drawing reports nothing anew. */
  event?: TrackerEventOptions | null;
  /** Takes the tap alone: a tracked card around this element isn't tapped too. */
  onTap?: () => void;
  /** Decides about exposures in place of the rule that an event needs a position id. */
  canExpose?: () => boolean | null;
}

/**
 * The attributes of an element that reports when the user sees it and when the user taps it. Without an event it watches
 * nothing.
 */
function useTracking<E extends HTMLElement, A>({ event, onTap, canExpose, ...attributes }: Tracking & A) {
  const element = useRef<E>(null);
  const page = usePageContext();
  const layer = useLayer();
  const state = useRef({ isVisible: false, lastAttempt: 0 }).current;

  const expose = () => {
    const now = Date.now();
    if (!event || now - state.lastAttempt < exposureInterval) return;
    state.lastAttempt = now;
    if (canExpose?.() ?? Boolean(positionOf(event))) HostTrackerPlugin.addExposure(event);
  };
  const exposeIfSeen = () => {
    if (state.isVisible && page.isShown) expose();
  };
  const follow = (fraction: number) => {
    const wasVisible = state.isVisible;
    state.isVisible = fraction >= visibleFrom;
    if (!wasVisible) exposeIfSeen();
  };
  useVisibility(element, event && follow);
  usePageObserver(event && { onPageShow: exposeIfSeen, onForeground: exposeIfSeen });
  // An element that lay behind another, and may be reported from now on, is seen only now.
  const mayExpose = canExpose?.() === true;
  useEffect(() => {
    if (!mayExpose) return;
    state.lastAttempt = 0;
    exposeIfSeen();
  }, [mayExpose]);
  const inspected = MRVTrackConfig.isDebug && isIOS() && event;
  useEffect(() => {
    if (element.current && inspected) trackedEvents.set(element.current, new TrackerEvent(inspected));
  }, [inspected]);

  const tap = (click: MouseEvent) => {
    if (!takeTap(click) || (layer && !layer.isOpen)) return; // a second tap on what has closed
    if (event && positionOf(event)) HostTrackerPlugin.addClick(event);
    onTap?.();
  };
  return { ref: element, onClick: onTap && tap, ...attributes };
}

interface ContainerAttributes {
  class?: string;
  style?: CSSProperties;
  children?: ComponentChildren;
}

/** Something that reports when the user sees it and when the user taps it. */
export function TrackerContainer(props: Tracking & ContainerAttributes) {
  return <div data-tap={props.onTap && ""} {...useTracking<HTMLDivElement, ContainerAttributes>(props)} />;
}

type ButtonAttributes = Omit<ButtonHTMLAttributes<HTMLButtonElement>, "type" | "onClick">;

/** The same for a button. */
export function TrackedButton(props: Tracking & ButtonAttributes) {
  return <button type="button" {...useTracking<HTMLButtonElement, ButtonAttributes>(props)} />;
}

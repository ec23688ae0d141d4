import type { RefObject } from "preact";
import { useEffect, useRef } from "preact/hooks";
import { useListen } from "#platform/listen";

/** How long a pager must not have moved to count as at rest, in ms. */
const restTime = 100;
/** A pager that is this part of a page away from one stands there: it may rest so, or glide its last bit. */
const tolerance = 0.02;

/**
 * Lets one swipe turn one page of a scroller that snaps to its children. `onRest` is called when the pager has come to
 * rest, and when the next swipe begins before that.
 */
export function usePageSwipes(pager: RefObject<HTMLElement | null>, onRest: () => void = () => {}): void {
  /**
   * Where the swipe begins: at a page, or else where the finger lets go of the moving pager. A busy phone tells of that
   * late, when the pager is far on its way.
   */
  const origin = useRef<number | null>(null);
  /** Where the pager is held: the browser may tell of places on its own way once more. */
  const stop = useRef<number | null>(null);
  const timer = useRef(0);
  const frame = useRef(0);
  const stopWaiting = () => {
    clearTimeout(timer.current);
    cancelAnimationFrame(frame.current);
  };
  const rest = () => {
    stopWaiting();
    origin.current = null;
    onRest();
  };
  const awaitRest = () => {
    stopWaiting();
    timer.current = window.setTimeout(() => {
      // A busy phone tells of movements late, with the next frame.
      frame.current = requestAnimationFrame(rest);
    }, restTime);
  };
  useEffect(() => stopWaiting, []);

  useListen(pager, "touchstart", () => {
    pager.current?.style.removeProperty("overflow-x");
    stop.current = null;
    rest();
    const place = placeOf(pager.current);
    origin.current = Number.isInteger(place) ? place : null;
  });
  useListen(pager, "touchend", () => {
    origin.current ??= placeOf(pager.current);
    awaitRest();
  });
  useListen(pager, "scroll", () => {
    awaitRest();
    if (!pager.current || origin.current === null) return;
    stop.current ??= stopAtNextPage(pager.current, origin.current);
    if (stop.current !== null) pager.current.scrollLeft = stop.current;
  });
}

/** Exact: a rounded width would be far off after many pages. Pages may be narrower than the pager. */
function pageWidth(pager: HTMLElement): number {
  return (pager.firstElementChild ?? pager).getBoundingClientRect().width;
}

/** How many pages the pager has been scrolled; a whole number when it stands at one. */
function placeOf(pager: HTMLElement | null): number {
  const place = pager ? pager.scrollLeft / pageWidth(pager) : 0;
  const nearest = Math.round(place);
  return Math.abs(place - nearest) < tolerance ? nearest : place;
}

/**
 * Chromium lets strong swipes past the page at which `scroll-snap-stop` should hold them. Stops one that is past it, and
 * gives its place.
 */
function stopAtNextPage(pager: HTMLElement, origin: number): number | null {
  const width = pageWidth(pager);
  const page = pager.scrollLeft > origin * width ? Math.floor(origin) + 1 : Math.ceil(origin) - 1;
  const isPast = Math.abs(pager.scrollLeft - origin * width) > Math.abs(page - origin) * width + 1;
  if (!isPast) return null;
  pager.style.overflowX = "hidden"; // until the next touch: the browser would go on with its own movement
  return page * width;
}

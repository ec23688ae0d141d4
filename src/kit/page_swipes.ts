import type { RefObject } from "preact";
import { useEffect, useRef } from "preact/hooks";
import { useListen } from "#platform/listen";

/** A pager rests when it has not moved for so many milliseconds. */
const restTime = 100;

/**
 * Lets one swipe turn one page of a scroller that snaps to its children. `onRest` is called when the pager has come to
 * rest, and when the next swipe begins before that.
 */
export function usePageSwipes(pager: RefObject<HTMLElement | null>, onRest: () => void = () => {}): void {
  /** Where the finger has let go of the moving pager. */
  const releasedAt = useRef<number | null>(null);
  const timer = useRef(0);
  const rest = () => {
    clearTimeout(timer.current);
    releasedAt.current = null;
    onRest();
  };
  const awaitRest = () => {
    clearTimeout(timer.current);
    timer.current = window.setTimeout(rest, restTime);
  };
  useEffect(() => () => clearTimeout(timer.current), []);

  useListen(pager, "touchstart", () => {
    pager.current?.style.removeProperty("overflow-x");
    rest();
  });
  useListen(pager, "touchend", () => {
    releasedAt.current = pager.current?.scrollLeft ?? null;
    awaitRest();
  });
  useListen(pager, "scroll", () => {
    awaitRest();
    if (pager.current && releasedAt.current !== null) stopAtNextPage(pager.current, releasedAt.current);
  });
}

/** Chromium lets strong swipes past the page at which `scroll-snap-stop` should hold them. */
function stopAtNextPage(pager: HTMLElement, releasedAt: number): void {
  // Exact: a rounded width would be far off after many pages. Pages may be narrower than the pager.
  const { width } = (pager.firstElementChild ?? pager).getBoundingClientRect();
  const page = Number((releasedAt / width).toFixed(2)); // a resting pager may be a pixel short of its page
  const stop = width * (pager.scrollLeft > releasedAt ? Math.floor(page) + 1 : Math.ceil(page) - 1);
  const isPast = Math.abs(pager.scrollLeft - releasedAt) > Math.abs(stop - releasedAt) + 1;
  if (isPast) pager.style.overflowX = "hidden"; // until the next touch: the browser would go on with its own movement
  if (pager.style.overflowX) pager.scrollLeft = stop;
}

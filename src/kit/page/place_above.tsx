import { type ComponentChildren, createContext, type RefObject } from "preact";
import { useContext, useEffect, useLayoutEffect, useReducer, useRef } from "preact/hooks";
import { useNotifier } from "#platform/change_notifier";
import { wantsNoMotion } from "#platform/device";
import { listen } from "#platform/listen";
import { usePageContext, usePageObserver } from "#platform/page_context";
import { useProvidedOrNull } from "#platform/provide";
import { aMoment } from "#platform/time";
import { UKPageViewProvider } from "./page_view_provider";
import { listenToRest } from "./settling";

/** The element of the page's frame, for views that hold back what it shows. */
export const FrameElement = createContext<RefObject<HTMLElement | null>>({ current: null });

/** How long a late place takes to open, in ms. */
const openingTime = 300;
/** How long after that a finger may still come for what has lain there before, in ms. */
const reactionTime = 300;
/** How far what beats or floats moves by itself, at most, in px. */
const ownMotion = 12;

interface Place {
  /** Draws a view in its place, if there is one. */
  around(view: ComponentChildren): ComponentChildren;
  /** The user himself has closed the view. */
  close(): void;
}

/**
 * A place above content for a view, such as a notice: it may not be needed, or not be known yet (null). The content waits
 * for it at most a moment. Later it opens softly, once nobody touches the screen, or else while the page is covered; it
 * goes only then.
 */
export function usePlaceAbove(isNeeded: boolean | null): Place {
  const page = usePageContext();
  const frame = useContext(FrameElement);
  const isLoading = useNotifier(useProvidedOrNull(UKPageViewProvider))?.state === "onLoading";
  const hasPlace = useRef(false);
  const isContentSeen = useRef(false);
  const place = useRef<HTMLDivElement>(null);
  const opensSoftly = useRef(false);
  const [, redraw] = useReducer<number, void>((count) => count + 1, 0);
  if (isNeeded !== null && !(isContentSeen.current && page.isShown)) hasPlace.current = isNeeded && !isLoading;
  const isLate = isNeeded === true && !hasPlace.current && !isLoading;

  useLayoutEffect(() => {
    if (isLoading) return; // there is nothing yet that could move
    const { current: element } = frame;
    const showContent = () => {
      isContentSeen.current = true;
      element?.removeAttribute("data-held");
    };
    if (isNeeded !== null || isContentSeen.current) {
      isContentSeen.current = true;
      return;
    }
    element?.setAttribute("data-held", "");
    const timer = setTimeout(showContent, aMoment);
    return () => {
      clearTimeout(timer);
      showContent();
    };
  }, [isNeeded === null, isLoading]);
  usePageObserver({ onPageHide: () => redraw() });

  useEffect(() => {
    if (!isLate || !frame.current) return;
    const { current: element } = frame;
    const open = () => {
      if (!place.current || isScrolledAway(place.current)) return; // all that is read would move
      keepTapsSafe(element);
      hasPlace.current = true;
      opensSoftly.current = true;
      redraw();
    };
    return listenToRest(element, open, { restTime: aMoment, isAnyRest: true });
  }, [isLate]);
  useLayoutEffect(() => {
    if (opensSoftly.current && place.current) openSoftly(place.current);
    opensSoftly.current = false;
    if (!place.current) hasPlace.current = false; // a view that was taken away comes back like a late one
  });

  return {
    around: (view) =>
      (hasPlace.current || isLate) && (
        <div ref={place} style={{ display: "flow-root" }}>
          {hasPlace.current && view}
        </div>
      ),
    close() {
      hasPlace.current = false;
    },
  };
}

function isScrolledAway(place: HTMLElement): boolean {
  const bar = place.closest("main")?.previousElementSibling; // none above a place in the bar itself
  return Boolean(bar && place.getBoundingClientRect().top < bar.getBoundingClientRect().bottom);
}

/** No tap hits what moves away under the finger, or has just come. What stands still can be tapped. */
export function keepTapsSafe(frame: HTMLElement): void {
  const topOf = (element: Element) => element.getBoundingClientRect().top;
  const tops = new Map(Array.from(frame.querySelectorAll("*"), (element) => [element, topOf(element)]));
  const drop = (tap: MouseEvent) => {
    const target = tap.target as Element;
    const shift = topOf(target) - (tops.get(target) ?? Number.POSITIVE_INFINITY);
    if (Math.abs(shift) <= ownMotion) return;
    tap.stopPropagation();
    tap.preventDefault();
  };
  setTimeout(listen(frame, "click", drop, { capture: true }), openingTime + reactionTime);
}

function openSoftly(place: HTMLElement): void {
  if (wantsNoMotion()) return;
  const clipPath = "inset(0)";
  const height = `${place.offsetHeight}px`;
  place.animate(
    [
      { clipPath, height: 0, opacity: 0 },
      { clipPath, height },
    ],
    { duration: openingTime, easing: "ease" },
  );
}

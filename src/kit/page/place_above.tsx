import { createContext, type RefObject } from "preact";
import { useContext, useLayoutEffect, useReducer, useRef } from "preact/hooks";
import { useNotifier } from "#platform/change_notifier";
import { usePageContext, usePageObserver } from "#platform/page_context";
import { useProvidedOrNull } from "#platform/provide";
import { aMoment } from "#platform/time";
import { UKPageViewProvider } from "./page_view_provider";

/** The element of the page's frame, for views that hold back what it shows. */
export const FrameElement = createContext<RefObject<HTMLElement | null>>({ current: null });

/**
 * Tells whether there is a place for a view above the content, such as a notice: it may not be needed, or not be known yet
 * (null). The place comes and goes only while nothing moves by it that the user reads: with the content, which waits for
 * it at most a moment, and while the page is covered. What the user himself closes sets it to false.
 */
export function usePlaceAbove(isNeeded: boolean | null): RefObject<boolean> {
  const page = usePageContext();
  const frame = useContext(FrameElement);
  const isLoading = useNotifier(useProvidedOrNull(UKPageViewProvider))?.state === "onLoading";
  const hasPlace = useRef(false);
  const isContentSeen = useRef(false);
  const [, redraw] = useReducer<number, void>((count) => count + 1, 0);
  if (isNeeded !== null && !(isContentSeen.current && page.isShown)) hasPlace.current = isNeeded && !isLoading;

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
  return hasPlace;
}

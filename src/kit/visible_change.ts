import type { RefObject } from "preact";
import { useRef } from "preact/hooks";
import { usePageContext, usePageObserver } from "#platform/page_context";
import { useVisibility } from "#platform/visibility";

/** Tells when the user gets to see an element and when no longer: by scrolling, with its page, with the whole app. */
export function useVisibleChange(
  element: RefObject<Element | null>,
  onVisibleChanged: (isVisible: boolean) => void,
): void {
  const page = usePageContext();
  const state = useRef({ isInView: false, isInForeground: true, isVisible: false }).current;
  const update = (change: Partial<typeof state> = {}) => {
    Object.assign(state, change);
    const isVisible = state.isInView && state.isInForeground && page.isShown;
    if (isVisible === state.isVisible) return;
    state.isVisible = isVisible;
    onVisibleChanged(isVisible);
  };
  useVisibility(element, (fraction) => update({ isInView: fraction > 0 }));
  usePageObserver({
    onPageShow: () => update(),
    onPageHide: () => update(),
    onForeground: () => update({ isInForeground: true }),
    onBackground: () => update({ isInForeground: false }),
  });
}

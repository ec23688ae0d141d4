import { usePageContext, usePageObserver } from "#platform/page_context";

/** Runs the action each time that the user comes back to the page, also from the system's settings. */
export function useEachReturn(action: () => void): void {
  const page = usePageContext();
  usePageObserver({ onPageShow: action, onForeground: () => page.isShown && action() });
}

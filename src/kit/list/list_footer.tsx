import type { ComponentChildren } from "preact";
import { useEffect, useRef } from "preact/hooks";
import { listen, together } from "#platform/listen";
import type { AnyListProvider } from "./list_view";

/** How far below the screen the end of the rows is when the next page is asked for. */
const loadMoreDistance = "400px";
/** How far up a finger draws the content at its end to ask for more, in px. */
const pullUpDistance = 30;

interface Props {
  provider: AnyListProvider;
  scroller: HTMLElement;
}

/** Stands under the rows and asks for the next page as soon as it comes near the screen. */
export function ListFooter({ provider, scroller }: Props) {
  const end = useRef<HTMLDivElement>(null);
  const { footerState, stateViewPresenter, version } = provider;
  const load = () => void provider.onLoading();
  const canLoad = footerState === "complete";
  useEffect(() => {
    if (!canLoad || !end.current) return;
    const observer = new IntersectionObserver(([entry]) => entry?.isIntersecting && load(), {
      root: scroller,
      rootMargin: `0px 0px ${loadMoreDistance} 0px`,
    });
    observer.observe(end.current);
    return () => observer.disconnect();
  }, [canLoad, version]);

  const hasFailed = footerState === "failed";
  useEffect(() => {
    if (hasFailed) return listenToPullUp(scroller, load);
  }, [hasFailed]);

  const views: Record<typeof footerState, () => ComponentChildren> = {
    complete: () => stateViewPresenter.pullUpLoadMoreView(),
    loading: () => stateViewPresenter.loadingMoreView(),
    failed: () => stateViewPresenter.errorOnMoreView(load),
    noData: () => stateViewPresenter.noMoreCanLoadView(),
  };
  // One element for each state: what is said at the new end hasn't moved there from the old one.
  return (
    <div key={footerState} ref={end}>
      {views[footerState]()}
    </div>
  );
}

/**
 * Calls back when a finger has drawn the content further up than its end. Only start and end of a touch are looked at:
 * of its moves browsers tell few while they scroll.
 */
function listenToPullUp(scroller: HTMLElement, onPull: () => void): () => void {
  const isAtEnd = () => scroller.scrollTop + scroller.clientHeight >= scroller.scrollHeight - 1;
  const placeOf = ({ changedTouches: [finger] }: TouchEvent) => scroller.scrollTop + (finger?.clientY ?? 0);
  let start = 0;
  return together(
    listen(scroller, "touchstart", (event) => {
      start = placeOf(event);
    }),
    listen(scroller, "touchend", (event) => {
      if (start - placeOf(event) >= pullUpDistance && isAtEnd()) onPull();
    }),
  );
}

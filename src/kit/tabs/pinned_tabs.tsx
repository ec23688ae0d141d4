import type { ComponentChildren, RefObject } from "preact";
import { useEffect, useLayoutEffect, useRef } from "preact/hooks";
import { useNotifier } from "#platform/change_notifier";
import { listen, useListen } from "#platform/listen";
import css from "./pinned_tabs.module.css";
import { TabBar } from "./tab_bar";
import type { TabController } from "./tab_controller";
import { TabView } from "./tab_view";

interface Props {
  controller: TabController;
  tabs: readonly ComponentChildren[];
  children: (index: number) => ComponentChildren;
  barClass?: string;
}

/**
 * Tabs below something that scrolls away, in the scroller of a `PageFrame` or a `RefreshScroller`: the bar stays at its
 * top, or `--pinned-top` below it. All pages move in that one scroller, and yet each is found where it was left.
 */
export function PinnedTabs({ controller, tabs, children, barClass = "" }: Props) {
  const bar = useRef<HTMLDivElement>(null);
  const view = useRef<HTMLDivElement>(null);
  useOwnOffsets(controller, bar, view);
  return (
    <>
      <TabBar controller={controller} tabs={tabs} class={`${css.bar} ${barClass}`} barRef={bar} />
      <TabView controller={controller} count={tabs.length} class={css.view} viewRef={view}>
        {children}
      </TabView>
    </>
  );
}

/**
 * Gives each page an offset of its own once the bar is pinned; before that, all show their beginning. Pages beside the
 * selected one are shifted, so that a swipe brings them in as they were left.
 */
function useOwnOffsets(
  controller: TabController,
  bar: RefObject<HTMLElement | null>,
  view: RefObject<HTMLElement | null>,
): void {
  const selected = useNotifier(controller, ({ index }) => index);
  const offsets = useRef<number[]>([]).current;
  const scrollerOf = () => scrollerAround(view.current);

  const align = (offset: number) => {
    const pinnedAt = (view.current?.offsetTop ?? 0) - pinnedHeight(bar.current);
    const ownOffset = (index: number) => (offset < pinnedAt ? offset : Math.max(offsets[index] ?? 0, pinnedAt));
    const shown = ownOffset(controller.index);
    for (const [index, page] of [...(view.current?.children ?? [])].entries()) {
      const shift = index === controller.index ? 0 : shown - ownOffset(index);
      (page as HTMLElement).style.transform = shift ? `translateY(${shift}px)` : "";
    }
    return shown;
  };

  const last = useRef(selected);
  useLayoutEffect(() => {
    const scroller = scrollerOf();
    if (!scroller || last.current === selected) return;
    // Not the scroller's own offset: a shorter page may have cut it by now.
    const offset = offsets[last.current] ?? 0;
    last.current = selected;
    offsets[selected] = align(offset);
    scroller.scrollTop = offsets[selected];
  }, [selected]);
  useEffect(() => {
    const scroller = scrollerOf();
    if (!scroller) return;
    return listen(scroller, "scroll", ({ target }) => {
      if (target === scroller) offsets[last.current] = scroller.scrollTop;
    });
  }, []);
  useListen(view, "touchstart", () => {
    const offset = scrollerOf()?.scrollTop ?? 0;
    offsets[last.current] = offset;
    align(offset);
  });
}

function scrollerAround(view: HTMLElement | null): Element | null {
  let element = view?.offsetParent ?? null;
  while (element instanceof HTMLElement && getComputedStyle(element).overflowY === "visible") {
    element = element.offsetParent;
  }
  return element;
}

/** What the pinned bar, and whatever it is pinned under, take of the scroller. */
function pinnedHeight(bar: HTMLElement | null): number {
  return bar ? bar.offsetHeight + Number.parseFloat(getComputedStyle(bar).top) : 0;
}

import type { ComponentChildren, Ref, RefObject } from "preact";
import { useLayoutEffect, useReducer, useRef, useState } from "preact/hooks";
import { useNotifier } from "#platform/change_notifier";
import { useListen } from "#platform/listen";
import type { TabController } from "./tab_controller";
import css from "./tab_view.module.css";

interface Props {
  controller: TabController;
  count: number;
  children: (index: number) => ComponentChildren;
  class?: string;
  viewRef?: Ref<HTMLDivElement>;
}

/**
 * The pages of tabs side by side, for the finger to swipe. A page begins when it first comes into view; from then on it
 * stays as it was left.
 */
export function TabView({ controller, count, children, class: extra = "", viewRef }: Props) {
  const view = useRef<HTMLDivElement>(null);
  const selected = useNotifier(controller, ({ index }) => index);
  const isBegun = useBegunPages(view, selected);
  useTurning(view, controller, selected);
  return (
    <div
      ref={(element) => {
        view.current = element;
        if (typeof viewRef === "function") viewRef(element);
        else if (viewRef) viewRef.current = element;
      }}
      class={`${css.view} ${extra}`}
    >
      {Array.from({ length: count }, (_, index) => (
        <div key={index} class={css.page} role="tabpanel" data-selected={index === selected || undefined}>
          {isBegun(index) && children(index)}
        </div>
      ))}
    </div>
  );
}

/** Tells which pages have been in view, if only by their edge. */
function useBegunPages(view: RefObject<HTMLElement | null>, selected: number): (index: number) => boolean {
  const [begun] = useState(() => new Set<number>());
  const [, redraw] = useReducer<number, void>((count) => count + 1, 0);
  begun.add(selected);
  useListen(view, "scroll", () => {
    const position = positionOf(view.current);
    const known = begun.size;
    begun.add(Math.floor(position)).add(Math.ceil(position));
    if (begun.size > known) redraw();
  });
  return (index) => begun.has(index);
}

/** Selects the tab to which the user swipes, and turns to the one that was selected otherwise. */
function useTurning(view: RefObject<HTMLElement | null>, controller: TabController, selected: number): void {
  const isPlaced = useRef(false);
  /** While pages turn by themselves, those on the way aren't selected. */
  const target = useRef<number | null>(null);
  useLayoutEffect(() => {
    const element = view.current;
    const way = Math.abs(positionOf(element) - selected);
    const isNeighbour = isPlaced.current && way <= 1;
    isPlaced.current = true;
    if (!element || way <= 0.5) return;
    target.current = selected;
    element.scrollTo({ left: selected * element.clientWidth, behavior: isNeighbour ? "smooth" : "auto" });
  }, [selected]);
  useListen(view, "touchstart", () => {
    target.current = null;
  });
  useListen(view, "scroll", () => {
    const position = positionOf(view.current);
    if (target.current !== null && Math.abs(position - target.current) > 0.01) return;
    target.current = null;
    controller.index = Math.round(position);
  });
}

/** The page in view; between two pages a fraction. */
function positionOf(view: HTMLElement | null): number {
  return view?.clientWidth ? +(view.scrollLeft / view.clientWidth).toFixed(2) : 0;
}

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

/** Milliseconds without a movement, after which the view rests. */
const restTime = 150;

/** Selects the tab to which the user swipes, and turns to the one that was selected otherwise. */
function useTurning(view: RefObject<HTMLElement | null>, controller: TabController, selected: number): void {
  const isPlaced = useRef(false);
  /** While pages turn by themselves, those on the way aren't selected. */
  const isTurning = useRef(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  const turn = (behavior: ScrollBehavior) =>
    view.current?.scrollTo({ left: controller.index * view.current.clientWidth, behavior });
  /** A swipe just before the tap glides on to its own page, even from where the tap has turned the view. */
  const settle = () => {
    if (isTurning.current && Math.abs(positionOf(view.current) - controller.index) > 0.01) turn("auto");
    isTurning.current = false;
  };
  const settleAtRest = () => {
    clearTimeout(timer.current);
    timer.current = setTimeout(settle, restTime);
  };

  useLayoutEffect(() => {
    const way = Math.abs(positionOf(view.current) - selected);
    const isNeighbour = isPlaced.current && way <= 1;
    isPlaced.current = true;
    if (way <= 0.5) return;
    isTurning.current = true;
    turn(isNeighbour ? "smooth" : "auto");
    settleAtRest();
  }, [selected]);
  useLayoutEffect(() => () => clearTimeout(timer.current), []);
  useListen(view, "touchstart", () => {
    isTurning.current = false;
  });
  useListen(view, "scroll", () => {
    if (isTurning.current) settleAtRest();
    else controller.index = Math.round(positionOf(view.current));
  });
}

/** The page in view; between two pages a fraction. */
function positionOf(view: HTMLElement | null): number {
  return view?.clientWidth ? +(view.scrollLeft / view.clientWidth).toFixed(2) : 0;
}

import type { ComponentChildren } from "preact";
import { useEffect, useRef, useState } from "preact/hooks";
import { listenToTouches } from "../../platform/listen";
import { ActivityIndicator } from "../activity_indicator";
import { isScrolledDown } from "../scroll_position";
import css from "./refresh_scroller.module.css";

const headerHeight = 60;
/** The content follows the finger at this share of its way. */
const resistance = 0.5;
const completionTime = 500;

interface Props {
  /** Runs when the user pulls the content down far enough; the header stays until it settles. */
  onRefresh: () => Promise<unknown>;
  canRefresh: boolean;
  onScroller?: (scroller: HTMLElement | null) => void;
  class?: string;
  children: ComponentChildren;
}

type Phase = "idle" | "pulling" | "ready" | "refreshing" | "done";

/** A page's scroller whose content can be pulled down to load it anew. */
export function RefreshScroller({ onRefresh, canRefresh, onScroller, class: extra = "", children }: Props) {
  const scroller = useRef<HTMLDivElement>(null);
  const content = useRef<HTMLDivElement>(null);
  const [phase, setPhase] = useState<Phase>("idle");
  const latest = useRef({ phase, onRefresh, canRefresh });
  latest.current = { phase, onRefresh, canRefresh };

  useEffect(() => {
    onScroller?.(scroller.current);
    return () => onScroller?.(null);
  }, []);

  useEffect(() => {
    const element = scroller.current;
    if (!element) return;
    let startY: number | null = null;
    let startX = 0;
    let distance = 0;

    const moveTo = (offset: number, isAnimated: boolean) => {
      if (!content.current) return;
      content.current.style.transition = isAnimated ? "transform 0.25s" : "none";
      content.current.style.transform = offset > 0 ? `translateY(${offset}px)` : "";
    };
    const start = ({ target, touches }: TouchEvent) => {
      const { canRefresh, phase } = latest.current;
      const touch = touches[0];
      const canPull = canRefresh && phase === "idle" && touches.length === 1 && !isScrolledDown(target, element);
      startY = canPull && touch ? touch.clientY : null;
      startX = touch?.clientX ?? 0;
      distance = 0;
    };
    const move = (event: TouchEvent) => {
      const touch = event.touches[0];
      if (startY === null || !touch) return;
      const pulled = touch.clientY - startY;
      const isOther = distance === 0 && (pulled <= 0 || Math.abs(touch.clientX - startX) > pulled);
      if (isOther || !event.cancelable) {
        startY = distance === 0 ? null : startY; // this touch scrolls, or swipes sideways
        return;
      }
      event.preventDefault();
      distance = Math.max(0.1, pulled * resistance);
      moveTo(distance, false);
      setPhase(distance >= headerHeight ? "ready" : "pulling");
    };
    const end = async () => {
      if (startY === null || distance === 0) return;
      startY = null;
      if (distance < headerHeight) {
        moveTo(0, true);
        setPhase("idle");
        return;
      }
      moveTo(headerHeight, true);
      setPhase("refreshing");
      await latest.current.onRefresh().catch(() => {}); // the list itself says what went wrong
      setPhase("done");
      setTimeout(() => {
        moveTo(0, true);
        setPhase("idle");
      }, completionTime);
    };
    return listenToTouches(element, { start, move, end });
  }, []);

  return (
    <div ref={scroller} class={`${css.scroller} ${extra}`}>
      <div ref={content} class={css.content}>
        {phase !== "idle" && <div class={css.header}>{headerViews[phase]}</div>}
        {children}
      </div>
    </div>
  );
}

const arrow = (class_: string | undefined) => (
  <svg class={class_} width="24" height="24" viewBox="0 0 24 24">
    <path d="M12 4v16m-7-7 7 7 7-7" />
  </svg>
);

const headerViews: Record<Exclude<Phase, "idle">, ComponentChildren> = {
  pulling: arrow(css.arrow),
  ready: arrow(`${css.arrow} ${css.up}`),
  refreshing: <ActivityIndicator />,
  done: null,
};

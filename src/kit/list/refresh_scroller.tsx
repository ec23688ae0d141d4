import type { ComponentChildren } from "preact";
import { useLayoutEffect, useRef, useState } from "preact/hooks";
import { ActivityIndicator } from "../activity_indicator";
import { UKScreenUtil } from "../screen_util";
import { listenToPull } from "./pull_gesture";
import css from "./refresh_scroller.module.css";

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

/**
 * A page's scroller whose content can be pulled down to load it anew. A picture at its top that has `data-grows` fills
 * what the pull opens above it. In a list it stands in the header: a row would be replaced when the answer comes.
 */
export function RefreshScroller({ onRefresh, canRefresh, onScroller, class: extra = "", children }: Props) {
  const scroller = useRef<HTMLDivElement>(null);
  const content = useRef<HTMLDivElement>(null);
  const [phase, setPhase] = useState<Phase>("idle");
  const latest = useRef({ phase, onRefresh, canRefresh });
  latest.current = { phase, onRefresh, canRefresh };

  useLayoutEffect(() => {
    const element = scroller.current;
    if (!element) return;
    const headerHeight = UKScreenUtil.plainLength(60);
    const rest = (newPhase: Phase) => {
      place(content.current, newPhase === "refreshing" ? headerHeight : 0, "transform 0.25s");
      setPhase(newPhase);
    };
    const load = async () => {
      rest("refreshing");
      await latest.current.onRefresh().catch(() => {}); // the list itself says what went wrong
      setPhase("done");
      setTimeout(() => rest("idle"), completionTime);
    };
    const removeListeners = listenToPull(element, {
      canPull: () => latest.current.canRefresh && latest.current.phase === "idle",
      onPull(distance) {
        const offset = resisted(distance, element.clientHeight);
        place(content.current, offset, "none");
        setPhase(offset < headerHeight ? "pulling" : "ready");
      },
      onRelease: (distance) => {
        if (resisted(distance, element.clientHeight) < headerHeight) rest("idle");
        else void load();
      },
    });
    onScroller?.(element);
    element.dispatchEvent(new Event("scroll")); // the page's bar may still show where the last list was
    return () => {
      removeListeners();
      onScroller?.(null);
    };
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

/** The further the finger pulls, the less the content follows, as at any end of a native list. */
function resisted(distance: number, height: number): number {
  return height * (1 - 1 / ((distance * 0.55) / height + 1));
}

function place(content: HTMLElement | null, offset: number, transition: string): void {
  if (!content) return;
  const picture = content.querySelector<HTMLElement>("[data-grows]");
  const move = ({ style }: HTMLElement, transform: string) => {
    Object.assign(style, { transition, transformOrigin: "bottom", transform: offset > 0 ? transform : "" });
  };
  move(content, `translateY(${offset}px)`);
  if (picture) move(picture, `scale(${1 + offset / picture.offsetHeight})`);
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

import type { ComponentChildren } from "preact";
import { useEffect, useRef } from "preact/hooks";
import { observeSize, together } from "#platform/listen";
import css from "./marquee_continuous.module.css";

interface Props {
  /** The row to repeat, with some room at its end. */
  children: ComponentChildren;
  /** The row moves by `step` pixels in each `duration`, in milliseconds. */
  step: number;
  duration: number;
  class?: string;
}

/** A row that doesn't fit its line and passes by without an end. */
export function MarqueeContinuous({ children, step, duration, class: extra = "" }: Props) {
  const track = useRef<HTMLDivElement>(null);
  useEffect(() => {
    const row = track.current?.firstElementChild as HTMLElement | null;
    if (!row) return;
    let motion: Animation | undefined;
    const stopObserving = observeSize(row, () => {
      motion?.cancel();
      const way = row.offsetWidth;
      motion = track.current?.animate([{ transform: "none" }, { transform: `translateX(${-way}px)` }], {
        delay: duration,
        duration: (way / step) * duration,
        iterations: Number.POSITIVE_INFINITY,
      });
    });
    return together(stopObserving, () => motion?.cancel());
  }, [step, duration]);

  return (
    <div class={`${css.window} ${extra}`}>
      <div ref={track} class={css.track}>
        <div>{children}</div>
        <div aria-hidden="true">{children}</div>
      </div>
    </div>
  );
}

import type { ComponentChildren } from "preact";
import css from "./max_line_wrap.module.css";

interface Props {
  /** Gaps between neighbours and between lines, as CSS lengths. */
  spacing?: string;
  runSpacing?: string;
  crossAxisAlignment?: "start" | "center" | "end";
  maxLine?: number;
  class?: string;
  children: ComponentChildren;
}

/** Lays its children out in at most `maxLine` lines. One that has no room vanishes; narrower ones after it may show. */
export function MaxLineWrap({
  spacing = "0px",
  runSpacing = "0px",
  crossAxisAlignment = "start",
  maxLine = 1,
  class: extra = "",
  children,
}: Props) {
  return (
    <div
      // A new function each time: what was drawn anew is measured anew.
      ref={(wrap) => (wrap ? observeWrap(wrap, maxLine) : undefined)}
      class={`${css.wrap} ${extra}`}
      style={{
        gap: `${runSpacing} ${spacing}`,
        alignItems: crossAxisAlignment === "center" ? "center" : `flex-${crossAxisAlignment}`,
        flexWrap: maxLine > 1 ? "wrap" : "nowrap",
      }}
    >
      {children}
    </div>
  );
}

const maxLines = new WeakMap<Element, number>();
let observer: ResizeObserver | undefined;

/**
 * One observer measures all new wraps together, after the browser has laid them out and before it paints them. It also
 * watches their children, which a late font widens without their wrap.
 */
function observeWrap(wrap: HTMLElement, maxLine: number): () => void {
  observer ??= new ResizeObserver(leaveOut);
  maxLines.set(wrap, maxLine);
  const parts = [wrap, ...wrap.children];
  for (const part of parts) observer.observe(part);
  return () => {
    for (const part of parts) observer?.unobserve(part);
  };
}

/** Not written where the observer is made: it would keep the first wrap, and with it that wrap's whole page. */
function leaveOut(entries: ResizeObserverEntry[]): void {
  const wraps = new Set(entries.map(({ target }) => (maxLines.has(target) ? target : target.parentElement)));
  const changes = [...wraps].flatMap((wrap) => changesOf(wrap as HTMLElement));
  for (const [child, isLeftOut] of changes) child.toggleAttribute("data-left-out", isLeftOut);
}

function changesOf(wrap: HTMLElement): [Element, boolean][] {
  const { width, columnGap } = getComputedStyle(wrap);
  const limit = Number.parseFloat(width);
  if (!limit) return []; // out of sight
  const children = Array.from(wrap.children);
  // A dialog that is growing in shows everything smaller.
  const scale = wrap.getBoundingClientRect().width / wrap.offsetWidth;
  const widths = children.map((child) => child.getBoundingClientRect().width / scale);
  const fits = childrenThatFit(widths, limit, Number.parseFloat(columnGap), maxLines.get(wrap) ?? 1);
  return children.map((child, index) => [child, !fits[index]]);
}

/** Fills line after line; a child needs room for itself and one gap. */
export function childrenThatFit(widths: number[], limit: number, spacing: number, maxLine: number): boolean[] {
  let line = 1;
  let used = 0;
  return widths.map((width) => {
    const hasRoom = () => used + spacing + width <= limit;
    if (used > 0 && !hasRoom() && line < maxLine) {
      line++;
      used = 0;
    }
    if (line > maxLine || !hasRoom()) return false;
    used += width + (used > 0 ? spacing : 0);
    return true;
  });
}

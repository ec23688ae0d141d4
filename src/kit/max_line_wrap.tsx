import type { ComponentChildren } from "preact";
import css from "./max_line_wrap.module.css";
import { du, UKScreenUtil } from "./screen_util";

interface Props {
  /** Gaps between neighbours and between lines, in units of the design. */
  spacing?: number;
  runSpacing?: number;
  crossAxisAlignment?: "start" | "center" | "end";
  maxLine?: number;
  class?: string;
  children: ComponentChildren;
}

/** Lays its children out in at most `maxLine` lines. One that has no room vanishes; narrower ones after it may show. */
export function MaxLineWrap({
  spacing = 0,
  runSpacing = 0,
  crossAxisAlignment = "start",
  maxLine = 1,
  class: extra = "",
  children,
}: Props) {
  return (
    <div
      // A new function each time: what was drawn anew is measured anew.
      ref={(wrap) => (wrap ? observeWrap(wrap, { spacing, maxLine }) : undefined)}
      class={`${css.wrap} ${extra}`}
      style={{
        gap: du(runSpacing, spacing),
        alignItems: crossAxisAlignment === "center" ? "center" : `flex-${crossAxisAlignment}`,
        flexWrap: maxLine > 1 ? "wrap" : "nowrap",
      }}
    >
      {children}
    </div>
  );
}

interface Rule {
  spacing: number;
  maxLine: number;
}

const rules = new WeakMap<Element, Rule>();
let observer: ResizeObserver | undefined;

/** One observer measures all new wraps together, after the browser has laid them out and before it paints them. */
function observeWrap(wrap: HTMLElement, rule: Rule): () => void {
  observer ??= new ResizeObserver(leaveOut);
  rules.set(wrap, rule);
  observer.observe(wrap);
  return () => observer?.unobserve(wrap);
}

/** Not written where the observer is made: it would keep the first wrap, and with it that wrap's whole page. */
function leaveOut(entries: ResizeObserverEntry[]): void {
  const changes = entries.flatMap(({ target, contentRect }) => changesOf(target as HTMLElement, contentRect.width));
  for (const [child, isLeftOut] of changes) child.toggleAttribute("data-left-out", isLeftOut);
}

function changesOf(wrap: HTMLElement, limit: number): [Element, boolean][] {
  const rule = rules.get(wrap);
  if (!rule || limit === 0) return [];
  const children = Array.from(wrap.children);
  // A dialog that is growing in shows everything smaller.
  const scale = wrap.getBoundingClientRect().width / wrap.offsetWidth;
  const widths = children.map((child) => child.getBoundingClientRect().width / scale);
  const fits = childrenThatFit(widths, limit, UKScreenUtil.relativeWidth(rule.spacing), rule.maxLine);
  return children.flatMap((child, index): [Element, boolean][] => {
    const isLeftOut = !fits[index];
    return isLeftOut === child.hasAttribute("data-left-out") ? [] : [[child, isLeftOut]];
  });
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

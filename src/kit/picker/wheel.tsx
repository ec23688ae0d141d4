/*
 * Draws a list of texts as a scrollable column of options and hands its element to a
 * WheelScroller, which bends the rows and reports turns through onTurn.
 */
import { useLayoutEffect, useMemo, useRef } from "preact/hooks";
import css from "./wheel.module.css";
import { WheelScroller } from "./wheel_scroller";

interface Props<T> {
  items: readonly T[];
  textOf: (item: T) => string;
  selected: number;
  itemExtent: number;
  diameterRatio: number;
  flex: number;
  onTurn: (index: number) => void;
  onReady: (scroller: WheelScroller) => void;
}

export function Wheel<T>({ items, textOf, selected, itemExtent, diameterRatio, flex, onTurn, onReady }: Props<T>) {
  const element = useRef<HTMLDivElement>(null);
  const scroller = useRef<WheelScroller>(null);

  useLayoutEffect(() => {
    if (!element.current) return;
    const radius = (element.current.clientHeight * diameterRatio) / 2;
    // Made once, on mount: later values of itemExtent, diameterRatio or onTurn don't reach the
    // scroller.
    scroller.current = new WheelScroller(element.current, itemExtent, radius, onTurn);
    onReady(scroller.current);
  }, []);
  // Runs after the effect above, so the scroller exists on the first pass; an index that the
  // scroller itself reported causes no jump.
  useLayoutEffect(() => scroller.current?.show(selected), [items, selected]);

  const rows = useMemo(
    () =>
      items.map((item, index) => (
        <li key={index} role="option">
          <span>{textOf(item)}</span>
        </li>
      )),
    [items],
  );
  return (
    <div ref={element} class={css.wheel} style={{ flex }}>
      <ul role="listbox">{rows}</ul>
    </div>
  );
}

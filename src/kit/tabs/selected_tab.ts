import type { RefObject } from "preact";
import { useLayoutEffect, useRef } from "preact/hooks";

/** Keeps the selected one of a row's children in the middle, as far as the row can be scrolled. */
export function useSelectedInMiddle(row: RefObject<HTMLElement | null>, selected: number, isShown = true): void {
  const isPlaced = useRef(false);
  useLayoutEffect(() => {
    const tab = row.current?.children[selected];
    if (!row.current || !isShown || !(tab instanceof HTMLElement)) return;
    const left = tab.offsetLeft + (tab.offsetWidth - row.current.clientWidth) / 2;
    row.current.scrollTo({ left, behavior: isPlaced.current ? "smooth" : "auto" });
    isPlaced.current = true;
  }, [selected, isShown]);
}

import type { RefObject } from "preact";
import { useEffect, useRef } from "preact/hooks";
import { listenToTouches } from "../platform/listen";
import { isScrolledDown } from "./scroll_position";

const closingShare = 0.3;

/** Lets the user drag a sheet down by any part that isn't scrolled; released far enough down, it closes. */
export function useDragToClose(isEnabled: boolean, close: () => void): RefObject<HTMLDivElement> {
  const sheet = useRef<HTMLDivElement>(null);
  useEffect(() => {
    const element = sheet.current;
    if (!isEnabled || !element) return;
    let startY: number | null = null;
    let distance = 0;

    const start = (event: TouchEvent) => {
      distance = 0;
      startY = isScrolledDown(event.target, element) ? null : (event.touches[0]?.clientY ?? null);
    };
    const move = (event: TouchEvent) => {
      if (startY === null) return;
      distance = Math.max(0, (event.touches[0]?.clientY ?? 0) - startY);
      if (distance === 0 || !event.cancelable) return;
      event.preventDefault();
      element.style.transition = "none";
      element.style.transform = `translateY(${distance}px)`;
    };
    const end = () => {
      element.style.transition = "transform 0.2s";
      element.style.transform = "";
      if (distance > element.clientHeight * closingShare) close();
      startY = null;
    };
    return listenToTouches(element, { start, move, end });
  }, [isEnabled]);
  return sheet as RefObject<HTMLDivElement>;
}

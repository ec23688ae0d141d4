import type { RefObject } from "preact";
import { useEffect, useRef } from "preact/hooks";
import { listenToTouches } from "#platform/listen";
import { isScrolledDown } from "./scroll_position";

/** How far down a sheet must be let go to close, in shares of its height. */
const closingShare = 0.3;
/** How fast it must be flung to close from further up, in px a millisecond. */
const closingSpeed = 0.5;

/** Lets the user drag a sheet down by any part that isn't scrolled. */
export function useDragToClose(isEnabled: boolean, close: () => void): RefObject<HTMLDivElement> {
  const sheet = useRef<HTMLDivElement>(null);
  useEffect(() => {
    const element = sheet.current;
    if (!isEnabled || !element) return;
    let startY: number | null = null;
    let distance = 0;
    let speed = 0;
    let lastMove = 0;

    const start = (event: TouchEvent) => {
      distance = 0;
      speed = 0;
      startY = isScrolledDown(event.target, element) ? null : (event.touches[0]?.clientY ?? null);
    };
    const move = (event: TouchEvent) => {
      if (startY === null) return;
      const newDistance = Math.max(0, (event.touches[0]?.clientY ?? 0) - startY);
      if (newDistance === 0 && distance === 0) return;
      if (!event.cancelable) return;
      speed = (newDistance - distance) / Math.max(1, event.timeStamp - lastMove);
      lastMove = event.timeStamp;
      distance = newDistance;
      event.preventDefault();
      element.style.transition = "none";
      element.style.transform = `translateY(${distance}px)`;
    };
    const end = (event: TouchEvent) => {
      const isFlung = speed > closingSpeed && event.timeStamp - lastMove < 50;
      element.style.transition = "transform 0.2s";
      element.style.transform = "";
      if (event.type === "touchend" && (isFlung || distance > element.clientHeight * closingShare)) close();
      startY = null;
    };
    return listenToTouches(element, { start, move, end }, true);
  }, [isEnabled]);
  return sheet as RefObject<HTMLDivElement>;
}

import type { RefObject } from "preact";
import { useEffect, useRef } from "preact/hooks";

/**
 * Listens to an element's events until the returned function is called. Handlers in JSX can't say whether they
 * are passive; one that cancels a touch move must not be.
 */
export function listen<K extends keyof HTMLElementEventMap>(
  target: EventTarget,
  type: K | (string & {}),
  handler: (event: HTMLElementEventMap[K]) => void,
  options: AddEventListenerOptions = { passive: true },
): () => void {
  target.addEventListener(type, handler as EventListener, options);
  return () => target.removeEventListener(type, handler as EventListener, options);
}

/** Calls back with the element's size, and whenever it changes, until the returned function is called. */
export function observeSize(element: Element, onChange: ResizeObserverCallback): () => void {
  const observer = new ResizeObserver(onChange);
  observer.observe(element);
  return () => observer.disconnect();
}

/** One such function for several. */
export const together =
  (...removers: (() => void)[]) =>
  () => {
    for (const remove of removers) remove();
  };

export interface Place {
  clientX: number;
  clientY: number;
}

/** Where a finger is now. Touches must not be kept: Safari moves the same objects on with the finger. */
export function placeOf(finger: Touch | undefined): Place | null {
  return finger ? { clientX: finger.clientX, clientY: finger.clientY } : null;
}

interface TouchHandlers {
  start(event: TouchEvent): void;
  move(event: TouchEvent): void;
  end(event: TouchEvent): void;
}

/**
 * Follows a finger over an element, until the returned function is called. `touch-action` tells the browser which of
 * its ways are ours. Where that can't tell, `move` may cancel the event, for which the browser waits before it scrolls.
 */
export function listenToTouches(
  element: HTMLElement,
  { start, move, end }: TouchHandlers,
  mayCancel = false,
): () => void {
  return together(
    listen(element, "touchstart", start),
    listen(element, "touchmove", move, { passive: !mayCancel }),
    listen(element, "touchend", end),
    listen(element, "touchcancel", end),
  );
}

/** `listen` for the life of a view; the latest handler is called. */
export function useListen<K extends keyof HTMLElementEventMap>(
  target: RefObject<HTMLElement | null>,
  type: K,
  handler: (event: HTMLElementEventMap[K]) => void,
  options?: AddEventListenerOptions,
): void {
  const latest = useRef(handler);
  latest.current = handler;
  useEffect(() => {
    if (target.current) return listen(target.current, type, (event) => latest.current(event), options);
  }, []);
}

import type { RefObject } from "preact";
import { useEffect, useRef } from "preact/hooks";

type FractionListener = (visibleFraction: number) => void;

const listeners = new WeakMap<Element, FractionListener>();
/** The smallest one tells an element that just left from one that shows a last line. */
const thresholds = [0, 0.001, 0.1, 0.25, 0.5, 0.75, 1];
let observer: IntersectionObserver | undefined;

/** Tells how much of an element is on the screen, at the start and at each threshold that it passes. */
function observeVisibility(element: Element, listener: FractionListener): () => void {
  observer ??= new IntersectionObserver(tellListeners, { threshold: thresholds });
  listeners.set(element, listener);
  observer.observe(element);
  return () => {
    listeners.delete(element);
    observer?.unobserve(element);
  };
}

/** Not written where the observer is made: it would keep the first element, and with it that element's whole page. */
function tellListeners(entries: IntersectionObserverEntry[]): void {
  for (const { target, isIntersecting, intersectionRatio } of entries) {
    listeners.get(target)?.(isIntersecting ? intersectionRatio : 0);
  }
}

/** Watches nothing while there is no listener. */
export function useVisibility(element: RefObject<Element | null>, listener?: FractionListener | null): void {
  const latest = useRef(listener);
  if (listener) latest.current = listener;
  const isWatched = Boolean(listener);
  useEffect(() => {
    if (isWatched && element.current) return observeVisibility(element.current, (part) => latest.current!(part));
  }, [isWatched]);
}

import { listen, together } from "#platform/listen";

/**
 * Calls back when nothing has moved in an element, and no finger was on it, for `restTime` ms. Only what the user has
 * moved counts; with `isAnyRest` everything does, and so does the rest at the start.
 */
export function listenToRest(
  element: HTMLElement,
  onRest: () => void,
  { restTime = 200, isAnyRest = false } = {},
): () => void {
  let timer = 0;
  let isTouched = false;
  let isScrolling = isAnyRest;
  const wait = () => {
    clearTimeout(timer);
    if (isTouched || !isScrolling) return;
    timer = window.setTimeout(() => {
      isScrolling = isAnyRest;
      onRest();
    }, restTime);
  };
  const use = (event: Event | TouchEvent) => {
    isScrolling = true;
    isTouched = "touches" in event && event.touches.length > 0;
    wait();
  };
  wait();
  return together(
    ...["touchstart", "touchend", "touchcancel", "wheel"].map((type) => listen(element, type, use)),
    listen(element, "scroll", wait, { capture: true, passive: true }),
    () => clearTimeout(timer),
  );
}

/** Content that rests on its way between two places goes on to the nearer one. */
export function settle(scroller: Element, start: number, end: number): void {
  const { scrollTop: top, clientHeight, lastElementChild: content } = scroller;
  if (top <= start || top >= end) return;
  // What is hardly longer than the screen gets the room for it.
  if (content instanceof HTMLElement) content.style.minHeight = `${clientHeight + Math.ceil(end) + 1}px`;
  scroller.scrollTo({ top: top < (start + end) / 2 ? start : Math.ceil(end), behavior: "smooth" });
}

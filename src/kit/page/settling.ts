import { listen, together } from "#platform/listen";

const touches = ["touchstart", "touchend", "touchcancel"];

const isFingerThere = (event: Event | TouchEvent) => "touches" in event && event.touches.length > 0;

/** What a finger is on: it may have come before anybody waits for it to leave. */
let touched: Node | null = null;
for (const type of touches) {
  const note = (event: Event) => {
    touched = isFingerThere(event) ? (event.target as Node) : null;
  };
  listen(document, type, note, { capture: true, passive: true });
}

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
  let isTouched = element.contains(touched);
  let isScrolling = isAnyRest;
  const wait = () => {
    clearTimeout(timer);
    if (isTouched || !isScrolling) return;
    timer = window.setTimeout(() => {
      isScrolling = isAnyRest;
      onRest();
    }, restTime);
  };
  const use = (event: Event) => {
    isScrolling = true;
    isTouched = isFingerThere(event);
    wait();
  };
  wait();
  return together(
    ...[...touches, "wheel"].map((type) => listen(element, type, use)),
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

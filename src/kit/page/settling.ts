import { listen } from "#platform/listen";

/** How long nothing must have moved for the content to count as at rest, in ms. */
const restTime = 200;

/** Calls back whenever what scrolls in an element has come to rest, and no finger is on it. */
export function listenToRest(element: HTMLElement, onRest: () => void): () => void {
  let timer = 0;
  let isTouched = false;
  const wait = () => {
    clearTimeout(timer);
    if (!isTouched) timer = window.setTimeout(onRest, restTime);
  };
  const touch = ({ touches }: TouchEvent) => {
    isTouched = touches.length > 0;
    wait();
  };
  const removers = [
    ...["touchstart", "touchend", "touchcancel"].map((type) => listen(element, type, touch as () => void)),
    listen(element, "scroll", wait, { capture: true, passive: true }),
  ];
  return () => {
    clearTimeout(timer);
    for (const remove of removers) remove();
  };
}

/** Content that rests on its way between two places goes on to the nearer one. */
export function settle(scroller: Element, start: number, end: number): void {
  const { scrollTop: top, clientHeight, lastElementChild: content } = scroller;
  if (top <= start || top >= end) return;
  // What is hardly longer than the screen gets the room for it.
  if (content instanceof HTMLElement) content.style.minHeight = `${clientHeight + Math.ceil(end) + 1}px`;
  scroller.scrollTo({ top: top < (start + end) / 2 ? start : Math.ceil(end), behavior: "smooth" });
}

import { listen } from "./listen";
import { tappable } from "./taps";

/** A finger that wants to scroll has moved by then. */
const delay = 60;
const trembling = 10;
/** How long a tap is seen at least, however quick it is, in ms. */
const shortest = 100;

/** Marks what lies under the finger with `data-pressed`, unless the finger scrolls. No view is drawn again for it. */
export function showPresses(): void {
  let control: Element | null = null;
  let start = { x: 0, y: 0 };
  let timer = 0;

  const mark = () => control?.setAttribute("data-pressed", "");
  const clear = () => {
    clearTimeout(timer);
    control?.removeAttribute("data-pressed");
    control = null;
  };
  const press = ({ target, clientX: x, clientY: y }: PointerEvent) => {
    clear();
    const found = target instanceof Element ? target.closest(tappable) : null;
    if (!found || found.matches(":disabled, [aria-disabled=true]")) return;
    control = found;
    start = { x, y };
    timer = window.setTimeout(mark, delay);
  };
  const move = ({ clientX, clientY }: PointerEvent) => {
    if (control && Math.hypot(clientX - start.x, clientY - start.y) > trembling) clear();
  };
  const release = () => {
    clearTimeout(timer);
    mark();
    timer = window.setTimeout(clear, shortest);
  };
  const options = { capture: true, passive: true };
  listen(window, "pointerdown", press, options);
  listen(window, "pointermove", move, options);
  listen(window, "pointerup", release, options);
  listen(window, "pointercancel", clear, options);
}

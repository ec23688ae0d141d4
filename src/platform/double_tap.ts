import { listen } from "./listen";
import { tappable } from "./taps";

/** A second tap within this time (in milliseconds) and distance (in pixels) belongs to the first one. */
const doubleTapTime = 300;
const reach = 24;

/** What a tap at a target is for: a control, or else the element itself. */
const controlOf = (target: EventTarget | null) =>
  target instanceof Element ? (target.closest(`${tappable}, a, label, input, textarea`) ?? target) : null;

/**
 * The second half of a double tap must not hit what the first half has brought up under the finger: the back arrow of
 * the next page, the delete glyph of the next row, a button of a dialog. Where the same control still lies there, as
 * with a stepper, or where the finger has gone on to another one, quick taps are meant.
 */
export function dropStraySecondTaps(): void {
  let first = { x: 0, y: 0, time: Number.NEGATIVE_INFINITY, control: null as Element | null };
  const check = (event: MouseEvent) => {
    const { clientX: x, clientY: y, timeStamp: time } = event;
    const isSecond = time - first.time < doubleTapTime && Math.hypot(x - first.x, y - first.y) < reach;
    if (isSecond && event.isTrusted && controlOf(document.elementFromPoint(first.x, first.y)) !== first.control) {
      event.stopPropagation();
      event.preventDefault();
    } else {
      first = { x, y, time, control: controlOf(event.target) };
    }
  };
  listen(window, "click", check, { capture: true });
}

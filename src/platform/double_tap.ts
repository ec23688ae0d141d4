import { listen } from "./listen";

/** A second tap within this time (in milliseconds) and distance (in pixels) belongs to the first one. */
const doubleTapTime = 300;
const reach = 24;

/** The sheet, dialog or other layer that was tapped; null for the page itself. */
const layerOf = (target: EventTarget | null) => (target instanceof Element ? target.closest("[data-layer]") : null);

/**
 * The second half of a double tap must hit neither what the first half has brought up under the finger, which may be
 * a button that deletes, nor what it has uncovered.
 */
export function dropStraySecondTaps(): void {
  let first = { x: 0, y: 0, time: Number.NEGATIVE_INFINITY, layer: null as Element | null };
  const check = (event: MouseEvent) => {
    const { clientX: x, clientY: y, timeStamp: time } = event;
    const layer = layerOf(event.target);
    const isSecond = time - first.time < doubleTapTime && Math.hypot(x - first.x, y - first.y) < reach;
    if (isSecond && layer !== first.layer) {
      event.stopPropagation();
      event.preventDefault();
    } else {
      first = { x, y, time, layer };
    }
  };
  listen(window, "click", check, { capture: true });
}

import { listen } from "#platform/listen";

const momentumTime = 150;

/** Lets a mouse drag a scroller as a finger does. `release` gets the way that it would still go by its momentum. */
export function dragWithMouse(scroller: HTMLElement, release: (momentum: number) => void): void {
  let last: PointerEvent | null = null;
  let speed = 0;
  let isDragging = false;

  listen(scroller, "pointerdown", (event) => {
    if (event.pointerType !== "mouse" || event.button !== 0) return;
    last = event;
    speed = 0;
  });
  listen(scroller, "pointermove", (event) => {
    if (event.buttons === 0) last = null; // let go elsewhere, before the drag began
    if (!last) return;
    const distance = last.clientY - event.clientY;
    if (distance === 0) return;
    if (!isDragging) {
      isDragging = true;
      scroller.setPointerCapture(event.pointerId);
      scroller.style.scrollSnapType = "none";
    }
    scroller.scrollTop += distance;
    speed = distance / Math.max(1, event.timeStamp - last.timeStamp);
    last = event;
  });
  const end = (event: PointerEvent) => {
    const hasStopped = !last || event.timeStamp - last.timeStamp > 50;
    if (isDragging) release(hasStopped ? 0 : speed * momentumTime);
    isDragging = false;
    last = null;
  };
  listen(scroller, "pointerup", end);
  listen(scroller, "pointercancel", end);
}

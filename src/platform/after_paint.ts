import { options } from "preact";

/** How long a drawing waits for its frame, in ms: the browser gives none to what nobody can see. */
const longestFrame = 250;

/**
 * Has the effects of views run once the views are on the screen. Preact itself waits 35 ms at most, so that on cheap
 * phones the effects of a large page would hold up its first frame.
 */
export function runEffectsAfterPaint(): void {
  options.requestAnimationFrame = (runEffects) => {
    const frame = requestAnimationFrame(() => {
      clearTimeout(timer);
      setTimeout(runEffects);
    });
    const timer = setTimeout(() => {
      cancelAnimationFrame(frame);
      runEffects();
    }, longestFrame);
  };
}

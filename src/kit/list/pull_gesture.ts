import { listen, listenToTouches, type Place, placeOf } from "#platform/listen";
import { isScrolledDown } from "../scroll_position";

interface PullHandlers {
  canPull(): boolean;
  /** The finger has drawn the content down so far. */
  onPull(distance: number): void;
  /** The finger let go there; 0 when the touch turned into something else. */
  onRelease(distance: number): void;
}

/** How far a finger may tremble before it is clear where it wants to go, in px. */
const trembling = 8;
/** How long a flick goes on, in milliseconds at its last speed. */
const momentum = 300;

/** At its top a scroller leaves the pull to us, and all other ways of a finger to the browser. */
const allButPulls = "pan-x pan-down";
/** Safari can't be told: there the pull is cancelled, for which each scroll that begins at the top waits. */
const mustCancel = !CSS.supports("touch-action", allButPulls);

/** Lets a finger pull a scroller's content down from its top, until the returned function is called. */
export function listenToPull(scroller: HTMLElement, { canPull, onPull, onRelease }: PullHandlers): () => void {
  const scroll = new HandScroll(scroller);
  let origin: Place | null = null;
  let distance: number | null = null;
  /** Whether a finger is there that has come while the scroller was at its top. */
  let isTouched = false;

  const start = ({ target, touches }: TouchEvent) => {
    isTouched = true;
    if (distance !== null) return; // a further finger changes nothing
    const isFree = touches.length === 1 && canPull() && !isScrolledDown(target, scroller);
    origin = isFree ? placeOf(touches[0]) : null;
  };
  const move = (event: TouchEvent) => {
    const [finger] = event.touches;
    if (!origin || !finger) return;
    const down = finger.clientY - origin.clientY;
    const aside = Math.abs(finger.clientX - origin.clientX);
    if (distance === null && (down <= 0 || aside > down)) {
      if (Math.max(-down, aside) > trembling) origin = null;
      return;
    }
    if (mustCancel && !event.cancelable) return release(0); // the browser scrolls by now
    distance = Math.max(0, down);
    onPull(distance);
    scroll.moveTo(Math.max(0, -down));
    if (mustCancel) event.preventDefault();
  };
  const release = (at: number) => {
    if (distance !== null) onRelease(at);
    distance = null;
    origin = null;
  };
  const end = ({ type }: TouchEvent) => {
    isTouched = false;
    release(type === "touchcancel" ? 0 : (distance ?? 0));
    scroll.glide();
    listenAtTop();
  };

  let stopListening: (() => void) | null = null;
  /** The next finger finds other ways: told in the middle of a swipe, the browser would style all rows anew meanwhile. */
  const listenAtTop = () => {
    const isAtTop = scroller.scrollTop <= 0;
    if (isTouched || isAtTop === (stopListening !== null)) return;
    stopListening?.();
    stopListening = isAtTop ? listenToTouches(scroller, { start, move, end }, mustCancel) : null;
    scroller.style.touchAction = isAtTop ? allButPulls : "";
    origin = null;
  };
  listenAtTop();
  const stopFollowing = listen(scroller, "scroll", listenAtTop);
  return () => {
    stopFollowing();
    stopListening?.();
  };
}

/** A browser doesn't scroll in a touch that began as a pull: a finger that turns back is followed here. */
class HandScroll {
  #speed = 0;
  #time = 0;

  constructor(private readonly scroller: HTMLElement) {}

  moveTo(top: number): void {
    const time = performance.now();
    this.#speed = (top - this.scroller.scrollTop) / (time - this.#time || 1);
    this.#time = time;
    this.scroller.scrollTop = top;
  }

  glide(): void {
    const isMoving = performance.now() - this.#time < 50;
    if (isMoving && this.#speed !== 0) {
      this.scroller.scrollBy({ top: this.#speed * momentum, behavior: "smooth" });
    }
    this.#speed = 0;
  }
}

import { wantsNoMotion } from "./device";
import { listen, type Place, placeOf } from "./listen";
import { atMost } from "./time";

const duration = 250;
/** Begins fast, so that the first frame already shows something of the page. */
const easing = "cubic-bezier(0.2, 0.8, 0.3, 1)";

/** Where a page lies: in its place, or beyond the right edge of the screen, where pages come from and go to. */
export const inPlace = 0;
export const aside = 1;

/** What a page lays over the one below it, which gives way by a part of its width, and gets as dark. */
const givenWay = 25;
const darkness = 0.12;

interface Part {
  element: HTMLElement;
  /** How it looks while the page lies here. */
  at: (place: number) => { transform: string } | { opacity: number };
}

/** A page on its way in or out, and what lies below it. When it ends, all but the page's place is as before. */
export class PageSlide {
  readonly #shade = document.createElement("i");
  readonly #parts: Part[];
  readonly #motions: Animation[] = [];

  constructor(
    private readonly page: HTMLElement,
    below: HTMLElement[],
    private place: number,
  ) {
    this.#shade.className = "page-shade";
    if (below.length > 0) page.before(this.#shade);
    this.#parts = [
      { element: page, at: (place) => ({ transform: `translateX(${place * 100}%)` }) },
      ...below.map((element) => ({
        element,
        at: (place: number) => ({ transform: `translateX(${(place - 1) * givenWay}%)` }),
      })),
      { element: this.#shade, at: (place) => ({ opacity: (1 - place) * darkness }) },
    ];
  }

  put(place: number): void {
    this.place = place;
    for (const { element, at } of this.#parts) Object.assign(element.style, at(place));
  }

  /** Settles when the page rests; at once where nobody looks, or where the user wants no motion. */
  async moveTo(place: number): Promise<void> {
    const isMoving = this.#motions.some(({ playState }) => playState === "running");
    const from = isMoving ? this.page.getBoundingClientRect().left / this.page.clientWidth : this.place;
    this.put(place);
    if (from === place || document.hidden || wantsNoMotion()) return;
    const motions = this.#parts.map(({ element, at }) => element.animate([at(from), at(place)], { duration, easing }));
    this.#motions.push(...motions);
    await atMost(4 * duration, Promise.all(motions.map(({ finished }) => finished))).catch(() => {});
  }

  end(): void {
    for (const motion of this.#motions) motion.cancel();
    for (const { element } of this.#parts) element.style.transform = "";
    this.#shade.remove();
  }
}

/** How near to the left edge a swipe begins, in px. */
const edge = 24;
/** How far a finger may tremble before it is clear where it wants to go, in px. */
const trembling = 8;
/** How far a swipe must come to lead back, in shares of the page's width. */
const backShare = 0.4;
/** How fast a shorter one must be, in px a millisecond. */
const backSpeed = 0.4;

interface EdgeSwipe {
  canBegin(): boolean;
  onBegin(): void;
  /** The finger is so far from where it came, in widths of the page. */
  onMove(distance: number): void;
  /** The finger let go: far enough to go back, or not. */
  onEnd(leadsBack: boolean): void;
}

/**
 * Lets a page follow a finger that comes from the left edge of the screen. It is asked before all that lies in the
 * page, so that neither a list nor a row of pictures scrolls along.
 */
export function listenToEdgeSwipes(page: HTMLElement, { canBegin, onBegin, onMove, onEnd }: EdgeSwipe): void {
  let start: Place | null = null;
  let distance: number | null = null;
  let speed = 0;
  let time = 0;

  const options = { capture: true, passive: true };
  listen(
    page,
    "touchstart",
    ({ touches }) => {
      if (distance !== null) return; // a further finger changes nothing
      const [finger] = touches;
      start = finger && touches.length === 1 && finger.clientX < edge && canBegin() ? placeOf(finger) : null;
    },
    options,
  );
  const move = (event: TouchEvent) => {
    const [finger] = event.touches;
    if (!start || !finger) return;
    const aside = finger.clientX - start.clientX;
    const along = Math.abs(finger.clientY - start.clientY);
    if (distance === null) {
      if (!event.cancelable || aside <= along) {
        if (!event.cancelable || Math.max(along, -aside) > trembling) start = null;
        return;
      }
      onBegin();
    }
    event.preventDefault();
    event.stopPropagation();
    speed = (aside - (distance ?? 0)) / Math.max(1, event.timeStamp - time);
    time = event.timeStamp;
    distance = Math.max(0, aside);
    onMove(distance / page.clientWidth);
  };
  listen(page, "touchmove", move, { capture: true, passive: false });
  const end = ({ type, timeStamp }: TouchEvent) => {
    start = null;
    if (distance === null) return;
    const isFlung = speed > backSpeed && timeStamp - time < 50;
    const isFar = distance > page.clientWidth * backShare;
    distance = null;
    onEnd(type === "touchend" && (isFlung || isFar));
  };
  listen(page, "touchend", end, options);
  listen(page, "touchcancel", end, options);
}

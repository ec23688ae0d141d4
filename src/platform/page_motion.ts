import { listen, type Place, placeOf } from "./listen";

const duration = 250;
/** Begins fast, so that the first frame already shows something of the page. */
const easing = "cubic-bezier(0.2, 0.8, 0.3, 1)";
/** Beyond the right edge of the screen: where pages come from, and go to. */
const aside = "translateX(100%)";

export const slideIn = (page: HTMLElement) => slide(page, aside, "none");
export const slideOut = (page: HTMLElement) => slide(page, shiftOf(page), aside);
export const slideBack = (page: HTMLElement) => slide(page, shiftOf(page), "none");

const shiftOf = (page: HTMLElement) => getComputedStyle(page).transform || "none";

/** Settles when the page rests; at once where nobody looks, or where the user wants no motion. */
async function slide(page: HTMLElement, from: string, to: string): Promise<void> {
  page.style.transform = to === "none" ? "" : to;
  if (document.hidden || matchMedia("(prefers-reduced-motion: reduce)").matches) return;
  const motion = page.animate([{ transform: from }, { transform: to }], { duration, easing });
  await Promise.race([motion.finished, new Promise((resolve) => setTimeout(resolve, 4 * duration))]).catch(() => {});
}

/** A swipe begins so near to the left edge, and leads back from so far on, or at so many pixels a millisecond. */
const edge = 24;
/** So far a finger may tremble before it is clear where it wants to go. */
const trembling = 8;
const backShare = 0.4;
const backSpeed = 0.4;

interface EdgeSwipe {
  canBegin(): boolean;
  /** Answers whether the page follows the finger. */
  onBegin(): boolean;
  /** The finger let go: far enough to go back, or not. */
  onEnd(leadsBack: boolean): void;
}

/**
 * Lets a page follow a finger that comes from the left edge of the screen. It is asked before all that lies in the
 * page, so that neither a list nor a row of pictures scrolls along.
 */
export function listenToEdgeSwipes(page: HTMLElement, { canBegin, onBegin, onEnd }: EdgeSwipe): void {
  let start: Place | null = null;
  let distance: number | null = null;
  let follows = false;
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
      follows = onBegin();
    }
    event.preventDefault();
    event.stopPropagation();
    speed = (aside - (distance ?? 0)) / Math.max(1, event.timeStamp - time);
    time = event.timeStamp;
    distance = Math.max(0, aside);
    if (follows) page.style.transform = `translateX(${distance}px)`;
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

import type { ComponentChildren } from "preact";
import { useEffect, useRef, useState } from "preact/hooks";
import { listenToTouches, type Place, placeOf } from "#platform/listen";
import css from "./card_swiper.module.css";

/** The side by which a card leaves. */
type UKCardSwiperDirection = "left" | "right" | "top" | "bottom";

const flightTime = 200;
/** A card that is let go further out flies on, any other springs back. */
const swipeDistance = 50;
const largestTilt = Math.PI / 6;

const exits: Record<UKCardSwiperDirection, [x: number, y: number]> = {
  left: [-1, 0],
  right: [1, 0],
  top: [0, -1],
  bottom: [0, 1],
};

/** Swipes cards by command, and keeps the user from swiping them by hand meanwhile. */
export class UKCardSwiperController {
  paused = false;
  /** Set by the deck while it is on the screen. */
  swipe: (direction: UKCardSwiperDirection) => void = () => {};

  swipeLeft(): void {
    this.swipe("left");
  }

  setDisable(): void {
    this.paused = true;
  }

  cancelDisable(): void {
    this.paused = false;
  }
}

interface Props {
  /** From the lowest card to the front one, which is the last. A new deck needs a new key. */
  cards: ComponentChildren[];
  controller: UKCardSwiperController;
  /** The user has begun to drag the card with this index. */
  onDragStart?: (index: number) => void;
  /** The card with this index has left. */
  onSwipe?: (index: number, direction: UKCardSwiperDirection) => void;
  class?: string;
}

/** A deck of cards: the front one follows the finger to the left and flies away; the last one stays. */
export function UKCardSwiper({ cards, controller, onDragStart, onSwipe, class: extra = "" }: Props) {
  const deck = useRef<HTMLDivElement>(null);
  const [count, setCount] = useState(cards.length);
  const latest = useRef({ count, onDragStart, onSwipe });
  latest.current = { count, onDragStart, onSwipe };

  useEffect(() => {
    const element = deck.current;
    if (!element) return;
    let origin: Place | null = null;
    let isDragging = false;
    let left = 0;
    let motion: "none" | "flight" | "return" = "none";
    let timer = 0;
    const canDrag = () => latest.current.count > 1 && motion === "none";

    const animate = (x: number, y: number, tilt: number, then: () => void) => {
      clearTimeout(timer);
      place(element, x, y, tilt, flightTime);
      timer = window.setTimeout(() => {
        motion = "none";
        then();
      }, flightTime);
    };
    /** A command must not get lost: it takes over a card that is on its way back. */
    const fly = (direction: UKCardSwiperDirection, tilt = 0) => {
      if (latest.current.count < 2 || motion === "flight") return;
      motion = "flight";
      // A finger may still be on the card. Its end is never heard of, and it must not take the next card along.
      isDragging = false;
      origin = null;
      const [x, y] = exits[direction];
      animate(x * window.innerWidth, y * window.innerHeight, tilt, () => {
        const index = latest.current.count - 1;
        setCount(index);
        latest.current.onSwipe?.(index, direction);
      });
    };
    /** Looked up once: a look at the layout at each move would cost frames. */
    let isHeldAbove = false;
    const tiltOf = (x: number) => {
      const tilt = Math.max(-largestTilt, (largestTilt * x) / 1000);
      return isHeldAbove ? -tilt : tilt;
    };

    const start = ({ touches }: TouchEvent) => {
      if (isDragging) return;
      origin = placeOf(touches[0]);
      left = 0;
    };
    let lastX = 0;
    const move = ({ touches }: TouchEvent) => {
      const [finger] = touches;
      if (!origin || !finger || motion === "flight") return;
      if (!isDragging) {
        const isScroll = Math.abs(finger.clientY - origin.clientY) > Math.abs(finger.clientX - origin.clientX);
        if (isScroll) {
          origin = null;
          return;
        }
        isDragging = true;
        lastX = origin.clientX;
        isHeldAbove = origin.clientY < element.getBoundingClientRect().top + element.clientHeight / 2;
        latest.current.onDragStart?.(latest.current.count - 1);
      }
      // A way to the right doesn't bring the card back.
      left += Math.min(0, finger.clientX - lastX);
      lastX = finger.clientX;
      if (canDrag() && !controller.paused) place(element, left, 0, tiltOf(left), 0);
    };
    const end = () => {
      if (isDragging && canDrag()) {
        if (left < -swipeDistance && !controller.paused) {
          fly("left", tiltOf(left));
        } else {
          motion = "return";
          animate(0, 0, 0, () => {});
        }
      }
      isDragging = false;
      origin = null;
    };
    controller.swipe = fly;
    const removeListeners = listenToTouches(element, { start, move, end });
    return () => {
      removeListeners();
      clearTimeout(timer);
      controller.swipe = () => {};
    };
  }, [controller]);

  return (
    <div ref={deck} class={`${css.deck} ${extra}`}>
      {cards.slice(Math.max(0, count - 2), count).map((card, position, shown) => {
        const index = count - shown.length + position;
        const isFront = index === count - 1;
        return (
          <div
            key={index}
            class={css.card}
            style={{ transform: isFront ? "" : backTransform(0), transformOrigin: isFront ? "" : "top" }}
          >
            {card}
          </div>
        );
      })}
    </div>
  );
}

/** Moves the front card; the one behind it comes forward by as much. */
function place(deck: HTMLElement, x: number, y: number, tilt: number, time: number): void {
  const [back, front] = deck.children as unknown as [HTMLElement, HTMLElement];
  for (const card of [back, front]) card.style.transition = time > 0 ? `transform ${time}ms ease-out` : "none";
  front.style.transform = `translate(${x}px, ${y}px) rotate(${tilt}rad)`;
  back.style.transform = backTransform(Math.abs(x + y));
}

/** The card behind peeks out above the front one, a little smaller, until that one is away. */
function backTransform(distance: number): string {
  return `translateY(${-Math.max(0, 6 - distance / 10)}px) scale(${Math.min(1, 0.95 + distance / 5000)})`;
}

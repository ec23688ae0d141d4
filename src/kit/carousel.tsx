import type { EmblaCarouselType } from "embla-carousel";
import { type ComponentChildren, type RefObject, toChildArray } from "preact";
import { useEffect, useRef, useState } from "preact/hooks";
import css from "./carousel.module.css";
import { useVisibleChange } from "./visible_change";

interface Props {
  /** Each child is a page that fills the carousel. */
  children: ComponentChildren;
  /** How long each page stays until the next comes by itself, in ms. They wait while the user can't see them. */
  autoplayDelay?: number;
  /** How long a page that turns by itself is on its way, in ms. */
  turningTime?: number;
  /** Upwards they turn only by themselves: a finger there moves what is around the carousel. */
  axis?: "x" | "y";
  /** A page has come to the front, by itself or by the user. */
  onTurn?: (index: number) => void;
  /** Puts a dot for each page over the carousel; the class may restyle `> i` and `> [data-shown]`. */
  dots?: boolean | string;
  class?: string;
}

/** Embla's durations are no times: with a duration of 1 a page would have turned after so long, but for a last bit. */
const millisecondsOfDuration = 24;

/** Pages side by side or one above the other, going round in a circle. A single page stands still, without dots. */
export function Carousel({
  children,
  autoplayDelay,
  turningTime = 480,
  axis = "x",
  onTurn,
  dots = false,
  class: extra = "",
}: Props) {
  const root = useRef<HTMLDivElement>(null);
  const embla = useRef<EmblaCarouselType | null>(null);
  const latest = useRef(onTurn);
  latest.current = onTurn;
  const [shown, setShown] = useState(0);
  const pages = toChildArray(children);
  const canTurn = pages.length > 1;
  const autoplay = useAutoplay(root, () => embla.current?.scrollNext(), canTurn ? autoplayDelay : undefined);

  useEffect(() => letPageScroll(root.current), []);
  useEffect(() => {
    if (!canTurn) return;
    let isOver = false;
    const start = async () => {
      const { default: EmblaCarousel } = await import("embla-carousel"); // the first page can be seen without it
      if (isOver || !root.current) return;
      const duration = turningTime / millisecondsOfDuration;
      const carousel = EmblaCarousel(root.current, { loop: true, axis, watchDrag: axis === "x", duration });
      embla.current = carousel;
      carousel.on("pointerDown", () => autoplay.stop()).on("pointerUp", () => autoplay.start());
      carousel.on("select", () => {
        const index = carousel.selectedScrollSnap();
        setShown(index);
        latest.current?.(index);
      });
    };
    void start();
    return () => {
      isOver = true;
      embla.current?.destroy();
      embla.current = null;
      setShown(0);
    };
  }, [pages.length, axis]);

  return (
    <div ref={root} class={`${css.carousel} ${extra}`}>
      <div class={css.pages} data-axis={axis}>
        {pages.map((page, index) => (
          <div key={index} class={css.page}>
            {page}
          </div>
        ))}
      </div>
      {dots && canTurn && (
        <div class={`${css.dots} ${dots === true ? "" : dots}`}>
          {pages.map((_, index) => (
            <i key={index} data-shown={index === shown || undefined} />
          ))}
        </div>
      )}
    </div>
  );
}

const seemsCancelable: PropertyDescriptorMap = { cancelable: { value: true }, preventDefault: { value: () => {} } };

/**
 * Embla cancels the moves of a finger, for which the browser would wait before it scrolls the page under the finger.
 * `touch-action` has told the browser already which moves are the carousel's: Embla may look on.
 */
function letPageScroll(root: HTMLElement | null): void {
  if (!root) return;
  const { addEventListener, removeEventListener } = root;
  const onlookers = new Map<unknown, EventListener>();
  root.addEventListener = (type: string, handler: EventListener, options?: AddEventListenerOptions) => {
    if (type !== "touchmove") return addEventListener.call(root, type, handler, options);
    const onlooker: EventListener = (event) => handler(Object.defineProperties(event, seemsCancelable));
    onlookers.set(handler, onlooker);
    addEventListener.call(root, type, onlooker, { passive: true });
  };
  root.removeEventListener = (type: string, handler: EventListener, options?: AddEventListenerOptions) =>
    removeEventListener.call(root, type, onlookers.get(handler) ?? handler, options);
}

/** Calls `turn` again and again while the user can see the element. */
function useAutoplay(element: RefObject<HTMLElement | null>, turn: () => void, delay: number | undefined) {
  const state = useRef({ isVisible: false, timer: 0 }).current;
  const stop = () => clearInterval(state.timer);
  const start = () => {
    stop();
    if (delay && state.isVisible) state.timer = window.setInterval(turn, delay);
  };
  useVisibleChange(element, (isVisible) => {
    state.isVisible = isVisible;
    start();
  });
  useEffect(() => {
    start();
    return stop;
  }, [delay]);
  return { start, stop };
}

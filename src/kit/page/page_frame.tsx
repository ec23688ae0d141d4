import type { ComponentChildren, RefObject } from "preact";
import { useEffect, useLayoutEffect, useRef, useState } from "preact/hooks";
import { useNotifier } from "#platform/change_notifier";
import { listen, together } from "#platform/listen";
import { Provide } from "#platform/provide";
import { ActivityIndicator } from "../activity_indicator";
import { type StatusBarIcons, useStatusBarIcons } from "../status_bar_icons";
import { BarFade } from "./bar_fade";
import css from "./page_frame.module.css";
import { FrameElement } from "./place_above";
import { listenToRest, settle } from "./settling";

interface Props {
  /** The navigation bar, and whatever else stays above the content. */
  bar: ComponentChildren;
  /** The page's colour; that of most pages when not given. */
  background?: string;
  /** Light ones, with a light arrow and title in the bar, on a dark ground. */
  icons?: StatusBarIcons;
  /**
   * Lets the bar lie over the content, which begins at the top of the screen, with a picture mostly. The bar is clear
   * at first; its white ground is complete once the content has been scrolled by so many pixels. It never rests in between.
   */
  fadeDistance?: number;
  /** Up to here it stays clear. */
  fadeStart?: number;
  /** For a bar with a ground of its own, through which no content shines. */
  restsAnywhere?: boolean;
  children: ComponentChildren;
}

/**
 * The frame of a page: its bar at the top, and the rest of the screen for the content. Content that is longer
 * scrolls there, unless it is as high as the frame and scrolls itself, as a list does.
 */
export function PageFrame({
  bar,
  background,
  icons = "dark",
  fadeDistance,
  fadeStart = 0,
  restsAnywhere = false,
  children,
}: Props) {
  const [fade] = useState(() => new BarFade());
  const frame = useRef<HTMLDivElement>(null);
  const top = useRef<HTMLDivElement>(null);
  const body = useRef<HTMLElement>(null);
  useFade(fade, top, body, fadeStart, fadeDistance, restsAnywhere);
  const isGroundWhite = useNotifier(fade, ({ opacity }) => opacity > 0.5);
  const shownIcons = isGroundWhite ? "dark" : icons;
  useStatusBarIcons(shownIcons);
  return (
    <Provide of={fade}>
      <FrameElement.Provider value={frame}>
        <div ref={frame} class={css.page} style={{ background }}>
          <div ref={top} class={fadeDistance ? css.over : css.top} data-icons={shownIcons}>
            {bar}
          </div>
          <main ref={body} class={css.body}>
            {children}
          </main>
          <div class={css.wait}>
            <ActivityIndicator radius={20} />
          </div>
        </div>
      </FrameElement.Provider>
    </Provide>
  );
}

function useFade(
  fade: BarFade,
  top: RefObject<HTMLElement | null>,
  body: RefObject<HTMLElement | null>,
  start: number,
  distance: number | undefined,
  restsAnywhere: boolean,
): void {
  const scroller = useRef<Element | null>(null);
  const show = () => {
    if (!distance) return;
    const scrolled = scroller.current?.isConnected ? scroller.current.scrollTop : 0; // nothing is left of a list that is gone
    fade.set(Math.min(Math.max((scrolled - start) / (distance - start), 0), 1));
    top.current?.style.setProperty("--bar-opacity", String(fade.opacity));
    top.current?.toggleAttribute("data-scrolled", scrolled > 0);
  };
  useLayoutEffect(show);
  useEffect(() => {
    const frame = body.current;
    if (!distance || !frame) return;
    const follow = ({ target }: Event) => {
      if (!(target instanceof Element) || (target !== frame && !isListOf(frame, target))) return;
      scroller.current = target;
      show();
    };
    return together(
      listen(frame, "scroll", follow, { capture: true, passive: true }),
      listenToRest(frame, () => !restsAnywhere && scroller.current && settle(scroller.current, start, distance)),
    );
  }, [start, distance]);
}

/**
 * A list's own scroller is as high as the frame, unlike rows and boxes that scroll inside it. Tabs that are swiped
 * sideways may be as high, and higher inside, but say nothing of how far the content has moved up.
 */
function isListOf(frame: HTMLElement, element: Element): boolean {
  const isHigh = element.clientHeight >= frame.clientHeight;
  return isHigh && getComputedStyle(element).overflowX === "hidden"; // the other way is, too, while a list is held
}

import { useEffect, useRef } from "preact/hooks";
import { useListen } from "#platform/listen";
import type { SquareContentProviderB } from "./square_content_provider_b";

/** How far the feed is scrolled until the flash sale has given way to its flat header, in px. */
const collapseDistance = 230;
/** The part of this way from which on the header can be seen. */
const headerStart = 0.7;
/** How long the feed must not have moved to count as at rest, in ms. */
const restTime = 200;

/**
 * Fades the ground of the page's title out and the flat header in while the feed is scrolled over the flash sale; a
 * feed that rests half way goes on to the nearer end. The refs are for the feed, the ground and the header.
 */
export function useCollapse(provider: SquareContentProviderB) {
  const feed = useRef<HTMLDivElement>(null);
  const ground = useRef<HTMLImageElement>(null);
  const header = useRef<HTMLDivElement>(null);
  const state = useRef({ isTouched: false, timer: 0 }).current;
  const { square } = provider;
  const scrolled = () => (square.canCollapse && provider.scroller?.scrollTop) || 0;

  const fade = () => {
    const part = Math.min(Math.max(scrolled() / collapseDistance, 0), 1);
    ground.current?.style.setProperty("opacity", String(1 - part));
    header.current?.style.setProperty("opacity", String(part < headerStart ? 0 : part));
    header.current?.toggleAttribute("data-pinned", part === 1);
  };
  const settle = () => {
    const top = scrolled();
    if (top <= 0 || top >= collapseDistance) return;
    provider.scroller?.scrollTo({ top: top < collapseDistance / 2 ? 0 : collapseDistance, behavior: "smooth" });
  };
  const awaitRest = () => {
    clearTimeout(state.timer);
    if (!state.isTouched) state.timer = window.setTimeout(settle, restTime);
  };
  const touch = (isTouched: boolean) => () => {
    state.isTouched = isTouched;
    awaitRest();
  };

  useEffect(() => square.addListener(fade), []);
  useEffect(() => () => clearTimeout(state.timer), []);
  useListen(feed, "touchstart", touch(true));
  useListen(feed, "touchend", touch(false));
  useListen(feed, "touchcancel", touch(false));
  useListen(
    feed,
    "scroll",
    ({ target }) => {
      if (target !== provider.scroller) return;
      fade();
      awaitRest();
    },
    { capture: true, passive: true },
  );
  return { feed, ground, header };
}

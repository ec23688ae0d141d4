import { useEffect, useRef } from "preact/hooks";
import { listenToRest, settle } from "#kit/page/settling";
import { useListen } from "#platform/listen";
import type { SquareContentProviderB } from "./square_content_provider_b";

/** How far the feed is scrolled until the flash sale has given way to its flat header, in px. */
const collapseDistance = 230;
/** The part of this way from which on the header can be seen. */
const headerStart = 0.7;

/**
 * Fades the ground of the page's title out and the flat header in while the feed is scrolled over the flash sale; a
 * feed that rests half way goes on to the nearer end. The refs are for the feed, the ground and the header.
 */
export function useCollapse(provider: SquareContentProviderB) {
  const feed = useRef<HTMLDivElement>(null);
  const ground = useRef<HTMLImageElement>(null);
  const header = useRef<HTMLDivElement>(null);
  const { square } = provider;
  const scrolled = () => (square.canCollapse && provider.scroller?.scrollTop) || 0;

  const fade = () => {
    const part = Math.min(Math.max(scrolled() / collapseDistance, 0), 1);
    ground.current?.style.setProperty("opacity", String(1 - part));
    header.current?.style.setProperty("opacity", String(part < headerStart ? 0 : part));
    header.current?.toggleAttribute("data-pinned", part === 1);
  };
  const rest = () => {
    if (square.canCollapse && provider.scroller) settle(provider.scroller, 0, collapseDistance);
  };

  useEffect(() => square.addListener(fade), []);
  useEffect(() => (feed.current ? listenToRest(feed.current, rest) : undefined), []);
  useListen(
    feed,
    "scroll",
    ({ target }) => {
      if (target === provider.scroller) fade();
    },
    { capture: true, passive: true },
  );
  return { feed, ground, header };
}

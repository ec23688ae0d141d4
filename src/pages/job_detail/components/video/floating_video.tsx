import { useLayoutEffect, useRef } from "preact/hooks";
import { listenToTouches } from "#platform/listen";
import css from "./video.module.css";
import { VideoOptionControllerView } from "./video_option_controller_view";
import type { VideoOptionNotifier } from "./video_option_notifier";
import { VideoPlayer } from "./video_player";

/** How much of the page's lower end the host's apply bar may cover, in px. */
const applyBarHeight = 120;

/** A video in a small window over the page, which the user can drag to where it doesn't disturb. */
export function FloatingVideo({ video }: { video: VideoOptionNotifier }) {
  const box = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => (box.current ? makeDraggable(box.current, video.floatingPlace) : undefined), [video]);
  return (
    <div ref={box} class={css.window}>
      <VideoPlayer video={video} />
      <VideoOptionControllerView video={video} isFloating />
    </div>
  );
}

/** Lets a finger move the window; released, it goes to the nearer side. */
function makeDraggable(box: HTMLElement, place: VideoOptionNotifier["floatingPlace"]): () => void {
  const page = box.offsetParent ?? document.body;
  const mostLeft = page.clientWidth - box.offsetWidth;
  const lowest = page.clientHeight - box.offsetTop - box.offsetHeight - applyBarHeight;
  let from = { x: 0, y: 0 };
  let to = { x: 0, y: 0 };

  const moveTo = (x: number, y: number) => {
    to = { x, y };
    box.style.transform = `translate(${x}px, ${y}px)`;
  };
  const rest = () => moveTo(place.isOnRight ? mostLeft : 0, place.top);
  rest();
  return listenToTouches(box, {
    start: ({ touches: [finger] }) => {
      if (finger) from = { x: finger.clientX - to.x, y: finger.clientY - to.y };
    },
    move: ({ touches: [finger] }) => {
      if (finger) moveTo(finger.clientX - from.x, finger.clientY - from.y);
    },
    end: () => {
      place.isOnRight = to.x > mostLeft / 2;
      place.top = Math.max(0, Math.min(to.y, lowest));
      rest();
    },
  });
}

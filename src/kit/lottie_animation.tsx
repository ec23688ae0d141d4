import type { AnimationItem } from "lottie-web";
import { useEffect, useRef } from "preact/hooks";
import { useVisibleChange } from "./visible_change";

const loadPlayer = async () => (await import("lottie-web/build/player/lottie_light")).default;

interface Props {
  /** The address of the animation's JSON file, such as "images/lottie/point_lottie_idle.json". */
  url: string;
  loop?: boolean | "back and forth";
  /** One that isn't playing stands still; a single run begins anew when it is played again. */
  isPlaying?: boolean;
  /** Gives the size; the animation fills it as a whole. */
  class?: string;
  /** The file has been loaded. */
  onReady?: () => void;
  /** The file can't be had. */
  onFailed?: () => void;
  /** A single run has come to its end. */
  onComplete?: () => void;
}

/**
 * Plays a vector animation while it can be seen. The player's code is loaded when the first one is shown. The frames
 * are counted here: the player draws at every refresh of the screen, twice as often as the files have frames, which
 * keeps a cheap phone busy.
 */
export function LottieAnimation({ url, loop = true, isPlaying = true, class: extra, ...callbacks }: Props) {
  const container = useRef<HTMLDivElement>(null);
  const animation = useRef<AnimationItem | null>(null);
  const timer = useRef<ReturnType<typeof setInterval>>(undefined);
  const state = useRef({ isVisible: false, isPlaying, frame: 0, ...callbacks });
  Object.assign(state.current, callbacks);

  const showNext = () => {
    const { current: shown } = animation;
    if (!shown) return;
    const { totalFrames } = shown;
    const frame = ++state.current.frame;
    const isOver = !loop && frame >= totalFrames;
    const isOnWayBack = loop === "back and forth" && Math.floor(frame / totalFrames) % 2 === 1;
    const place = isOver ? totalFrames - 1 : frame % totalFrames;
    shown.goToAndStop(isOnWayBack ? totalFrames - 1 - place : place, true);
    if (!isOver) return;
    clearInterval(timer.current);
    state.current.onComplete?.();
  };
  const playOrRest = () => {
    const { isVisible, isPlaying: isWanted } = state.current;
    clearInterval(timer.current);
    if (!isVisible || !isWanted || !animation.current?.isLoaded) return;
    timer.current = setInterval(showNext, 1000 / animation.current.frameRate);
  };
  useVisibleChange(container, (isVisible) => {
    state.current.isVisible = isVisible;
    playOrRest();
  });

  useEffect(() => {
    state.current.isPlaying = isPlaying;
    if (isPlaying && !loop) {
      state.current.frame = 0;
      animation.current?.goToAndStop(0);
    }
    playOrRest();
  }, [isPlaying]);

  useEffect(() => {
    let isGone = false;
    const load = async () => {
      const player = await loadPlayer();
      if (isGone || !container.current) return;
      const loaded = player.loadAnimation({
        container: container.current,
        renderer: "svg",
        path: url,
        loop: false,
        autoplay: false,
      });
      animation.current = loaded;
      loaded.addEventListener("DOMLoaded", () => {
        playOrRest();
        state.current.onReady?.();
      });
      loaded.addEventListener("data_failed", () => state.current.onFailed?.());
    };
    void load();
    return () => {
      isGone = true;
      clearInterval(timer.current);
      animation.current?.destroy();
      animation.current = null;
    };
  }, [url, loop]);

  return <div ref={container} class={extra} aria-hidden="true" />;
}

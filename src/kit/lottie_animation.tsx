import type { AnimationItem } from "lottie-web";
import { useEffect, useRef } from "preact/hooks";
import { reportError } from "#platform/errors";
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

/** Plays a vector animation while it can be seen. The player's code is loaded when the first one is shown. */
export function LottieAnimation({ url, loop = true, isPlaying = true, class: extra, ...callbacks }: Props) {
  const container = useRef<HTMLDivElement>(null);
  const animation = useRef<AnimationItem | null>(null);
  const state = useRef({ isVisible: false, isPlaying, ...callbacks });
  Object.assign(state.current, callbacks);

  const playOrRest = () => {
    const { isVisible, isPlaying: isWanted } = state.current;
    if (isVisible && isWanted) animation.current?.play();
    else animation.current?.pause();
  };
  useVisibleChange(container, (isVisible) => {
    state.current.isVisible = isVisible;
    playOrRest();
  });

  useEffect(() => {
    state.current.isPlaying = isPlaying;
    if (isPlaying && !loop) animation.current?.goToAndStop(0);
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
        loop: loop === true,
        autoplay: false,
      });
      animation.current = loaded;
      loaded.addEventListener("DOMLoaded", () => {
        playOrRest();
        state.current.onReady?.();
      });
      loaded.addEventListener("data_failed", () => state.current.onFailed?.());
      loaded.addEventListener("complete", () => {
        if (loop !== "back and forth") return state.current.onComplete?.();
        loaded.setDirection(loaded.playDirection === 1 ? -1 : 1);
        playOrRest();
      });
    };
    load().catch(reportError);
    return () => {
      isGone = true;
      animation.current?.destroy();
      animation.current = null;
    };
  }, [url, loop]);

  return <div ref={container} class={extra} aria-hidden="true" />;
}

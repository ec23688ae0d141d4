import { useEffect, useRef } from "preact/hooks";
import { reportError } from "#platform/errors";

const loadPlayer = async () => (await import("lottie-web/build/player/lottie_light")).default;

interface Props {
  /** The address of the animation's JSON file, such as "images/lottie/point_lottie_idle.json". */
  url: string;
  loop?: boolean;
  /** Gives the size; the animation fills it as a whole. */
  class?: string;
  /** A single run has come to its end. */
  onComplete?: () => void;
}

/** Plays a vector animation. The player's code is loaded when the first one is shown. */
export function LottieAnimation({ url, loop = true, class: extra, onComplete }: Props) {
  const container = useRef<HTMLDivElement>(null);
  const complete = useRef(onComplete);
  complete.current = onComplete;

  useEffect(() => {
    let isGone = false;
    let stop = () => {};
    const play = async () => {
      const player = await loadPlayer();
      if (isGone || !container.current) return;
      const animation = player.loadAnimation({ container: container.current, renderer: "svg", path: url, loop });
      animation.addEventListener("complete", () => complete.current?.());
      stop = () => animation.destroy();
    };
    play().catch(reportError);
    return () => {
      isGone = true;
      stop();
    };
  }, [url, loop]);

  return <div ref={container} class={extra} aria-hidden="true" />;
}

import { useEffect, useRef, useState } from "preact/hooks";
import { LocalResFilePlugin } from "#bridge/media_plugins";
import { useFact } from "#kit/known";
import { LottieAnimation } from "#kit/lottie_animation";
import { reportError } from "#platform/errors";
import { speech } from "../modules";
import css from "./nobnob_bubble.module.css";
import { SpeechBubble } from "./speech_bubble";

/** How many taps make the mascot dizzy. */
const dizzyTapCount = 5;

const idle = "point_lottie_idle";
const doubt = "point_lottie_doubt";
const dizzy = "point_lottie_dizzy";

/** The mascot. It wonders about a tap, and has something to say. */
export function NobnobBubbleWidget({ isSeen, isResting }: { isSeen: boolean; isResting: boolean }) {
  const said = useFact(speech);
  const [current, setCurrent] = useState(idle);
  const [ready, setReady] = useState<readonly string[]>([]);
  const tapCount = useRef(0);

  const tap = () => {
    const reaction = tapCount.current + 1 === dizzyTapCount ? dizzy : doubt;
    if (current !== idle || !ready.includes(reaction)) return;
    tapCount.current = (tapCount.current + 1) % dizzyTapCount;
    setCurrent(reaction);
  };
  // What it can do else is loaded once it stands there.
  const names = ready.includes(idle) ? [idle, doubt, dizzy] : [idle];
  return (
    <div class={css.area}>
      <div class={css.mascot} onClick={tap}>
        {names.map((name) => (
          <Motion
            key={name}
            name={name}
            isCurrent={name === current}
            isResting={isResting}
            onReady={() => setReady((earlier) => [...earlier, name])}
            onComplete={() => setCurrent(idle)}
          />
        ))}
      </div>
      {said && <SpeechBubble speech={said} isSeen={isSeen} />}
    </div>
  );
}

interface MotionProps {
  name: string;
  isCurrent: boolean;
  isResting: boolean;
  onReady: () => void;
  onComplete: () => void;
}

/** One animation of the mascot: the host's newest, or else the module's own. */
function Motion({ name, isCurrent, isResting, ...callbacks }: MotionProps) {
  const ownFile = `images/lottie/${name}.json`;
  const [url, setUrl] = useState<string | null>(null);
  useEffect(() => {
    LocalResFilePlugin.getLottieFilePath(`${name}.json`)
      .catch(reportError)
      .then((path) => setUrl(path || ownFile));
  }, []);
  if (!url) return null;
  return (
    <LottieAnimation
      url={url}
      loop={name === idle && "back and forth"}
      isPlaying={isCurrent && !isResting}
      class={isCurrent ? css.current : css.waiting}
      onFailed={() => setUrl(ownFile)}
      {...callbacks}
    />
  );
}

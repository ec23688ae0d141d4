import { useRef, useState } from "preact/hooks";
import { useFact } from "#kit/known";
import { LottieOfHost } from "#kit/lottie_of_host";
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
          <LottieOfHost
            key={name}
            name={name}
            loop={name === idle && "back and forth"}
            isPlaying={name === current && !isResting}
            class={name === current ? css.current : css.waiting}
            onReady={() => setReady((earlier) => [...earlier, name])}
            onComplete={() => setCurrent(idle)}
          />
        ))}
      </div>
      {said && <SpeechBubble speech={said} isSeen={isSeen} />}
    </div>
  );
}

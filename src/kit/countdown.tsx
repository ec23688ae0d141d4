import { useLayoutEffect, useRef } from "preact/hooks";
import type { CKTimeCountDowner } from "./time_count_downer";

interface Props {
  of: CKTimeCountDowner;
  /** What to show of it, in place of "01:02:05". */
  text?: (countDowner: CKTimeCountDowner) => string;
  class?: string;
}

/** Shows a countdown by writing its own text: nothing around it is drawn again. */
export function Countdown({ of: countDowner, text = (shown) => shown.text, class: className }: Props) {
  const element = useRef<HTMLSpanElement>(null);
  useLayoutEffect(() => {
    const write = () => {
      const { current } = element;
      const latest = text(countDowner);
      if (current && current.textContent !== latest) current.textContent = latest;
    };
    write();
    return countDowner.addListener(write);
  });
  return <span ref={element} class={className} style={{ fontVariantNumeric: "tabular-nums" }} />;
}

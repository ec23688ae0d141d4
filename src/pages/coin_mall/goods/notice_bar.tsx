/*
 * Shows a notice as plain text, or as a marquee if it doesn't fit on its line.
 */
import { useLayoutEffect, useRef, useState } from "preact/hooks";
import { AssetImage } from "#kit/asset_image";
import { MarqueeContinuous } from "#kit/marquee_continuous";
import css from "./notice_bar.module.css";

/** What the operator wants buyers to know, in one line. It passes by when it is longer. */
export function NoticeBar({ text }: { text: string }) {
  const line = useRef<HTMLDivElement>(null);
  const [isLong, setLong] = useState(false);
  // Measures before the browser paints, so a long text isn't seen standing still first. The first
  // render is plain text, which is what gets measured.
  useLayoutEffect(() => {
    const { scrollWidth = 0, clientWidth = 0 } = line.current ?? {};
    // A text 500 wide in a line of 300 passes by; one that fits exactly stays still.
    setLong(scrollWidth > clientWidth);
  }, [text]);
  return (
    <div class={css.strip}>
      <div class={css.box}>
        <AssetImage name="images/goods/notice.png" />
        <div ref={line} class={css.line}>
          {isLong ? (
            <MarqueeContinuous step={20} duration={1000}>
              <span class={css.passing}>{text}</span>
            </MarqueeContinuous>
          ) : (
            text
          )}
        </div>
      </div>
    </div>
  );
}

import { useLayoutEffect, useRef, useState } from "preact/hooks";
import { UKScreenUtil } from "#kit/screen_util";
import { ShowMoreText } from "#kit/show_more_text";
import { observeSize } from "#platform/listen";
import { HostTrackerPlugin } from "#tracking/host_tracker_plugin";
import css from "./card_detail.module.css";

const lineHeight = 18;

/** As many lines of the job's description as the card has room for. */
export function WorkContent({ text, openJob }: { text: string; openJob: () => void }) {
  const room = useRef<HTMLDivElement>(null);
  const [maxLines, setMaxLines] = useState(0);
  useLayoutEffect(() => {
    if (!room.current) return;
    return observeSize(room.current, ([entry]) => setMaxLines(linesIn(entry?.contentRect.height ?? 0)));
  }, []);
  const openMore = () => {
    HostTrackerPlugin.addClick({ positionId: "829521381923" });
    openJob();
  };
  return (
    <div ref={room} class={css.text_room}>
      {text && maxLines > 0 && (
        <ShowMoreText
          text={text}
          moreText="展开"
          maxLines={maxLines}
          onTap={openMore}
          class={css.text}
          moreClass={css.more}
        />
      )}
    </div>
  );
}

/** The last line stays free, so that the text doesn't touch what comes next. */
function linesIn(height: number): number {
  const lines = Math.round(height / UKScreenUtil.plainLength(lineHeight) - 0.5);
  return lines > 1 ? lines - 1 : lines;
}

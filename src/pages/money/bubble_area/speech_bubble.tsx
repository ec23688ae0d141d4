import { useEffect, useRef, useState } from "preact/hooks";
import bubblePicture from "#images/makeMoney/make_money_nob_bubble_bg.svg?inline";
import { UKCachedNetworkImage } from "#kit/cached_image";
import { TrackerContainer } from "#tracking/tracker_container";
import type { BubbleContentListBean, BubbleDialogEntity } from "../records";
import css from "./nobnob_bubble.module.css";

const second = 1000;
/** How long a bubble grows or shrinks, in ms. */
const growth = second;
const delay = 500;

interface Props {
  speech: BubbleDialogEntity;
  /** While nobody sees it, the mascot keeps silent. */
  isSeen: boolean;
}

/** Says one text after the other, with a pause after each. */
export function SpeechBubble({ speech, isSeen }: Props) {
  const [said, setSaid] = useState<{ content: BubbleContentListBean; isLeaving: boolean } | null>(null);
  const nextIndex = useRef(0);

  useEffect(() => {
    const contents = speech.bubbleContentList ?? [];
    const showTime = Math.trunc(speech.showTime ?? 0) * second;
    const pause = Math.max(0, Math.trunc(speech.intervalsTime ?? 0)) * second;
    if (!isSeen || showTime <= 0 || contents.length === 0) return setSaid(null);
    let timer: ReturnType<typeof setTimeout>;
    const say = () => {
      const content = contents[nextIndex.current++ % contents.length];
      if (!content) return;
      setSaid({ content, isLeaving: false });
      timer = setTimeout(() => shrink(content), growth + showTime);
    };
    const shrink = (content: BubbleContentListBean) => {
      setSaid({ content, isLeaving: true });
      timer = setTimeout(rest, growth);
    };
    const rest = () => {
      setSaid(null);
      timer = setTimeout(say, pause);
    };
    timer = setTimeout(say, delay);
    return () => clearTimeout(timer);
  }, [speech, isSeen]);

  if (!said) return null;
  const { id, noticeImg, noticeContent } = said.content;
  return (
    <TrackerContainer
      event={{ positionId: "828019850000", remark: String(id ?? "") }}
      class={`${css.speech} ${said.isLeaving ? css.leaving : ""}`}
      style={{ borderImageSource: `url("${bubblePicture}")` }}
    >
      {noticeImg && <UKCachedNetworkImage url={noticeImg} class={css.picture} />}
      <p>{noticeContent}</p>
    </TrackerContainer>
  );
}

import { useLayoutEffect, useRef, useState } from "preact/hooks";
import css from "./show_more_text.module.css";
import { charactersOf } from "./text_limit";

interface Props {
  text: string;
  /** The label behind a text that was cut, such as "展开". */
  moreText: string;
  maxLines: number;
  /** Whether a tap on the label shows the whole text. */
  expandable?: boolean;
  onTap?: () => void;
  class?: string;
  moreClass?: string;
}

/** A paragraph that ends in "…" and a label when it is longer than its lines. */
export function ShowMoreText({ text, moreText, maxLines, expandable, onTap, class: extra, moreClass = "" }: Props) {
  const [isExpanded, setIsExpanded] = useState(false);
  const paragraph = useRef<HTMLDivElement>(null);
  const shown = useRef<HTMLSpanElement>(null);
  const more = useRef<HTMLSpanElement>(null);

  useLayoutEffect(() => {
    if (!paragraph.current || !shown.current || !more.current) return;
    more.current.hidden = true;
    shown.current.textContent = text;
    if (isExpanded || fits(paragraph.current, maxLines)) return;
    more.current.hidden = false;
    cutToFit(text, shown.current, paragraph.current, maxLines);
  }, [text, moreText, maxLines, isExpanded]);

  const tap = () => {
    onTap?.();
    if (expandable) setIsExpanded(true);
  };
  return (
    <div class={extra}>
      <div ref={paragraph} class={css.paragraph}>
        <span ref={shown} />
        <span ref={more} class={`${css.more} ${moreClass}`} onClick={tap} data-tap>
          {moreText}
        </span>
      </div>
    </div>
  );
}

function fits(paragraph: HTMLElement, maxLines: number): boolean {
  const lineHeight = Number.parseFloat(getComputedStyle(paragraph).lineHeight);
  return Math.round(paragraph.offsetHeight / lineHeight) <= maxLines;
}

/** Leaves as many whole characters as there is room for beside the "…" and the label. */
function cutToFit(text: string, shown: HTMLElement, paragraph: HTMLElement, maxLines: number): void {
  const characters = charactersOf(text);
  const show = (count: number) => {
    shown.textContent = `${characters.slice(0, count).join("").trimEnd()}…`;
  };
  let fitting = 0;
  let tooMany = characters.length;
  while (tooMany - fitting > 1) {
    const middle = (fitting + tooMany) >> 1;
    show(middle);
    if (fits(paragraph, maxLines)) fitting = middle;
    else tooMany = middle;
  }
  show(fitting);
}

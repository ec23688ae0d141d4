import { useEffect, useRef } from "preact/hooks";
import css from "./roll_text.module.css";

interface Props {
  text: string;
  /** How many figures of a digit pass by. */
  rollCount?: number;
  /** The digits roll into place in so many milliseconds as soon as this is given. */
  rollTime?: number;
  /** Half the height of the view, in pixels. */
  itemHeight: number;
  /** The width of each character, as CSS writes it. */
  width: string;
  class?: string;
}

/** Each further character of a text comes to rest so much later than the one before it. */
const delayOfNext = 200;
const easeOutQuart = "cubic-bezier(0.25, 1, 0.5, 1)";

/** A number whose digits roll into place from left to right, like the wheels of a counter. */
export function RollText({ text, rollCount = 7, rollTime, itemHeight, width, class: extra = "" }: Props) {
  const line = useRef<HTMLDivElement>(null);
  const characters = [...text];
  const height = `${itemHeight * 2}px`;

  useEffect(() => {
    if (!rollTime) return;
    const columns = [...(line.current?.children ?? [])];
    columns.forEach((column, index) => {
      const figures = column.childElementCount;
      const start = `translateY(${(-100 * (figures - 1)) / figures}%)`;
      column.animate([{ transform: start }, { transform: "none" }], {
        duration: Math.max(0, rollTime - (columns.length - index) * delayOfNext),
        easing: easeOutQuart,
      });
    });
  }, [rollTime]);

  return (
    <div ref={line} class={`${css.text} ${extra}`} style={{ height, lineHeight: height }} role="img" aria-label={text}>
      {characters.map((character, index) => (
        <span key={index} class={css.column} style={{ width }}>
          {figuresOf(character, rollCount).map((figure, place) => (
            <span key={place} style={{ height }}>
              {figure}
            </span>
          ))}
        </span>
      ))}
    </div>
  );
}

/** What stands below each other in a character's column: its own figure first, then those that roll past it. */
function figuresOf(character: string, count: number): string[] {
  if (!/^\d$/.test(character)) return [character];
  return Array.from({ length: count }, (_, step) => String((Number(character) + step) % 10));
}

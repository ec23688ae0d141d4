import { useEffect, useRef } from "preact/hooks";
import css from "./roll_text.module.css";

interface Props {
  text: string;
  /** How long the digits roll, in ms. They begin as soon as this is given. */
  rollTime?: number;
  /** CSS lengths: the width of each character, and the height of them all. */
  width: string;
  height: string;
  class?: string;
}

/** How many figures pass by before a digit comes to rest. */
const rollCount = 7;

/** How much later than the one before it each further character comes to rest, in ms. */
const delayOfNext = 200;
const easeOutQuart = "cubic-bezier(0.25, 1, 0.5, 1)";

/** A number whose digits roll into place from left to right, like the wheels of a counter. */
export function RollText({ text, rollTime, width, height, class: extra = "" }: Props) {
  const line = useRef<HTMLDivElement>(null);
  const characters = [...text];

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
          {figuresOf(character).map((figure, place) => (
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
function figuresOf(character: string): string[] {
  if (!/^\d$/.test(character)) return [character];
  return Array.from({ length: rollCount }, (_, step) => String((Number(character) + step) % 10));
}

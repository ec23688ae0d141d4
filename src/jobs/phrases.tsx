import type { ComponentChild } from "preact";
import css from "./phrases.module.css";

/** Joins phrases by " | ": a line stands between two in a row, but never at a row's end. */
export function phrases(all: ComponentChild[]) {
  return all.flatMap((phrase, index) => {
    if (index === 0) return phrase;
    return [
      <span key={index} class={css.between}>
        {" "}
        <i hidden>| </i>
      </span>,
      phrase,
    ];
  });
}

import css from "./phrases.module.css";

/** Phrases that a text joins by " | ": a line stands between two in a row, but never at a row's end. */
export function phrases(text: string) {
  return text.split(" | ").flatMap((phrase, index) => {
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

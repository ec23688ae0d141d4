import { find, make, readable } from "./dom";

/** Shows a plain card over the phone, in place of a native screen, and waits for one of its buttons. */
export function ask<Choice extends string>(
  title: string,
  details: unknown,
  choices: readonly Choice[],
): Promise<Choice> {
  return new Promise((resolve) => {
    const card = makeCard(title, details);
    const buttons = choices.map((choice) =>
      make("button", {
        textContent: choice,
        onclick: () => {
          card.remove();
          resolve(choice);
        },
      }),
    );
    card.firstElementChild?.append(make("div", { className: "choices" }, ...buttons));
    find("#cards").append(card);
  });
}

/** A card that stays until its owner removes it. */
export function showNativePage(title: string, details: unknown, onClose: () => void): HTMLElement {
  const card = makeCard(title, details);
  const close = make("button", { textContent: "Close", onclick: onClose });
  card.firstElementChild?.append(make("div", { className: "choices" }, close));
  find("#cards").append(card);
  return card;
}

function makeCard(title: string, details: unknown): HTMLElement {
  const text = typeof details === "string" ? details : readable(details);
  const content = make("div", {}, make("h2", { textContent: title }), make("pre", { textContent: text }));
  return make("div", { className: "card" }, content);
}

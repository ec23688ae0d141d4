import { find, make, readable } from "./dom";
import { nativeOutcomes, type Outcome } from "./jump_keys";

/** Shows a plain card over the phone, in place of a native screen, and waits for one of its buttons. */
export function ask<Choice extends string>(
  title: string,
  details: unknown,
  choices: readonly Choice[],
): Promise<Choice> {
  return new Promise((resolve) => {
    const card = showCard(title, details, choices, (choice) => {
      card.remove();
      resolve(choice);
    });
  });
}

/** The card of a native page. It stays until its owner removes it, and hears what has come of it. */
export function showNativePage(jump: Record<string, unknown>, onClose: (outcomes: Outcome[]) => void): HTMLElement {
  const outcomes = nativeOutcomes[String(jump.jumpKey)] ?? {};
  const title = `Native page ${String(jump.jumpKey ?? "")}`;
  return showCard(title, jump, [...Object.keys(outcomes), "Close"], (choice) => onClose(outcomes[choice] ?? []));
}

/** A short message of the host, as the system shows it. */
export function showToast(message: string): void {
  const toast = make("div", { className: "toast", textContent: message });
  find("#cards").append(toast);
  setTimeout(() => toast.remove(), 2000);
}

function showCard<Choice extends string>(
  title: string,
  details: unknown,
  choices: readonly Choice[],
  choose: (choice: Choice) => void,
): HTMLElement {
  const text = readable(details).replace(/^ *"\w+": null,?\n/gm, ""); // of those there are many
  const buttons = choices.map((choice) => make("button", { textContent: choice, onclick: () => choose(choice) }));
  const content = make(
    "div",
    {},
    make("h2", { textContent: title }),
    make("pre", { textContent: text }),
    make("div", { className: "choices" }, ...buttons),
  );
  const card = make("div", { className: "card" }, content);
  find("#cards").append(card);
  return card;
}

type Properties = Record<string, unknown>;

/** Makes an element: properties by name, then its children; texts stay texts. */
export function make<K extends keyof HTMLElementTagNameMap>(
  tag: K,
  properties: Properties = {},
  ...children: (Node | string)[]
): HTMLElementTagNameMap[K] {
  const element = Object.assign(document.createElement(tag), properties);
  element.append(...children);
  return element;
}

export function find<T extends HTMLElement = HTMLElement>(selector: string): T {
  const element = document.querySelector<T>(selector);
  if (!element) throw new Error(`no ${selector} in the page`);
  return element;
}

/** Indented JSON for reading; JSON inside a text is opened too, other texts stay as they are. */
export function readable(value: unknown): string {
  const opened = openJson(value);
  if (typeof opened === "string") return opened;
  return JSON.stringify(opened, (_key, member) => openJson(member), 2) ?? "";
}

function openJson(value: unknown): unknown {
  if (typeof value !== "string" || !/^\s*[[{]/.test(value)) return value;
  try {
    return JSON.parse(value);
  } catch {
    return value;
  }
}

import type { ComponentChildren } from "preact";
import { useEffect, useRef } from "preact/hooks";
import { isIOS } from "#platform/device";
import { px } from "./screen_util";
import { hideKeyboard } from "./text_field";
import css from "./uk_keyboard_actions.module.css";

interface Props {
  enable?: boolean;
  /** The text field. */
  children: ComponentChildren;
}

/** Puts a bar with "完成" on the keyboard while the field in it is being filled: iOS has no key to close it with. */
export function UKKeyboardActions({ enable = isIOS(), children }: Props) {
  const field = useRef({}).current;
  useEffect(() => () => hideBar(field), []);
  if (!enable) return <>{children}</>;
  return (
    <div class={css.actions} onFocusIn={() => showBar(field)} onFocusOut={() => hideBar(field)}>
      {children}
    </div>
  );
}

let bar: HTMLElement | undefined;
let fieldWithBar: object | undefined;
let change: ReturnType<typeof setTimeout>;

/** Longer than the tap that moves the focus: if the page changed its height meanwhile, the tap would miss its button. */
const tapTime = 100;

function showBar(field: object): void {
  fieldWithBar = field;
  placeBar();
}

function hideBar(field: object): void {
  if (field !== fieldWithBar) return;
  fieldWithBar = undefined;
  placeBar();
}

function placeBar(): void {
  clearTimeout(change);
  change = setTimeout(() => (fieldWithBar ? addBar() : removeBar()), tapTime);
}

/** The bar lies outside of the pages: they end above it, as they end above the keyboard. */
function addBar(): void {
  bar ??= createBar();
  document.body.append(bar);
  document.documentElement.style.setProperty("--keyboard-bar-height", px(44));
  document.activeElement?.scrollIntoView({ block: "nearest" });
}

function removeBar(): void {
  bar?.remove();
  document.documentElement.style.removeProperty("--keyboard-bar-height");
}

function createBar(): HTMLElement {
  const done = document.createElement("button");
  done.textContent = "完成";
  done.addEventListener("click", hideKeyboard);
  // The field keeps the focus until the click; a bar that left earlier would let it fall through to the page.
  done.addEventListener("mousedown", (event) => event.preventDefault());
  const element = document.createElement("div");
  element.className = css.bar ?? "";
  element.append(done);
  return element;
}

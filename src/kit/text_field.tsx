import type { Ref } from "preact";
import { useLayoutEffect, useRef } from "preact/hooks";
import css from "./text_field.module.css";
import { charactersOf, limitText } from "./text_limit";

interface Props {
  value: string;
  /**
   * Told of every change. While an input method composes (`isComposing`), the text still holds raw letters and may
   * exceed the limit: show it, but don't search, check or send it.
   */
  onChange: (text: string, isComposing: boolean) => void;
  /** The most characters, as people count them. A text that is longer already may stay so, but not grow. */
  maxLength?: number;
  /** Matches what may not stand in the text, such as `/\D/g` for a number. */
  forbidden?: RegExp;
  isMultiline?: boolean;
  placeholder?: string;
  inputMode?: "text" | "email" | "numeric" | "tel" | "search";
  autoFocus?: boolean;
  readOnly?: boolean;
  class?: string;
  /** What the screen reader calls the field. */
  label?: string;
}

type Field = HTMLInputElement | HTMLTextAreaElement;

/** Safari tells of the Enter that has ended a composition only after it, by this code. */
const composingKey = 229;

/** For addresses and ids, which a phone would otherwise begin with a capital letter and correct. */
const asTyped = { autoCapitalize: "none", autoCorrect: "off", spellcheck: false } as const;

/** A text field without frame or padding of its own. Limits wait for the end of a composition. */
export function TextField({
  value,
  onChange,
  maxLength = Number.POSITIVE_INFINITY,
  forbidden,
  isMultiline = false,
  autoFocus = false,
  class: extra = "",
  label,
  ...attributes
}: Props) {
  const field = useRef<Field>(null);
  const isComposing = useRef(false);
  const textBefore = useRef(value);

  // Not given as an attribute: a drawing in the middle of a composition would end it.
  useLayoutEffect(() => {
    if (!field.current || isComposing.current) return;
    if (field.current.value !== value) field.current.value = value;
    textBefore.current = value;
  });
  useLayoutEffect(() => {
    if (autoFocus) field.current?.focus({ preventScroll: true });
  }, []);

  const take = () => {
    const element = field.current;
    if (!element) return;
    const limit = Math.max(maxLength, charactersOf(textBefore.current).length);
    if (!isComposing.current) applyLimits(element, limit, forbidden);
    onChange(element.value, isComposing.current);
  };
  const compose = (isComposingNow: boolean) => {
    isComposing.current = isComposingNow;
    if (!isComposingNow) take();
  };

  const closeOnEnter = (event: KeyboardEvent) => {
    const belongsToInputMethod = event.isComposing || event.keyCode === composingKey;
    if (event.key === "Enter" && !belongsToInputMethod) hideKeyboard();
  };

  const Tag = (isMultiline ? "textarea" : "input") as "input";
  return (
    <Tag
      ref={field as Ref<HTMLInputElement>}
      class={`${css.field} ${extra}`}
      aria-label={label}
      autoComplete="off"
      enterKeyHint={isMultiline ? undefined : "done"}
      onKeyDown={isMultiline ? undefined : closeOnEnter}
      onInput={take}
      onCompositionStart={() => compose(true)}
      onCompositionEnd={() => compose(false)}
      {...(attributes.inputMode === "email" && asTyped)}
      {...attributes}
    />
  );
}

function applyLimits(element: Field, maxLength: number, forbidden?: RegExp): void {
  const clean = (text: string) => (forbidden ? text.replace(forbidden, "") : text);
  const caret = clean(element.value.slice(0, element.selectionStart ?? element.value.length)).length;
  const limited = limitText(clean(element.value), maxLength, caret);
  if (limited.text === element.value) return;
  element.value = limited.text;
  element.setSelectionRange(limited.caret, limited.caret);
}

/** Takes the focus from the field that is being filled; a composition ends first, with what it holds. */
export function hideKeyboard(): void {
  if (document.activeElement instanceof HTMLElement) document.activeElement.blur();
}

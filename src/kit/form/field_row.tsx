import type { ComponentChildren } from "preact";
import arrowGlyph from "#images/iconfont/58891_arrow_right.svg?raw";
import { CustomIcon } from "../icon";
import { px } from "../screen_util";
import { TextField } from "../text_field";
import css from "./field_row.module.css";

interface FieldRowProps {
  label: string;
  /** Grey, below the field. */
  note?: string;
  children: ComponentChildren;
}

/** A labelled field of a sheet: a `BoxedTextField`, a `ChoiceBox`, or anything else. */
export function FieldRow({ label, note, children }: FieldRowProps) {
  return (
    <div class={css.row}>
      <div class={css.label}>{label}</div>
      {children}
      {note && <p class={css.note}>{note}</p>}
    </div>
  );
}

type TextFieldProps = Parameters<typeof TextField>[0];

/** A text field in a box; a multi-line one grows with its text. */
export function BoxedTextField(props: TextFieldProps) {
  return (
    <label class={props.isMultiline ? css.textArea : css.box} data-text={props.isMultiline ? props.value : undefined}>
      <TextField {...props} />
    </label>
  );
}

interface ChoiceBoxProps {
  value: string;
  placeholder?: string;
  /** Opens the picker; without it the box only shows its value. */
  onTap?: () => void;
}

/** A box that shows a chosen value and opens its picker. */
export function ChoiceBox({ value, placeholder = "请选择", onTap }: ChoiceBoxProps) {
  return (
    <button type="button" class={css.box} onClick={onTap} disabled={!onTap}>
      <span class={value ? css.value : css.hint}>{value || placeholder}</span>
      {onTap && <CustomIcon glyph={arrowGlyph} size={px(12)} color="var(--text-hint)" />}
    </button>
  );
}

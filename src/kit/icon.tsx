import type { CSSProperties } from "preact";
import css from "./icon.module.css";

interface Props {
  /** The glyph's file, imported from images/iconfont with `?url`. */
  glyph: string;
  /** A CSS length. */
  size: string;
  /** The text colour around it when not given. */
  color?: string;
  class?: string;
  style?: CSSProperties;
}

/** A glyph of the icon set, in one colour. */
export function CustomIcon({ glyph, size, color, class: extra = "", style }: Props) {
  const mask = `url("${glyph}")`;
  return (
    <i
      class={`${css.icon} ${extra}`}
      style={{ width: size, height: size, color, maskImage: mask, WebkitMaskImage: mask, ...style }}
    />
  );
}

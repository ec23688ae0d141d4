import type { CSSProperties } from "preact";
import css from "./icon.module.css";

interface Props {
  /** The drawing, imported from images/iconfont with `?raw`; small pictures of other folders will do as well. */
  glyph: string;
  /** A CSS length; without it the class or the surroundings give the size. */
  size?: string;
  /** The text colour around it when not given. */
  color?: string;
  class?: string;
  style?: CSSProperties;
}

/** A glyph of the icon set, in one colour. It is part of the page: a picture file would cost far more time to show. */
export function CustomIcon({ glyph, size, color, class: extra = "", style }: Props) {
  return (
    <i
      class={`${css.icon} ${extra}`}
      style={{ width: size, height: size, color, ...style }}
      dangerouslySetInnerHTML={{ __html: glyph }}
    />
  );
}

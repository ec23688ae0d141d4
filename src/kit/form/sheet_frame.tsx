import type { ComponentChildren } from "preact";
import closeGlyph from "#images/iconfont/58921_close.svg?raw";
import { TrackedButton } from "#tracking/tracker_container";
import { useClose } from "../dialog_util";
import { CustomIcon } from "../icon";
import { px } from "../screen_util";
import { hideKeyboard } from "../text_field";
import { Fields } from "./fields";
import css from "./sheet_frame.module.css";

interface Props {
  title: string;
  /** Stands beside the title, smaller. */
  subtitle?: string;
  closePositionId?: string;
  /** Stays below the scrolling content: mostly a `FinishedButton`. */
  footer?: ComponentChildren;
  /** For content that lays itself out. */
  contentClass?: string;
  children: ComponentChildren;
}

/**
 * The sheet in which a part of the resume is edited, for `DialogUtil.showBottomDialog`: a title with a close glyph,
 * content that scrolls when it is higher than the screen, and a footer. A tap on free ground hides the keyboard.
 */
export function SheetFrame({ title, subtitle, closePositionId, footer, contentClass = "", children }: Props) {
  return (
    <section class={css.sheet} onClick={hideKeyboardOnFreeGround}>
      <header class={css.header}>
        <h2>{title}</h2>
        {subtitle && <small>{subtitle}</small>}
        <CloseGlyph positionId={closePositionId} />
      </header>
      <div class={`${css.content} ${contentClass}`}>
        <Fields>{children}</Fields>
      </div>
      {footer && <footer class={css.footer}>{footer}</footer>}
    </section>
  );
}

/** For the clicks of a sheet with text fields. */
export function hideKeyboardOnFreeGround({ target }: Event): void {
  if (target instanceof Element && !target.closest("label, input, textarea, button")) hideKeyboard();
}

interface CloseGlyphProps {
  /** Runs before the sheet closes. */
  onClose?: () => void;
  positionId?: string;
  class?: string;
}

/** Closes the sheet or dialog that it stands in. */
export function CloseGlyph({ onClose, positionId, class: extra = "" }: CloseGlyphProps) {
  const close = useClose();
  const tap = () => {
    onClose?.();
    close();
  };
  return (
    <TrackedButton event={{ positionId }} onTap={tap} class={`${css.close} ${extra}`} aria-label="关闭">
      <CustomIcon glyph={closeGlyph} size={px(16)} />
    </TrackedButton>
  );
}

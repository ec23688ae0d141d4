import type { ComponentChildren } from "preact";
import { BackButton } from "./back_button";
import css from "./navigation_bar.module.css";

interface Props {
  title?: string;
  /** Whether the title is there only when the bar of a `PageFrame` has faded in. */
  titleFadesIn?: boolean;
  background?: string;
  titleColor?: string;
  /** In place of closing the page. */
  onBack?: () => void;
  /** In place of the back button. */
  leading?: ComponentChildren;
  /** In place of the title. */
  middle?: ComponentChildren;
  trailing?: ComponentChildren;
}

/** The top bar of a page, with room for the status bar above it. */
export function UKNavigationBar({
  title = "",
  titleFadesIn = false,
  background,
  titleColor,
  onBack,
  leading,
  middle,
  trailing,
}: Props) {
  return (
    <header class={css.bar} style={{ background }}>
      <div class={css.toolbar}>
        <div class={css.side}>{leading ?? <BackButton onBack={onBack} />}</div>
        <div class={css.middle}>
          {middle ?? (
            <h1 class={`${css.title} ${titleFadesIn ? css.fadesIn : ""}`} style={{ color: titleColor }}>
              {title}
            </h1>
          )}
        </div>
        <div class={`${css.side} ${css.trailing}`}>{trailing}</div>
      </div>
    </header>
  );
}

import type { ComponentChildren } from "preact";
import { useDarkStatusBar } from "../status_bar_util";
import css from "./page_frame.module.css";

interface Props {
  /** The navigation bar, and whatever else stays above the content. */
  bar: ComponentChildren;
  /** The page's colour; that of most pages when not given. */
  background?: string;
  children: ComponentChildren;
}

/**
 * The frame of a light page: its bar at the top, and the rest of the screen for the content. Content that is longer
 * scrolls there, unless it is as high as the frame and scrolls itself, as a list does.
 */
export function PageFrame({ bar, background, children }: Props) {
  useDarkStatusBar();
  return (
    <div class={css.page} style={{ background }}>
      {bar}
      <main class={css.body}>{children}</main>
    </div>
  );
}

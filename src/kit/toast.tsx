import type { ComponentChildren } from "preact";
import type { Layer } from "#platform/overlay";
import type { PageContext } from "#platform/page_context";
import css from "./toast.module.css";

let shown: Layer | null = null;

/** Short messages in the middle of the page. There is one at a time in the whole module. */
export const UKToast = {
  /** Shows a message for some seconds; an empty one only takes away the toast on the screen. */
  show(message: string | null | undefined, page: PageContext | null | undefined, { duration = 2 } = {}): void {
    this.dismiss();
    if (message) open(<div class={css.toast}>{message}</div>, page, duration);
  },

  showCustomToast(box: ComponentChildren, page: PageContext | null | undefined): void {
    this.dismiss();
    open(box, page, 2);
  },

  dismiss(): void {
    shown?.close();
    shown = null;
  },
};

function open(box: ComponentChildren, page: PageContext | null | undefined, seconds: number): void {
  if (!page?.isAlive) return;
  const toast = page.overlay.open(() => <div class={css.center}>{box}</div>);
  shown = toast;
  setTimeout(() => toast.close(), seconds * 1000);
}

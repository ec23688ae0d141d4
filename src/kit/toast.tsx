import { type ComponentChildren, render } from "preact";
import type { Opener } from "#platform/page_context";
import css from "./toast.module.css";

/** Lies over all pages, so that a message outlives the page that it came from. */
let layer: HTMLElement | null = null;
let timer: ReturnType<typeof setTimeout> | undefined;

/** Short messages in the middle of the screen. There is one at a time in the whole module. */
export const UKToast = {
  /**
   * Shows a message for some seconds; an empty one only takes away the toast on the screen. Pages that the user has left
   * do neither: their late answers concern nobody. What does concern him names `anywhere` in place of the page.
   */
  show(message: string | null | undefined, opener: Opener | null | undefined, { duration = 2 } = {}): void {
    open(message ? <div class={css.toast}>{message}</div> : null, opener, duration);
  },

  showCustomToast(box: ComponentChildren, opener: Opener | null | undefined): void {
    open(box, opener, 2);
  },

  dismiss(): void {
    clearTimeout(timer);
    if (layer) render(null, layer);
  },
};

async function open(box: ComponentChildren, opener: Opener | null | undefined, seconds: number): Promise<void> {
  if (!opener?.isInView && !(await opener?.comesBack())) return;
  UKToast.dismiss();
  if (!box) return;
  layer ??= addLayer();
  render(<div class={css.center}>{box}</div>, layer);
  timer = setTimeout(() => UKToast.dismiss(), seconds * 1000);
}

function addLayer(): HTMLElement {
  const element = document.createElement("div");
  element.className = css.layer ?? "";
  element.setAttribute("role", "status");
  element.dataset.toasts = "";
  document.body.append(element);
  return element;
}

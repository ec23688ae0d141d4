import { type ComponentChildren, render } from "preact";
import type { PageContext } from "#platform/page_context";
import css from "./toast.module.css";

/** Lies over all pages, so that a message outlives the page that it came from. */
let layer: HTMLElement | null = null;
let timer: ReturnType<typeof setTimeout> | undefined;

/** Short messages in the middle of the screen. There is one at a time in the whole module. */
export const UKToast = {
  /**
   * Shows a message for some seconds; an empty one only takes away the toast on the screen. Pages that have closed
   * do neither: their late answers concern nobody.
   */
  show(message: string | null | undefined, page: PageContext | null | undefined, { duration = 2 } = {}): void {
    open(message ? <div class={css.toast}>{message}</div> : null, page, duration);
  },

  showCustomToast(box: ComponentChildren, page: PageContext | null | undefined): void {
    open(box, page, 2);
  },

  dismiss(): void {
    clearTimeout(timer);
    if (layer) render(null, layer);
  },
};

function open(box: ComponentChildren, page: PageContext | null | undefined, seconds: number): void {
  if (!page?.isAlive) return;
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

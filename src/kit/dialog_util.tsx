import type { ComponentChildren } from "preact";
import { type Layer, useLayer } from "#platform/overlay";
import { type PageContext, usePageContext } from "#platform/page_context";
import css from "./dialog_util.module.css";
import { useDragToClose } from "./drag_to_close";

export interface PopUpOptions {
  /** Whether a tap beside the pop-up closes it. */
  barrierDismissible?: boolean;
  /** Whether the system's back action closes it; it never reaches the page beneath. */
  needPop?: boolean;
  /** Whether a sheet can be dragged down to close it. */
  enableDrag?: boolean;
  /** Names what the user fills in here, such as `education`: what he has typed outlasts the sheet while it is saved. */
  form?: string;
}

type PopUpView<R> = (layer: Layer<R>) => ComponentChildren;

const leaveTime = 200;

/**
 * Shows a view over a page, as a centred dialog or as a sheet at the bottom. The promise brings what the view
 * closed its layer with, once it is closed; at once, and with nothing, when the user has left the page.
 */
export const DialogUtil = {
  showCenterDialog: <R,>(view: PopUpView<R>, page: PageContext | null | undefined, options?: PopUpOptions) =>
    show(view, page, css.center, options),

  showBottomDialog: <R,>(view: PopUpView<R>, page: PageContext | null | undefined, options?: PopUpOptions) =>
    show(view, page, css.bottom, options),
};

/** Closes the pop-up that the calling view stands in; in a page itself, the page. */
export function useClose(): (result?: unknown) => void {
  const layer = useLayer();
  const page = usePageContext();
  return (result) => (layer ? layer.close(result) : void page.pop());
}

async function show<R>(
  view: PopUpView<R>,
  page: PageContext | null | undefined,
  place: string | undefined,
  { barrierDismissible = true, needPop = true, enableDrag = false, form }: PopUpOptions = {},
): Promise<R | undefined> {
  if (!page?.isInView && !(await page?.comesBack())) return undefined;
  const layer = page?.overlay.open<R>(
    (opened) => (
      <PopUp layer={opened as Layer} place={place} barrierDismissible={barrierDismissible} enableDrag={enableDrag}>
        {view(opened)}
      </PopUp>
    ),
    { back: needPop ? "close" : "ignore", leaveTime, form },
  );
  return layer?.closed;
}

let headings = 0;

/** What makes an element a dialog. Its name is its heading, which may be a picture with words, or else all that it says. */
export const asDialog = {
  role: "dialog",
  "aria-modal": true,
  ref(dialog: Element | null) {
    const heading = dialog?.querySelector("h1, h2, h3, img:not([alt=''])") ?? dialog;
    if (heading) heading.id = `heading${++headings}`;
    dialog?.setAttribute("aria-labelledby", `heading${headings}`);
  },
} as const;

interface PopUpProps {
  layer: Layer;
  place: string | undefined;
  barrierDismissible: boolean;
  enableDrag: boolean;
  children: ComponentChildren;
}

function PopUp({ layer, place, barrierDismissible, enableDrag, children }: PopUpProps) {
  const box = useDragToClose(enableDrag, () => layer.close());
  return (
    <div class={place} {...asDialog}>
      {/* Closed on click: at an earlier event the tap would go on to what lies below. */}
      <div class={css.barrier} onClick={() => barrierDismissible && layer.close()} />
      <div class={css.box} ref={box}>
        {children}
      </div>
    </div>
  );
}

import type { ComponentChildren } from "preact";
import type { Layer } from "#platform/overlay";
import type { PageContext } from "#platform/page_context";
import css from "./dialog_route.module.css";
import { asDialog } from "./dialog_util";

interface Options {
  /** Whether a tap closes it, unless something in the view keeps the tap by `stopPropagation`. */
  autoDismiss?: boolean;
  background?: string;
}

/**
 * Lays a view over the whole page. The promise brings what the view closed its layer with, however it was closed;
 * at once, and with nothing, when the user has left the page.
 */
export const UKDialogRoute = {
  async show<R>(
    view: (layer: Layer<R>) => ComponentChildren,
    page: PageContext | null | undefined,
    { autoDismiss = true, background = "rgb(0 0 0 / 80%)" }: Options = {},
  ): Promise<R | undefined> {
    if (!page?.isInView && !(await page?.comesBack())) return undefined;
    const route = page?.overlay.open<R>(
      (layer) => (
        <div class={css.route} {...asDialog} onClick={() => autoDismiss && layer.close()}>
          <div class={css.ground} style={{ background }} />
          {view(layer)}
        </div>
      ),
      { back: "close", leaveTime: 100 },
    );
    return route?.closed;
  },
};

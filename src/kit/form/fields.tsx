import type { ComponentChildren } from "preact";
import { useNotifier } from "#platform/change_notifier";
import { useLayer } from "#platform/overlay";
import { usePageContext } from "#platform/page_context";
import css from "./fields.module.css";

/**
 * What the user fills in. It rests while something is under way in its form or page, a save above all: what he typed
 * meanwhile would be lost, or called saved. So it does in a form that `isDone` and only waits to close. The button that
 * saves stands outside.
 */
export function Fields({ children, isDone = false }: { children: ComponentChildren; isDone?: boolean }) {
  const layer = useLayer();
  const isResting = useNotifier(usePageContext().overlay, (overlay) => overlay.isWorkingIn(layer));
  return (
    <fieldset class={css.fields} disabled={isResting || isDone}>
      {children}
    </fieldset>
  );
}

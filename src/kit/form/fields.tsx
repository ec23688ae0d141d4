import type { ComponentChildren } from "preact";
import { useNotifier } from "#platform/change_notifier";
import { usePageContext } from "#platform/page_context";
import css from "./fields.module.css";

/**
 * What the user fills in. It rests while something is under way on its page, a save above all: what he typed meanwhile
 * would be lost, or called saved. The button that saves stands outside.
 */
export function Fields({ children }: { children: ComponentChildren }) {
  const isResting = useNotifier(usePageContext().overlay, ({ isWorking }) => isWorking);
  return (
    <fieldset class={css.fields} disabled={isResting}>
      {children}
    </fieldset>
  );
}

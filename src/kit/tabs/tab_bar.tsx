import type { ComponentChildren, Ref } from "preact";
import { useRef } from "preact/hooks";
import { useNotifier } from "#platform/change_notifier";
import { useSelectedInMiddle } from "./selected_tab";
import css from "./tab_bar.module.css";
import type { TabController } from "./tab_controller";

interface Props {
  controller: TabController;
  tabs: readonly ComponentChildren[];
  /** Colours, `[aria-selected="true"]` among them, and sizes; they win over the kit's own. */
  class?: string;
  barRef?: Ref<HTMLDivElement>;
}

/** Tabs in a row, as wide as their labels. More than fit are scrolled, and the selected one keeps to the middle. */
export function TabBar({ controller, tabs, class: extra = "", barRef }: Props) {
  const selected = useNotifier(controller, ({ index }) => index);
  const row = useRef<HTMLDivElement>(null);
  useSelectedInMiddle(row, selected);

  return (
    <div ref={barRef} class={`${css.bar} ${extra}`}>
      <div ref={row} class={css.row} role="tablist">
        {tabs.map((tab, index) => (
          <button
            key={index}
            type="button"
            role="tab"
            aria-selected={index === selected}
            onClick={() => {
              controller.index = index;
            }}
          >
            {tab}
          </button>
        ))}
      </div>
    </div>
  );
}

import { useLayoutEffect, useRef } from "preact/hooks";
import { useNotifier } from "#platform/change_notifier";
import { useProvided } from "#platform/provide";
import { JobScrollController } from "../../scroll_controller";
import { WorkDetailPageNotifier } from "../../work_detail_page_notifier";
import type { ComponentKind } from "../component_manager";
import css from "./job_detail_elevator.module.css";

const mostTabsSideBySide = 4;

/**
 * Tabs that lead to the page's sections. The page keeps them in sight at its top once they have scrolled there. They
 * come from the sections that are on the page, and not from the component's own data.
 */
function ElevatorComponent() {
  const { elevatorList } = useNotifier(useProvided(WorkDetailPageNotifier));
  const scroll = useNotifier(useProvided(JobScrollController));
  const isScrollAble = elevatorList.length > mostTabsSideBySide;
  const selected = useRef<HTMLButtonElement>(null);
  useLayoutEffect(() => {
    const tab = selected.current;
    const bar = tab?.parentElement;
    if (isScrollAble && bar) bar.scrollLeft = tab.offsetLeft + tab.offsetWidth / 2 - bar.clientWidth / 2;
  }, [scroll.selectedIndex, isScrollAble]);

  if (elevatorList.length === 0) return null;
  return (
    <div
      class={css.elevator}
      role="tablist"
      data-scrolls={isScrollAble || undefined}
      data-pinned={scroll.isElevatorPinned || undefined}
    >
      {elevatorList.map(({ name }, index) => {
        const isSelected = index === scroll.selectedIndex;
        return (
          <button
            key={index}
            ref={isSelected ? selected : undefined}
            type="button"
            role="tab"
            aria-selected={isSelected}
            onClick={() => scroll.scrollToTab(index)}
          >
            {name}
          </button>
        );
      })}
    </div>
  );
}

export const jobDetailElevator: ComponentKind<true> = {
  read: () => true,
  withoutData: true,
  view: ElevatorComponent,
  frame: null,
};

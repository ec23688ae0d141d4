/*
 * Shows pinned tabs below a card that scrolls away, with pages of very unequal length. One array
 * gives the labels and the rows, so both always agree.
 */
import { useState } from "preact/hooks";
import { UKNavigationBar } from "#kit/navigation_bar";
import { PageFrame } from "#kit/page/page_frame";
import { PinnedTabs } from "#kit/tabs/pinned_tabs";
import { TabController } from "#kit/tabs/tab_controller";
import css from "./demo_page.module.css";

/**
 * By tab index: 30 gives the label "30 行" and 30 rows of 72px, 2160px in all, while 3 gives just
 * 216px.
 */
const rowCounts = [30, 3, 12, 5, 20, 8, 40];

/** Tabs with pages of different heights, below something that scrolls away. */
export function TabsDemo() {
  const [controller] = useState(() => new TabController());
  return (
    <PageFrame bar={<UKNavigationBar title="Tabs" />}>
      <div class={css.card} style={{ height: "134px" }}>
        Scrolls away
      </div>
      <PinnedTabs controller={controller} tabs={rowCounts.map((count) => `${count} 行`)}>
        {(tab) =>
          Array.from({ length: rowCounts[tab] ?? 0 }, (_, row) => (
            <div key={row} class={css.card} style={{ height: "72px" }}>
              {rowCounts[tab]} 行之 {row + 1}
            </div>
          ))
        }
      </PinnedTabs>
    </PageFrame>
  );
}

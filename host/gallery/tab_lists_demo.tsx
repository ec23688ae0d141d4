/*
 * Shows tabs over pages that have a scroller each. The tab bar and the tab view share one
 * controller, which keeps the chosen tab and the visible page together. A pull to refresh only
 * waits a second and changes no rows.
 */
import { useState } from "preact/hooks";
import { RefreshScroller } from "#kit/list/refresh_scroller";
import { UKNavigationBar } from "#kit/navigation_bar";
import { PageFrame } from "#kit/page/page_frame";
import { TabBar } from "#kit/tabs/tab_bar";
import { TabController } from "#kit/tabs/tab_controller";
import { TabView } from "#kit/tabs/tab_view";
import { wait } from "#platform/time";
import css from "./demo_page.module.css";

/**
 * The index links a label to its page: the length gives the number of pages, and `tabs[tab]` the
 * word in each row.
 */
const tabs = ["全部", "已报名", "等待面试和培训", "已录取", "已结束", "已取消"];

/** Tabs over pages that each scroll by themselves, and can be pulled down. */
export function TabListsDemo() {
  const [controller] = useState(() => new TabController(1));
  const bar = (
    <>
      <UKNavigationBar title="Tabs over scrollers" />
      <TabBar controller={controller} tabs={tabs} />
    </>
  );
  return (
    <PageFrame bar={bar}>
      <TabView controller={controller} count={tabs.length}>
        {(tab) => (
          <RefreshScroller canRefresh onRefresh={() => wait(1000)}>
            {Array.from({ length: 20 }, (_, row) => (
              <div key={row} class={css.card}>
                {tabs[tab]} {row + 1}
              </div>
            ))}
          </RefreshScroller>
        )}
      </TabView>
    </PageFrame>
  );
}

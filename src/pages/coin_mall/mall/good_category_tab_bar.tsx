import { AssetImage } from "#kit/asset_image";
import { useBarFade } from "#kit/page/bar_fade";
import { TabBar } from "#kit/tabs/tab_bar";
import { HostTrackerPlugin } from "#tracking/host_tracker_plugin";
import { TrackerContainer } from "#tracking/tracker_container";
import type { CoinMallContentProvider } from "./coin_mall_content_provider";
import { filterKinds } from "./filter_data";
import css from "./good_category_tab_bar.module.css";
import { useSortPanel } from "./sort_panel";

/** The categories of goods, and the buttons that sort them. It stays below the page's bar when the page is scrolled. */
export function GoodCategoryTabBar({ provider }: { provider: CoinMallContentProvider }) {
  const isPinned = useBarFade((opacity) => opacity === 1);
  const { categories, tabs } = provider;
  const { filter } = provider.choice;
  const openSortPanel = useSortPanel(provider);
  return (
    <div class={css.bar} data-pinned={isPinned || undefined}>
      <TabBar
        controller={tabs}
        class={css.tabs}
        tabs={categories.map(({ id, name }, index) => {
          const remark = JSON.stringify({ name: name ?? "", id: id ?? 0 });
          return (
            // The tab itself takes the tap; here it is only counted.
            <TrackerContainer event={{ positionId: `82771951${1001 + index}`, remark }} onTap={() => {}}>
              {name}
            </TrackerContainer>
          );
        })}
      />
      <div class={css.filters}>
        {filterKinds.map(({ title, buttonPositionId, options }, index) => {
          const chosen = options.find((option) => option === filter);
          const icon = chosen ? "filter_guide_choosed_icon" : "filter_guide_icon";
          const open = () => {
            HostTrackerPlugin.addClick({ positionId: buttonPositionId });
            openSortPanel(index);
          };
          return (
            <button key={title} type="button" class={css.filter} data-chosen={chosen && ""} onClick={open}>
              {chosen?.name ?? title}
              <AssetImage name={`images/coin_mall/${icon}.png`} />
            </button>
          );
        })}
      </div>
    </div>
  );
}

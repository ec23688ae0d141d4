import { AssetImage } from "#kit/asset_image";
import { UKCachedNetworkImage } from "#kit/cached_image";
import { UKColorUtils } from "#kit/color_utils";
import { TabBar } from "#kit/tabs/tab_bar";
import { useNotifier } from "#platform/change_notifier";
import { TrackerContainer } from "#tracking/tracker_container";
import type { RankTabNotifier } from "./rank_tab_notifier";
import css from "./rank_tabs.module.css";
import type { RankingConfigParamsBean } from "./records";

const usualColor = "#FF6D00";

interface Props {
  rankings: RankingConfigParamsBean[];
  tabs: RankTabNotifier;
  labelId: string;
}

/** The rankings of a label side by side; the selected one has its own colour. */
export function RankTabs({ rankings, tabs, labelId }: Props) {
  return (
    <TabBar
      controller={tabs}
      class={css.tabs}
      tabs={rankings.map((ranking, index) => (
        <TrackerContainer
          key={index}
          event={{
            positionId: "MRV102800000000",
            remark: JSON.stringify({ rankingType: ranking.type, labelId, name: ranking.name ?? "" }),
            trackingSource: true,
            distinctFields: { listIndex: index },
          }}
          class={css.tab}
          onTap={() => {
            tabs.index = index;
          }}
        >
          <RankTab ranking={ranking} index={index} tabs={tabs} />
        </TrackerContainer>
      ))}
    />
  );
}

interface TabProps {
  ranking: RankingConfigParamsBean;
  index: number;
  tabs: RankTabNotifier;
}

function RankTab({ ranking: { name, title, tabBgColor, tabImgUrl }, index, tabs }: TabProps) {
  const isSelected = useNotifier(tabs, (notifier) => notifier.index === index);
  const color = UKColorUtils.colorFromString(tabBgColor || usualColor) ?? usualColor;
  return (
    <>
      <div
        class={`${css.body} ${isSelected ? css.selected : ""}`}
        style={{ background: isSelected ? color : undefined }}
      >
        <div class={css.name}>{name}</div>
        <div class={css.title}>{title}</div>
      </div>
      {tabImgUrl ? (
        <UKCachedNetworkImage url={tabImgUrl} class={css.icon} useDefaultPlaceholder={false} />
      ) : (
        <AssetImage name="images/partJob/rank_list_tab_icon.png" class={css.icon} />
      )}
    </>
  );
}

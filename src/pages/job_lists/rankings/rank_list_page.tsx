import { AssetImage } from "#kit/asset_image";
import { BackButton } from "#kit/back_button";
import { UKCachedNetworkImage } from "#kit/cached_image";
import { UKListView } from "#kit/list/list_view";
import { usePageArguments } from "#kit/page/page_arguments";
import { PageFrame } from "#kit/page/page_frame";
import { UKPageView } from "#kit/page/page_view";
import { TabView } from "#kit/tabs/tab_view";
import { useNotifier } from "#platform/change_notifier";
import css from "./rank_list_page.module.css";
import { leastTabs, RankListPageProvider } from "./rank_list_page_provider";
import { RankListProvider } from "./rank_list_provider";
import type { RankTabNotifier } from "./rank_tab_notifier";
import { RankTabs } from "./rank_tabs";
import { type RankingConfigParamsBean, RankListArguments } from "./records";

/** The rankings of a label. */
export function RankListPage() {
  const { labelId, rankingType } = usePageArguments(RankListArguments);
  return (
    <UKPageView
      create={(page) => new RankListPageProvider(page, labelId, rankingType)}
      frame={(content) => (
        <PageFrame bar={null} background="#f7f8fb" icons="light">
          <div class={css.page}>
            <AssetImage name="images/partJob/rank_list_top_bg.webp" class={css.picture} />
            {content}
            <div class={css.back}>
              <BackButton />
            </div>
          </div>
        </PageFrame>
      )}
    >
      {(provider) => <RankListPageView provider={provider} />}
    </UKPageView>
  );
}

function RankListPageView({ provider }: { provider: RankListPageProvider }) {
  const { tabs, labelId, rankingType } = provider;
  const rankings = provider.data ?? [];
  const hasTabs = rankings.length >= leastTabs;
  const typeOf = (index: number) => rankings[index]?.type ?? (rankings.length > 0 ? null : rankingType);
  return (
    <>
      <Picture rankings={rankings} tabs={tabs} />
      <Title tabs={tabs} />
      <div class={css.content}>
        {hasTabs && <RankTabs rankings={rankings} tabs={tabs} labelId={labelId} />}
        <div class={css.lists}>
          <TabView key={hasTabs || typeOf(0)} controller={tabs} count={Math.max(1, rankings.length)}>
            {(index) => <UKListView create={(page) => new RankListProvider(page, labelId, typeOf(index), tabs)} />}
          </TabView>
        </div>
      </div>
    </>
  );
}

/** Each ranking may have a picture of its own; the page's lies under it. */
function Picture({ rankings, tabs }: { rankings: RankingConfigParamsBean[]; tabs: RankTabNotifier }) {
  const selected = useNotifier(tabs, ({ index }) => index);
  const url = rankings[selected]?.headImgUrl;
  return url ? <UKCachedNetworkImage url={url} class={css.picture} useDefaultPlaceholder={false} eager /> : null;
}

function Title({ tabs }: { tabs: RankTabNotifier }) {
  const labelName = useNotifier(tabs, (notifier) => notifier.labelName);
  if (!labelName) return null;
  return (
    <h1 class={css.title}>
      <AssetImage name="images/partJob/rank_list_label_icon.png" />
      <span class={css.label}>{labelName}</span>
    </h1>
  );
}

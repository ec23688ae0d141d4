import type { ComponentChildren } from "preact";
import { useEffect } from "preact/hooks";
import { useAutoRefresh } from "#kit/auto_refresh";
import { UKListView } from "#kit/list/list_view";
import { PageFrame } from "#kit/page/page_frame";
import { PushTipsWidget } from "#kit/push_tips_widget";
import { UKScreenUtil } from "#kit/screen_util";
import { useNotifier } from "#platform/change_notifier";
import { usePageObserver } from "#platform/page_context";
import { useOwned } from "#platform/provide";
import { HostTrackerPlugin } from "#tracking/host_tracker_plugin";
import { useCollapse } from "./collapse";
import { SeckillModule } from "./job_square_limit_time_view";
import css from "./job_square_page.module.css";
import { pageEvent, SquareBar } from "./square_bar";
import { SquareContentProviderB } from "./square_content_provider_b";
import { SquarePageProvider } from "./square_page_provider";
import { StickyHeader } from "./sticky_header";

const cardHeight = 257.8125;
/** The host needs a moment to learn what the user has changed on the page before. */
const addressDelay = 200;

/** The tab with the feed of jobs, under the day's flash sale. */
export function JobSquarePage() {
  const square = useOwned(() => new SquarePageProvider());
  return (
    <UKListView
      create={(page) => new SquareContentProviderB(page, square)}
      frame={(content, provider) => <SquareFrame provider={provider}>{content}</SquareFrame>}
      header={() => <SeckillModule square={square} />}
      columns={2}
      rowHeight={Math.round(UKScreenUtil.relativeWidth(cardHeight))}
    />
  );
}

function SquareFrame({ provider, children }: { provider: SquareContentProviderB; children: ComponentChildren }) {
  const { square } = provider;
  const isLoaded = useNotifier(provider, ({ state }) => state !== "onLoading");
  const { feed, ground, header } = useCollapse(provider);
  const reportPage = async () => {
    await square.address.refresh();
    HostTrackerPlugin.addExposure(pageEvent(square));
  };
  useEffect(() => void reportPage(), []);
  usePageObserver({
    onPageShow: () => void square.addTimeout(() => void reportPage(), addressDelay),
  });
  useAutoRefresh(() => provider.normalRefreshData());
  return (
    <PageFrame bar={<SquareBar square={square} ground={ground} />}>
      <div ref={feed} class={css.feed}>
        {children}
        <StickyHeader square={square} element={header} />
      </div>
      {isLoaded && (
        <div class={css.tips}>
          <PushTipsWidget acmKey="PUSH_GUIDE_VIEW_ACM_FOUND" tipsKey="PUSH_GUIDE_VIEW_FOUND" isDark />
        </div>
      )}
    </PageFrame>
  );
}

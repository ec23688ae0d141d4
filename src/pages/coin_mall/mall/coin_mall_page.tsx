import type { ComponentChildren } from "preact";
import { UKEmptyPage } from "#kit/empty_page";
import { EmptyViewModel } from "#kit/list/empty_rows";
import { UKListView } from "#kit/list/list_view";
import { UKNavigationBar } from "#kit/navigation_bar";
import { PageFrame } from "#kit/page/page_frame";
import { useNotifier } from "#platform/change_notifier";
import { CoinMallContentProvider } from "./coin_mall_content_provider";
import css from "./coin_mall_page.module.css";
import { CoinTopView, TopPicture } from "./coin_top_view";
import { GoodCategoryTabBar } from "./good_category_tab_bar";

const nothingFound = new EmptyViewModel("Nobnob上新中");

/** The user's coins, a raffle for them, and the goods that they buy. */
export function CoinMallPage() {
  return (
    <UKListView
      create={(page) => new CoinMallContentProvider(page)}
      frame={(goods, provider) => <Frame provider={provider}>{goods}</Frame>}
      columns={2}
      rowHeight={260}
      rowsClass={css.goods}
      header={(provider) => (
        <>
          <CoinTopView provider={provider} />
          <GoodCategoryTabBar provider={provider} />
          {provider.hasLostGoods ? (
            <div class={css.lost}>
              <UKEmptyPage state="error" retry={() => void provider.onRefresh()} />
            </div>
          ) : (
            provider.data?.length === 0 && nothingFound.createWidget()
          )}
        </>
      )}
    />
  );
}

function Frame({ provider, children }: { provider: CoinMallContentProvider; children: ComponentChildren }) {
  const fadeDistance = useNotifier(provider, ({ stickyOffset }) => stickyOffset);
  return (
    <PageFrame
      fadeDistance={fadeDistance}
      restsAnywhere
      bar={
        <>
          <div class={css.ground}>
            <TopPicture provider={provider} />
          </div>
          <UKNavigationBar middle={<h1 class={css.title}>金币商城</h1>} />
        </>
      }
    >
      <div class={css.content}>{children}</div>
    </PageFrame>
  );
}

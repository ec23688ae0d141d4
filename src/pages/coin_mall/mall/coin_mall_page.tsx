import { UKEmptyPage } from "#kit/empty_page";
import { EmptyViewModel } from "#kit/list/empty_rows";
import { UKListView } from "#kit/list/list_view";
import { UKNavigationBar } from "#kit/navigation_bar";
import { PageFrame } from "#kit/page/page_frame";
import { useNotifier } from "#platform/change_notifier";
import { useOwned } from "#platform/provide";
import { CoinMallContentProvider } from "./coin_mall_content_provider";
import css from "./coin_mall_page.module.css";
import { CoinMallPageProvider } from "./coin_mall_page_provider";
import { CoinTopView, TopPicture } from "./coin_top_view";
import { GoodCategoryTabBar } from "./good_category_tab_bar";

const nothingFound = new EmptyViewModel("Nobnob上新中");

/** Only by so many px the page moves on by itself: before, it stays where raffle and goods are seen at once. */
const fadeHeight = 88;

/** The user's coins, a raffle for them, and the goods that they buy. */
export function CoinMallPage() {
  const pageProvider = useOwned(() => new CoinMallPageProvider());
  const fadeDistance = useNotifier(pageProvider, ({ stickyOffset }) => stickyOffset);
  return (
    <PageFrame
      fadeStart={Math.max(0, fadeDistance - fadeHeight)}
      fadeDistance={fadeDistance}
      bar={
        <>
          <div class={css.ground}>
            <TopPicture provider={pageProvider} />
          </div>
          <UKNavigationBar middle={<h1 class={css.title}>金币商城</h1>} />
        </>
      }
    >
      <div class={css.content}>
        <UKListView
          create={(page) => new CoinMallContentProvider(page, pageProvider)}
          columns={2}
          rowHeight={260}
          rowsClass={css.goods}
          header={(provider) => (
            <>
              <CoinTopView provider={pageProvider} />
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
      </div>
    </PageFrame>
  );
}

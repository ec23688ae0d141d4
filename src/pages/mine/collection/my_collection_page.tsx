/*
 * Shows the saved jobs as a list under a bar with a tip about push messages. Loading, paging and
 * the reloads after a change are the provider's work; this page only creates it and supplies the
 * frame around the rows.
 */
import { UKListView } from "#kit/list/list_view";
import { UKNavigationBar } from "#kit/navigation_bar";
import { PageFrame } from "#kit/page/page_frame";
import { PushTipsWidget } from "#kit/push_tips_widget";
import { MineCollectionProvider } from "./mine_collection_provider";
import css from "./my_collection_page.module.css";

/** The jobs that the user has saved. */
export function MyCollectionPage() {
  return (
    <UKListView
      create={(page) => new MineCollectionProvider(page)}
      frame={(content) => (
        <PageFrame
          bar={
            <>
              <UKNavigationBar title="我的收藏" />
              <div class={css.tips}>
                <PushTipsWidget acmKey="PUSH_GUIDE_VIEW_ACM_OTHER" tipsKey="PUSH_GUIDE_VIEW_MINE_COLLECT" />
              </div>
            </>
          }
        >
          {content}
        </PageFrame>
      )}
    />
  );
}

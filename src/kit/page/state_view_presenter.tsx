import type { ComponentChildren } from "preact";
import { ActivityIndicator } from "../activity_indicator";
import { UKEmptyPageModel } from "../empty_page";
import css from "./state_view_presenter.module.css";

/** The views of a page's or list's load states. Pages that want others override single ones. */
export class UKRefreshListStateViewPresenter {
  /** The notices that take the place of the content. */
  readonly emptyPageModel = new UKEmptyPageModel();

  /** The text under the last row. */
  noMoreDataText = (): string => "没有更多数据了 ~";

  /** While the first load runs. */
  loadingView(): ComponentChildren {
    return (
      <div class={css.loading}>
        <ActivityIndicator radius={20} />
      </div>
    );
  }

  /** Under the rows while more can be loaded. */
  pullUpLoadMoreView(): ComponentChildren {
    return <div class={css.more}>上拉加载更多</div>;
  }

  /** Under the rows while the next page loads. */
  loadingMoreView(): ComponentChildren {
    return (
      <div class={`${css.more} ${css.loadingMore}`}>
        <ActivityIndicator />
        正在加载更多数据...
      </div>
    );
  }

  /** Under the rows when the next page could not be loaded. */
  errorOnMoreView(retry: () => void): ComponentChildren {
    return (
      <button type="button" class={css.more} onClick={retry}>
        加载失败,点击重试
      </button>
    );
  }

  /** Under the last row. */
  noMoreCanLoadView(): ComponentChildren {
    return <div class={css.noMore}>{this.noMoreDataText()}</div>;
  }
}

/*
 * Collects the views that stand in for content: loading, list footers, notices in place of a page,
 * and placeholders in place of rows. One presenter makes the loading view and the footers, and one
 * model supplies the notices. The footers are built once when the module loads, the rest on each
 * render. The retry callbacks do nothing, so pressing them leaves the samples as they are.
 */
import { UKEmptyPage, UKEmptyPageContainer, UKEmptyPageModel } from "#kit/empty_page";
import { UKHostErrorPage } from "#kit/host_error_page";
import { EmptyItemViewModel, EmptyViewModel, RecommendJobEmptyViewModel } from "#kit/list/empty_rows";
import { UKRefreshListStateViewPresenter } from "#kit/page/state_view_presenter";
import { DemoPage, Samples } from "./demo_page";

const notices = new UKEmptyPageModel();
const presenter = new UKRefreshListStateViewPresenter();

/**
 * The keys serve as titles and as render keys. Object.entries keeps the order written here, so a
 * new footer appears where it is added.
 */
const footers = {
  "More to load": presenter.pullUpLoadMoreView(),
  "Loading more": presenter.loadingMoreView(),
  "Failed to load more": presenter.errorOnMoreView(() => {}),
  "The end": presenter.noMoreCanLoadView(),
};

/** What pages and lists show when they have no content, and under their last row. */
export function StatesDemo() {
  // The notices are keyed by subtitle, so no two of them may share one.
  return (
    <DemoPage title="Load states">
      <Samples title="Loading">
        <div style={{ height: "80px" }}>{presenter.loadingView()}</div>
      </Samples>
      {Object.entries(footers).map(([title, footer]) => (
        <Samples key={title} title={title}>
          {footer}
        </Samples>
      ))}
      {[notices.noDataInfo, notices.serviceErrorInfo, notices.noNetworkInfo, notices.toLoginInfo].map((info) => (
        <Samples key={info.subtitle} title="In place of a page">
          <UKEmptyPageContainer info={info} bottom="0" />
        </Samples>
      ))}
      <Samples title="By the connection: without a way on, and with one">
        <UKEmptyPage state="noData" />
        <UKEmptyPage state="error" retry={() => {}} />
      </Samples>
      <Samples title="A page that can't be shown">
        <div style={{ height: "440px" }}>
          <UKHostErrorPage message="职位加载失败,点击返回" retry={() => {}} />
        </div>
      </Samples>
      <Samples title="In place of rows">
        {new EmptyViewModel("暂无数据").createWidget()}
        {new RecommendJobEmptyViewModel("暂无推荐职位").createWidget()}
        {new EmptyItemViewModel(notices.noDataInfo, "246px").createWidget()}
      </Samples>
    </DemoPage>
  );
}

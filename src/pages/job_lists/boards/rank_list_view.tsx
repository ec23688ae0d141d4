/*
 * Lays out one list of a board from its provider: jobs, then the footer or a notice that there are
 * none, then the other boards. The other boards are followed separately through useFact, so they
 * can appear after the jobs. The footer turns the provider's footerState into a button, a retry, a
 * spinner or nothing, and both button and retry go to onLoading.
 */
import downGlyph from "#images/iconfont/58930_arrow_down.svg?raw";
import { ActivityIndicator } from "#kit/activity_indicator";
import { UKBaseButton } from "#kit/button";
import { UKEmptyPageContainer } from "#kit/empty_page";
import { CustomIcon } from "#kit/icon";
import { useFact } from "#kit/known";
import { px } from "#kit/screen_util";
import { TrackerContainer } from "#tracking/tracker_container";
import { OtherBoards } from "./other_boards";
import { RankItem } from "./rank_item";
import css from "./rank_list_view.module.css";
import type { RankListViewProvider } from "./rank_list_view_provider";

/** The ranked jobs, what loads more of them, and the boards of other circles. */
export function RankListView({ provider }: { provider: RankListViewProvider }) {
  const { data, kind, footerState, emptyPageModel, stateViewPresenter, listType } = provider;
  const otherBoards = useFact(provider.otherBoards);
  // Missing data is drawn like an empty list, with the notice in place of the footer.
  const jobs = data ?? [];
  // The closing notice belongs under the other boards, so it waits until they are known; a board
  // without jobs has the empty notice instead.
  return (
    <div class={css.rows} data-rows>
      {jobs.map((job, place) => (
        <RankItem key={job.partJobId} job={job} place={place} kind={kind} listType={listType} />
      ))}
      {jobs.length === 0 ? (
        <div class={css.empty}>
          <UKEmptyPageContainer info={emptyPageModel.noDataInfo} bottom="0" />
        </div>
      ) : (
        <RankListFooter provider={provider} />
      )}
      {otherBoards && <OtherBoards boards={otherBoards} kind={kind} />}
      {otherBoards && footerState === "noData" && jobs.length > 0 && stateViewPresenter.noMoreCanLoadView()}
    </div>
  );
}

function RankListFooter({ provider }: { provider: RankListViewProvider }) {
  const load = () => provider.onLoading();
  // Functions, so that only the view of the present state is built. The result is called at once,
  // so each footerState needs an entry.
  const views = {
    complete: () => (
      <TrackerContainer event={{ positionId: `${provider.kind.position}10041001` }} onTap={load} class={css.footer}>
        <span class={css.more}>
          <CustomIcon glyph={downGlyph} size={px(12)} />
        </span>
        展开更多热推职位
      </TrackerContainer>
    ),
    // Asks again through the same call as the button for more.
    failed: () => (
      <UKBaseButton onTap={load} class={css.footer}>
        加载失败,点击重试
      </UKBaseButton>
    ),
    loading: () => (
      <div class={css.footer}>
        <ActivityIndicator radius={20} />
        加载中 ...
      </div>
    ),
    // Nothing here, because RankListView puts the closing notice further down, below the other
    // boards.
    noData: () => null,
  };
  return views[provider.footerState]();
}

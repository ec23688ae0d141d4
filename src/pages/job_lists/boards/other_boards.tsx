/*
 * Draws the boards of other circles as cards under a common title. RankListView hands over boards
 * that are already fetched, in the one shape that both kinds share, so nothing here asks the
 * server or keeps state. A tap on a card opens that circle's board with the page type of the
 * present one.
 */
import { MrvPageRouter } from "#bridge/mrv_page_router";
import { AssetImage } from "#kit/asset_image";
import { UKCachedNetworkImage } from "#kit/cached_image";
import { usePageContext } from "#platform/page_context";
import { TrackerContainer } from "#tracking/tracker_container";
import { type BoardKind, listTypes, type OtherBoard } from "./board_kinds";
import css from "./other_boards.module.css";
import { medalOf } from "./rank_item";

/**
 * Places 0 to 2, just those that have a medal of their own in medalOf.
 */
const shownJobs = 3;

/** Leads to the boards of other schools or business circles. */
export function OtherBoards({ boards, kind }: { boards: OtherBoard[]; kind: BoardKind }) {
  // Without boards the title goes, too.
  if (boards.length === 0) return null;
  return (
    <section>
      <h2 class={css.title}>{kind.othersTitle}</h2>
      <div class={css.cards}>
        {boards.map((board, index) => (
          <OtherBoardCard key={index} board={board} index={index} kind={kind} />
        ))}
      </div>
    </section>
  );
}

function OtherBoardCard({ board, index, kind }: { board: OtherBoard; index: number; kind: BoardKind }) {
  const page = usePageContext();
  const { circleCode, title, image, hot, jobTitles } = board;
  // The offline type opens the first tab of a school's board; a board without tabs shows its
  // single list regardless.
  const open = () =>
    void MrvPageRouter.open(page, "CIRCLE_RECOMMEND_JOBS", {
      pageType: kind.pageType,
      jobType: listTypes.offline,
      circleCode,
    });
  // Positions count up from 1001: the second card on a school's board has 210110031002. A `hot` of
  // 0 is still shown, only null hides it.
  return (
    <TrackerContainer event={{ positionId: `${kind.position}1003${1001 + index}` }} onTap={open} class={css.card}>
      <div class={css.picture}>
        <UKCachedNetworkImage url={image} width="100%" height="100%" />
        {hot !== null && (
          <span class={css.hot}>
            <AssetImage name="images/partJob/rank_hot_icon_white.png" />
            {hot}
          </span>
        )}
      </div>
      <h3 class={css.name}>{title}</h3>
      {jobTitles?.slice(0, shownJobs).map((jobTitle, place) => (
        <div key={place} class={css.job}>
          <span class={css.medal} style={medalOf(place)}>
            {place + 1}
          </span>
          <span class={css.job_title}>{jobTitle}</span>
        </div>
      ))}
    </TrackerContainer>
  );
}

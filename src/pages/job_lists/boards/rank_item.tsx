/*
 * Draws one row of a board and supplies the medals, which the cards of other boards use as well.
 * The place decides how much a row shows: the podium gets a ribbon and a line with views and
 * application state, the places after it a plain view count, and the later ones lose the medal.
 * The BoardKind tells which count to read and how to word it for the podium. A tap opens the job's
 * details.
 */
import type { CSSProperties } from "preact";
import { MrvPageRouter } from "#bridge/mrv_page_router";
import bronzeMedal from "#images/partJob/rank_bronze.svg?inline";
import goldMedal from "#images/partJob/rank_gold.svg?inline";
import normalMedal from "#images/partJob/rank_normal.svg?inline";
import silverMedal from "#images/partJob/rank_silver.svg?inline";
import type { RankListJobBean } from "#jobs/job_records";
import { PartJobCommonItem } from "#jobs/part_job_common_item";
import { AssetImage } from "#kit/asset_image";
import { UKCachedNetworkImage } from "#kit/cached_image";
import { isIOS } from "#platform/device";
import { usePageContext } from "#platform/page_context";
import { TrackerContainer } from "#tracking/tracker_container";
import { type BoardKind, listTypes } from "./board_kinds";
import css from "./rank_item.module.css";

/**
 * Indexed by place from 0, so the order is the ranking. From place 3 on there is no entry, and
 * both medalOf and RankItem rely on getting undefined there.
 */
const podium = [
  { medal: goldMedal, text: "本周最热", color: "#fa5555" },
  { medal: silverMedal, text: "Top2", color: "#8496b3" },
  { medal: bronzeMedal, text: "Top3", color: "#e89686" },
];
/**
 * Places 0 to 6 carry the numbers 1 to 7, as many as RankListViewProvider asks for at a time.
 * Those from 3 to 6 have the normal medal.
 */
const placesWithMedal = 7;

/** The medal of a place on a board, behind its number. */
export function medalOf(place: number): CSSProperties {
  // The quotes matter: an inlined picture may hold brackets or blanks, which would end an unquoted
  // url().
  return { backgroundImage: `url("${podium[place]?.medal ?? normalMedal}")` };
}

interface Props {
  job: RankListJobBean;
  /** From 0. */
  place: number;
  kind: BoardKind;
  /**
   * One of `listTypes`. A business board uses the online type for its only list, so the company is
   * shown only if the board has tabs as well.
   */
  listType: number;
}

/** A job on a board. The three hottest say how many have looked at them, and whether the user has applied. */
export function RankItem({ job, place, kind, listType }: Props) {
  const page = usePageContext();
  const honour = podium[place];
  // Schools count by jobBrowse, business circles by jobHot; null is shown as 0.
  const views = kind.viewsOf(job) ?? 0;
  // All rows share one position, and the index in distinctFields tells them apart. The sign
  // picture follows `job.applied`, which the provider sets to 1 after a successful application
  // before it draws the list again.
  return (
    <TrackerContainer
      class={css.row}
      event={{
        positionId: `${kind.position}10021000`,
        distinctFields: { index: place },
        moduleData: job,
        listTag: 1,
        source: true,
      }}
      onTap={() => void MrvPageRouter.open(page, "USER_PART_JOB_DETAIL_PAGE", { partJobId: job.partJobId })}
    >
      <div class={css.card}>
        <div class={css.job}>
          {job.logo && <UKCachedNetworkImage url={job.logo} class={css.logo} />}
          <PartJobCommonItem
            job={job}
            showCompany={kind.hasTabs && listType === listTypes.online}
            trailing={honour ? undefined : `${views}人浏览过`}
            class={css.texts}
          />
        </div>
        {honour && (
          <div class={css.apply}>
            <div class={css.views} style={{ fontWeight: isIOS() ? 300 : 400 }}>
              <AssetImage name="images/partJob/rank_hot_icon.png" />
              {views}
              {kind.viewers}
            </div>
            <AssetImage
              name={`images/partJob/job_rank_${job.applied === 1 ? "signed" : "sign"}.png`}
              alt={job.applied === 1 ? "已报名" : "立即报名"}
              class={css.sign}
            />
          </div>
        )}
      </div>
      {honour && (
        <span class={css.honour} style={{ background: honour.color }}>
          {honour.text}
        </span>
      )}
      {place < placesWithMedal && (
        <span class={css.medal} style={medalOf(place)}>
          {place + 1}
        </span>
      )}
    </TrackerContainer>
  );
}

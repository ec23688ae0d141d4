/*
 * Shows a job's place on a ranking as a tappable row with an optional logo and badge.
 * `readRankTag` does the work of choosing texts, pictures and the jump target; the view only lays
 * out the finished tag.
 */
import { MrvPageRouter } from "#bridge/mrv_page_router";
import arrowGlyph from "#images/iconfont/58891_arrow_right.svg?raw";
import { CustomIcon } from "#kit/icon";
import { px } from "#kit/screen_util";
import { SmallPicture } from "#kit/small_picture";
import { usePageContext } from "#platform/page_context";
import type { ComponentAnalyzeEntity, ComponentKind } from "../component_manager";
import { JobTracker } from "../job_tracker";
import css from "./job_detail_rank.module.css";
import { type RankTag, readRankTag } from "./rank_tag";

function JobDetailRankAreaComponentView({ entity: tag }: ComponentAnalyzeEntity<RankTag>) {
  const page = usePageContext();
  const { positionId, remark, jumpKey, jumpParams, logo, badge, color } = tag;
  // A tag without a `jumpKey` opens nothing when tapped. The background runs from the tag's color
  // at the top to white at 45% of the height. A badge's `rank` may be an empty string, in which
  // case the icon stands alone.
  return (
    <JobTracker
      positionId={positionId}
      remark={remark}
      onTap={() => jumpKey && void MrvPageRouter.openAsSent(page, jumpKey, jumpParams)}
      class={css.row}
      style={{ background: `linear-gradient(${color}, white 45%)` }}
    >
      {logo && <img src={logo} alt="" class={css.logo} />}
      {badge && (
        <span class={css.badge}>
          <SmallPicture url={badge.icon} width={px(16)} height={px(16)} />
          <b>{badge.rank}</b>
        </span>
      )}
      <span class={css.text}>{tag.text}</span>
      <CustomIcon glyph={arrowGlyph} size={px(14)} class={css.arrow} />
    </JobTracker>
  );
}

/**
 * `readRankTag` gives null for a tag without parameters and throws when its `param` can't be
 * parsed, so `read` does the same.
 */
export const jobDetailRank: ComponentKind<RankTag> = { read: readRankTag, view: JobDetailRankAreaComponentView };

import { DefaultJobItemViewModel } from "#jobs/default_job_item_view_model";
import { JobItemRow } from "#jobs/job_item_row";
import type { JobEntity } from "#jobs/job_records";
import { du } from "#kit/screen_util";
import css from "./rank_job_row.module.css";
import type { RankListProvider } from "./rank_list_provider";

/** Stands above what the label recommends. */
export function RecommendTitle() {
  return <h2 class={css.recommendations}>为你推荐</h2>;
}

/** A job that the label recommends beside its ranking. */
export function recommendItem(job: JobEntity, index: number, { labelId, tabs }: RankListProvider): JobItemRow {
  const card = new DefaultJobItemViewModel(job, {
    positionId: "811710250000",
    distinctFields: { index, listIndex: tabs.index },
    pageArgs: JSON.stringify({ labelId }),
  });
  card.margin = du(index === 0 ? 12 : 0, 8, 8);
  return new JobItemRow(card);
}

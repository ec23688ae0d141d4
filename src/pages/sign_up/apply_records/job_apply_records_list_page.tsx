/*
 * Sets up one tab: the list view gets a view model made for this tab, and the frame puts the
 * filter bar above the rows. Bar and rows share that view model, so a choice in the bar reaches
 * the list.
 */
import type { BannerEntity } from "#jobs/banner_entity";
import { UKListView } from "#kit/list/list_view";
import { JobApplyRecordsFilterBar } from "./job_apply_records_filter_bar";
import css from "./job_apply_records_list_page.module.css";
import { JobApplyRecordsVM } from "./job_apply_records_vm";

interface Props {
  listIndex: number;
  banner: BannerEntity | null;
}

/** One tab: its filters over its applications. */
export function JobApplyRecordsListPage({ listIndex, banner }: Props) {
  return (
    <UKListView
      create={(page) => new JobApplyRecordsVM(page, listIndex)}
      frame={(rows, recordsVM) => (
        <div class={css.page}>
          <JobApplyRecordsFilterBar recordsVM={recordsVM} banner={banner} />
          <div class={css.list}>{rows}</div>
        </div>
      )}
    />
  );
}

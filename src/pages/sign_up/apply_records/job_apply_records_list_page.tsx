import { useState } from "preact/hooks";
import type { BannerEntity } from "#jobs/banner_entity";
import { UKBaseConfig } from "#kit/config";
import { UKAutoRefreshListView } from "#kit/list/auto_refresh_list_view";
import { UKRefreshListStateViewPresenter } from "#kit/page/state_view_presenter";
import { JobApplyRecordsFilterBar } from "./job_apply_records_filter_bar";
import { JobApplyRecordsListItem } from "./job_apply_records_list_item";
import css from "./job_apply_records_list_page.module.css";
import { JobApplyRecordsVM } from "./job_apply_records_vm";

interface Props {
  listIndex: number;
  banner: BannerEntity | null;
}

/** One tab: its filters over its applications. */
export function JobApplyRecordsListPage({ listIndex, banner }: Props) {
  const [recordsVM] = useState(() => new JobApplyRecordsVM(listIndex));
  const [stateViewPresenter] = useState(() => createStateViews(recordsVM));
  return (
    <div class={css.page}>
      <JobApplyRecordsFilterBar recordsVM={recordsVM} banner={banner} />
      <div class={css.list}>
        <UKAutoRefreshListView
          controller={recordsVM.controller}
          dataPresenter={recordsVM}
          stateViewPresenter={stateViewPresenter}
          itemPresenter={{
            rowCount: () => recordsVM.dataList.length,
            items: (_, row) => {
              const viewModel = recordsVM.dataList[row];
              // A reload may put another application in this place.
              return (
                viewModel && (
                  <JobApplyRecordsListItem
                    key={viewModel.record.partJobApplyId}
                    {...{ viewModel, recordsVM }}
                    index={row}
                  />
                )
              );
            },
          }}
        />
      </div>
    </div>
  );
}

/** Without applications the list can be asked for again: the first one may have been sent just now. */
function createStateViews({ controller }: JobApplyRecordsVM): UKRefreshListStateViewPresenter {
  const views = new UKRefreshListStateViewPresenter();
  Object.assign(views.emptyPageModel.noDataInfo, {
    buttonTitle: "重新加载",
    buttonColor: UKBaseConfig.themeColor,
    action: () => controller.reload(),
  });
  return views;
}

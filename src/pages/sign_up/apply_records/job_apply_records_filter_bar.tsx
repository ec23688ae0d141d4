import { useRef } from "preact/hooks";
import { MrvPageRouter } from "#bridge/mrv_page_router";
import downGlyph from "#images/iconfont/58896_triangle_down.svg?raw";
import type { BannerEntity } from "#jobs/banner_entity";
import { UKBaseButton } from "#kit/button";
import { UKCachedNetworkImage } from "#kit/cached_image";
import { CustomIcon } from "#kit/icon";
import { du } from "#kit/screen_util";
import { useNotifier } from "#platform/change_notifier";
import { usePageContext } from "#platform/page_context";
import { TrackerContainer } from "#tracking/tracker_container";
import type { FilterChoice } from "./filter_choice";
import css from "./job_apply_records_filter_bar.module.css";
import { chooseFilterOption } from "./job_apply_records_filter_select_view";
import type { JobApplyRecordsVM } from "./job_apply_records_vm";

interface Props {
  recordsVM: JobApplyRecordsVM;
  banner: BannerEntity | null;
}

export function JobApplyRecordsFilterBar({ recordsVM, banner }: Props) {
  const { controller, jobType, timeEnum, listIndex } = recordsVM;
  const page = usePageContext();
  const bar = useRef<HTMLDivElement>(null);
  const choose = async (filter: FilterChoice) => {
    filter.open();
    const bottom = bar.current?.getBoundingClientRect().bottom ?? 0;
    const isNew = filter.close(await chooseFilterOption(filter, bottom, page));
    if (isNew) controller.reload();
  };
  return (
    <div class={css.bar} ref={bar}>
      <FilterButton filter={jobType} onTap={() => choose(jobType)} />
      <FilterButton filter={timeEnum} onTap={() => choose(timeEnum)} />
      {banner && (
        <TrackerContainer
          event={{ positionId: "813621290000", remark: JSON.stringify({ listIndex }) }}
          onTap={() => void MrvPageRouter.openByUniversalJump(page, banner)}
          class={css.banner}
        >
          <b>{banner.title}</b>
          <UKCachedNetworkImage url={banner.image} class={css.bannerImage} />
        </TrackerContainer>
      )}
    </div>
  );
}

function FilterButton({ filter, onTap }: { filter: FilterChoice; onTap: () => Promise<void> }) {
  const { label, isOpen } = useNotifier(filter);
  return (
    <UKBaseButton class={`${css.filter} ${isOpen ? css.open : ""}`} onTap={onTap}>
      {label}
      <CustomIcon glyph={downGlyph} size={du(10)} />
    </UKBaseButton>
  );
}

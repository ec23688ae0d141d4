/*
 * Draws the bar over a tab's applications: a button for each of the two filters, and a banner if
 * there is one. The buttons keep no choice themselves. Each follows its own index in the tab's
 * view model, lets the user pick from a list laid under the bar, and hands a changed choice back
 * to the view model.
 */
import type { RefObject } from "preact";
import { useRef } from "preact/hooks";
import { MrvPageRouter } from "#bridge/mrv_page_router";
import downGlyph from "#images/iconfont/58896_triangle_down.svg?raw";
import type { BannerEntity } from "#jobs/banner_entity";
import { UKBaseButton } from "#kit/button";
import { UKCachedNetworkImage } from "#kit/cached_image";
import { CustomIcon } from "#kit/icon";
import { du } from "#kit/screen_util";
import { useSingleAction } from "#kit/single_action";
import { useNotifier } from "#platform/change_notifier";
import { usePageContext } from "#platform/page_context";
import { TrackerContainer } from "#tracking/tracker_container";
import { type FilterName, filters } from "./filters";
import css from "./job_apply_records_filter_bar.module.css";
import { chooseFilterOption } from "./job_apply_records_filter_select_view";
import type { JobApplyRecordsVM } from "./job_apply_records_vm";

interface Props {
  recordsVM: JobApplyRecordsVM;
  banner: BannerEntity | null;
}

export function JobApplyRecordsFilterBar({ recordsVM, banner }: Props) {
  const page = usePageContext();
  const bar = useRef<HTMLDivElement>(null);
  return (
    <div class={css.bar} ref={bar}>
      <FilterButton name="jobType" recordsVM={recordsVM} bar={bar} />
      <FilterButton name="timeEnum" recordsVM={recordsVM} bar={bar} />
      {banner && (
        <TrackerContainer
          event={{ positionId: "813621290000", remark: JSON.stringify({ listIndex: recordsVM.listIndex }) }}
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

interface FilterButtonProps {
  name: FilterName;
  recordsVM: JobApplyRecordsVM;
  /** The options are listed below it. */
  bar: RefObject<HTMLElement | null>;
}

function FilterButton({ name, recordsVM, bar }: FilterButtonProps) {
  const page = usePageContext();
  const chosen = useNotifier(recordsVM, ({ choice }) => choice[name]);
  const { run, isRunning } = useSingleAction(async () => {
    // Measured at the tap, since the list is placed in screen coordinates and the bar may have
    // moved since it was drawn. Without a mounted bar the list starts at the top, at 0.
    const bottom = bar.current?.getBoundingClientRect().bottom ?? 0;
    const index = await chooseFilterOption(filters[name], chosen, bottom, page);
    // Closing the list without a choice brings undefined, while 0 is a real choice, so a plain
    // truth test would lose the first option. The other filter is kept: with { jobType: 0,
    // timeEnum: 2 }, picking 3 for jobType asks for { jobType: 3, timeEnum: 2 }.
    if (index !== undefined && index !== chosen) void recordsVM.choose({ ...recordsVM.choice, [name]: index });
  });
  return (
    <UKBaseButton class={`${css.filter} ${isRunning ? css.open : ""}`} onTap={run}>
      {filters[name].options[chosen]?.[1]}
      <CustomIcon glyph={downGlyph} size={du(10)} />
    </UKBaseButton>
  );
}

import type { ComponentChildren } from "preact";
import { useRef, useState } from "preact/hooks";
import { userMessageOf } from "#http/request_error";
import { AssetImage } from "#kit/asset_image";
import { UKDialogRoute } from "#kit/dialog_route";
import { UKListView } from "#kit/list/list_view";
import { useSingleAction } from "#kit/single_action";
import type { TabController } from "#kit/tabs/tab_controller";
import { UKToast } from "#kit/toast";
import { useNotifier } from "#platform/change_notifier";
import { useListen } from "#platform/listen";
import { usePageContext } from "#platform/page_context";
import { useProvided } from "#platform/provide";
import { FilterPopupAlertDialog } from "./filter_popup_alert_dialog";
import { PageFilterParams } from "./page_filter_params";
import type { ClassifyData, SecondaryJobsFilterParamsData } from "./records";
import { SecondaryJobListFilterView } from "./secondary_job_list_filter_view";
import css from "./secondary_job_list_view.module.css";
import { SecondaryJobsModel } from "./secondary_jobs_model";

interface Props {
  classify: ClassifyData;
  tabs: TabController;
  tabIndex: number;
}

/** From here on a button leads back to the top. */
const farDown = 1500;
const popUp = { background: "rgb(255 255 255 / 10%)" };

/** One tab: its jobs, and how they are sorted and filtered. */
export function SecondaryJobListView({ classify, tabs, tabIndex }: Props) {
  return (
    <UKListView
      create={(page) => new SecondaryJobsModel(page, classify, tabIndex)}
      frame={(rows, jobs) => (
        <div class={css.tab}>
          <FilterBar jobs={jobs} tabs={tabs} />
          <Rows jobs={jobs}>{rows}</Rows>
        </div>
      )}
    />
  );
}

function FilterBar({ jobs, tabs }: { jobs: SecondaryJobsModel; tabs: TabController }) {
  const page = usePageContext();
  const filterParams = useProvided(PageFilterParams);
  const sortTitle = useNotifier(jobs).choice.sortRule?.value ?? "默认排序";

  /** Waits for choices that aren't there yet. The user may have turned to something else before they come. */
  const canChoose = async (isThere: () => boolean): Promise<boolean> => {
    const isNewest = filterParams.beginLoad("choice");
    if (isThere()) return true;
    try {
      await (filterParams.value ? filterParams.load() : filterParams.current());
    } catch (error) {
      if (isNewest()) UKToast.show(userMessageOf(error), page);
    }
    return isThere() && isNewest() && tabs.index === jobs.tabIndex && page.isInView;
  };

  const sort = useSingleAction(async () => {
    if (!(await canChoose(() => !!filterParams.value?.sortRules?.length))) return;
    const rules = filterParams.value?.sortRules ?? [];
    const titles = rules.map(({ value }) => value ?? "");
    const index = await UKDialogRoute.show<number>(
      ({ close }) => <FilterPopupAlertDialog titles={titles} selected={titles.indexOf(sortTitle)} onSelect={close} />,
      page,
      popUp,
    );
    if (index !== undefined) void jobs.choose({ sortRule: rules[index] });
  });
  const filter = useSingleAction(async () => {
    if (!(await canChoose(() => filterParams.value !== undefined))) return;
    const choices = (jobs.choice.filter ?? filterParams.value)?.copy();
    if (!choices) return;
    const confirmed = await UKDialogRoute.show<SecondaryJobsFilterParamsData>(
      ({ close }) => <SecondaryJobListFilterView state={choices} onConfirm={close} />,
      page,
      popUp,
    );
    if (confirmed) void jobs.choose({ filter: confirmed });
  });
  return (
    <div class={css.bar}>
      <FilterButton title={sortTitle} isOpen={sort.isRunning} onTap={() => void sort.run()} />
      <FilterButton title="筛选" isOpen={filter.isRunning} onTap={() => void filter.run()} />
    </div>
  );
}

function FilterButton({ title, isOpen, onTap }: { title: string; isOpen: boolean; onTap: () => void }) {
  return (
    <button type="button" aria-expanded={isOpen} onClick={onTap}>
      <span>{title}</span>
      <AssetImage name={`images/Filter/${isOpen ? "filter_up_selected" : "filter_down_normal"}.png`} />
    </button>
  );
}

/** The rows, and far down a way back to their top. */
function Rows({ jobs, children }: { jobs: SecondaryJobsModel; children: ComponentChildren }) {
  const [isFarDown, setFarDown] = useState(false);
  const list = useRef<HTMLDivElement>(null);
  const followScroll = () => setFarDown((jobs.scroller?.scrollTop ?? 0) > farDown);
  useListen(list, "scroll", followScroll, { capture: true, passive: true });
  return (
    <div ref={list} class={css.list}>
      {children}
      {isFarDown && (
        <button type="button" class={css.top} aria-label="回到顶部" onClick={() => jobs.scroller?.scrollTo(0, 0)}>
          <AssetImage name="images/job_back_top.png" />
        </button>
      )}
    </div>
  );
}

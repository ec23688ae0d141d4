import type { ComponentChildren } from "preact";
import { useRef, useState } from "preact/hooks";
import { userMessageOf } from "#http/request_error";
import { AssetImage } from "#kit/asset_image";
import { UKDialogRoute } from "#kit/dialog_route";
import { UKListView } from "#kit/list/list_view";
import { useSingleAction } from "#kit/single_action";
import { UKToast } from "#kit/toast";
import { useNotifier } from "#platform/change_notifier";
import { useListen } from "#platform/listen";
import { usePageContext } from "#platform/page_context";
import { useProvided } from "#platform/provide";
import { FilterPopupAlertDialog } from "./filter_popup_alert_dialog";
import type { ClassifyData, SecondaryJobsFilterParamsData } from "./records";
import { SecondaryJobListFilterView } from "./secondary_job_list_filter_view";
import css from "./secondary_job_list_view.module.css";
import { SecondaryJobsModel, SecondaryJobsPageModel } from "./secondary_jobs_model";

interface Props {
  classify: ClassifyData;
  tabIndex: number;
}

/** From here on a button leads back to the top. */
const farDown = 1500;
const popUp = { background: "rgb(255 255 255 / 10%)" };

/** One tab: its jobs, and how they are sorted and filtered. */
export function SecondaryJobListView({ classify, tabIndex }: Props) {
  return (
    <UKListView
      create={(page) => new SecondaryJobsModel(page, classify, tabIndex)}
      frame={(rows, jobs) => (
        <div class={css.tab}>
          <FilterBar jobs={jobs} />
          <Rows jobs={jobs}>{rows}</Rows>
        </div>
      )}
    />
  );
}

function FilterBar({ jobs }: { jobs: SecondaryJobsModel }) {
  const page = usePageContext();
  const { filterParams } = useProvided(SecondaryJobsPageModel);
  const sortTitle = useNotifier(jobs).choice.sortRule?.value ?? "默认排序";

  /** What there is to choose from may be lost, or still to come: the next tap finds it. */
  const loadChoices = () => filterParams.load().catch((error) => UKToast.show(userMessageOf(error), page));

  const sort = useSingleAction(async () => {
    const rules = filterParams.value?.sortRules ?? [];
    if (rules.length === 0) return loadChoices();
    const titles = rules.map(({ value }) => value ?? "");
    const index = await UKDialogRoute.show<number>(
      ({ close }) => <FilterPopupAlertDialog titles={titles} selected={titles.indexOf(sortTitle)} onSelect={close} />,
      page,
      popUp,
    );
    if (index !== undefined) void jobs.choose({ ...jobs.choice, sortRule: rules[index] });
  });
  const filter = useSingleAction(async () => {
    const choices = (jobs.choice.filter ?? filterParams.value)?.copy();
    if (!choices) return loadChoices();
    const confirmed = await UKDialogRoute.show<SecondaryJobsFilterParamsData>(
      ({ close }) => <SecondaryJobListFilterView state={choices} onConfirm={close} />,
      page,
      popUp,
    );
    if (confirmed) void jobs.choose({ ...jobs.choice, filter: confirmed });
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
  const hasRows = useNotifier(jobs, ({ state }) => state === "onNormal");
  const list = useRef<HTMLDivElement>(null);
  const followScroll = () => setFarDown((jobs.scroller?.scrollTop ?? 0) > farDown);
  useListen(list, "scroll", followScroll, { capture: true, passive: true });
  return (
    <div ref={list} class={css.list}>
      {children}
      {hasRows && isFarDown && (
        <button type="button" class={css.top} aria-label="回到顶部" onClick={() => jobs.scroller?.scrollTo(0, 0)}>
          <AssetImage name="images/job_back_top.png" />
        </button>
      )}
    </div>
  );
}

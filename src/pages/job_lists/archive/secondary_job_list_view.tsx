import { useRef, useState } from "preact/hooks";
import { userMessageOf } from "#http/request_error";
import { AssetImage } from "#kit/asset_image";
import { UKDialogRoute } from "#kit/dialog_route";
import { AutoRefreshListViewController, UKAutoRefreshListView } from "#kit/list/auto_refresh_list_view";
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
import { SecondaryJobItemView } from "./secondary_job_item_view";
import { SecondaryJobListFilterView } from "./secondary_job_list_filter_view";
import css from "./secondary_job_list_view.module.css";
import { SecondaryJobsModel } from "./secondary_jobs_model";
import { SecondaryNotifier } from "./secondary_notifier";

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
  const page = usePageContext();
  const filterParams = useProvided(PageFilterParams);
  const [model] = useState(() => new SecondaryJobsModel(classify));
  const [controller] = useState(() => new AutoRefreshListViewController());
  const [notifier] = useState(() => new SecondaryNotifier());
  const [sortTitle, setSortTitle] = useState("默认排序");
  const classId = classify.classificationId ?? 0;

  const list = useRef<HTMLDivElement>(null);
  const followScroll = () => {
    notifier.scrollToTopButtonVisible = (controller.scroller?.scrollTop ?? 0) > farDown;
  };
  useListen(list, "scroll", followScroll, { capture: true, passive: true });

  const reload = () => {
    notifier.scrollToTopButtonVisible = false;
    controller.reload();
  };
  /** Waits for choices that aren't there yet. The user may have turned to something else before they come. */
  const canChoose = async (isThere: () => boolean): Promise<boolean> => {
    const isNewest = filterParams.beginLoad("choice");
    if (isThere()) return true;
    try {
      await filterParams.fetchFilterParamsInitData();
    } catch (error) {
      if (isNewest()) UKToast.show(userMessageOf(error), page);
    }
    return isThere() && isNewest() && tabs.index === tabIndex && page.isShown;
  };

  const sort = useSingleAction(async () => {
    if (!(await canChoose(() => !!filterParams.staticModel?.sortRules?.length))) return;
    const rules = filterParams.staticModel?.sortRules ?? [];
    const titles = rules.map(({ value }) => value ?? "");
    const index = await UKDialogRoute.show<number>(
      ({ close }) => <FilterPopupAlertDialog titles={titles} selected={titles.indexOf(sortTitle)} onSelect={close} />,
      page,
      popUp,
    );
    if (index === undefined) return;
    setSortTitle(titles[index] ?? "");
    model.sortRules = rules[index]?.key ?? null;
    reload();
  });
  const filter = useSingleAction(async () => {
    if (!(await canChoose(() => filterParams.staticModel !== null))) return;
    const choices = filterParams.getParamsModel(classId)?.copy();
    if (!choices) return;
    const confirmed = await UKDialogRoute.show<SecondaryJobsFilterParamsData>(
      ({ close }) => <SecondaryJobListFilterView state={choices} onConfirm={close} />,
      page,
      popUp,
    );
    if (!confirmed) return;
    filterParams.updateParamsModel(confirmed, classId);
    model.takeFilter(confirmed);
    reload();
  });

  return (
    <div class={css.tab}>
      <div class={css.bar}>
        <FilterButton title={sortTitle} isOpen={sort.isRunning} onTap={() => void sort.run()} />
        <FilterButton title="筛选" isOpen={filter.isRunning} onTap={() => void filter.run()} />
      </div>
      <div ref={list} class={css.list}>
        <UKAutoRefreshListView
          controller={controller}
          dataPresenter={model}
          itemPresenter={{
            rowCount: () => model.dataList.length,
            items: (_, row) => {
              const job = model.dataList[row];
              return job && <SecondaryJobItemView job={job} index={row} tabIndex={tabIndex} />;
            },
          }}
        />
        <BackToTop controller={controller} notifier={notifier} />
      </div>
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

function BackToTop({
  controller,
  notifier,
}: {
  controller: AutoRefreshListViewController;
  notifier: SecondaryNotifier;
}) {
  const isVisible = useNotifier(notifier, ({ scrollToTopButtonVisible }) => scrollToTopButtonVisible);
  if (!isVisible) return null;
  return (
    <button type="button" class={css.top} aria-label="回到顶部" onClick={() => controller.scroller?.scrollTo(0, 0)}>
      <AssetImage name="images/job_back_top.png" />
    </button>
  );
}

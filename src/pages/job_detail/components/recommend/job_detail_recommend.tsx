import { useEffect } from "preact/hooks";
import { list, record, text } from "#json/record";
import { useNotifier } from "#platform/change_notifier";
import { useOwned, useProvided } from "#platform/provide";
import { TrackerContainer } from "#tracking/tracker_container";
import { WorkDetailPageNotifier } from "../../work_detail_page_notifier";
import type { ComponentAnalyzeEntity, ComponentKind } from "../component_manager";
import { Placeholder } from "../job_placeholder";
import css from "./job_detail_recommend.module.css";
import { RecommendNotifier } from "./recommend_notifier";
import { RecommendedJobs } from "./recommended_jobs";

/** A kind of recommended jobs, and the server's module that knows them. */
export class TabsBean extends record({ name: text, moduleId: text }) {}

export class RecommendHeaderEntity extends record({ tabs: list(TabsBean) }) {}

const positionId = "MRV101110840000";

/** The end of the page: other jobs, and tabs that choose between kinds of them. */
function RecommendHeaderComponent({ entity: tabs }: ComponentAnalyzeEntity<TabsBean[]>) {
  const job = useProvided(WorkDetailPageNotifier);
  const isInView = useNotifier(job, (notifier) => notifier.isInView);
  const moduleIds = tabs.map(({ moduleId }) => moduleId);
  const recommendations = useNotifier(useOwned(() => new RecommendNotifier(job, moduleIds)));
  useEffect(() => (isInView ? recommendations.beginReading() : undefined), [isInView]);

  const hasList = recommendations.jobs !== null;
  return (
    <section>
      {/* Tabs are tracked from when there are jobs: then they are new elements, whose exposure counts. */}
      <div key={hasList} class={css.tabs}>
        {tabs.map(({ name }, index) => (
          <TrackerContainer
            key={index}
            event={hasList ? { positionId, distinctFields: { listIndex: index } } : null}
            onTap={() => recommendations.selectTab(index)}
            class={`${css.tab} ${index === job.selectedTabIndex ? css.selected : ""}`}
          >
            {name}
          </TrackerContainer>
        ))}
      </div>
      <RecommendedJobs recommendations={recommendations} />
      {hasList && <Placeholder />}
    </section>
  );
}

export const jobDetailRecommend: ComponentKind<TabsBean[]> = {
  read(widgetInfo) {
    const { tabs } = RecommendHeaderEntity.fromJson(widgetInfo);
    return tabs?.length ? tabs : null;
  },
  view: RecommendHeaderComponent,
  frame: null,
};

import { list, record, text } from "../../../../json/record";
import { useNotifier } from "../../../../platform/change_notifier";
import { useProvided } from "../../../../platform/provide";
import { TrackerContainer } from "../../../../tracking/tracker_container";
import { TrackerEvent } from "../../../../tracking/tracker_event";
import { WorkDetailPageNotifier } from "../../work_detail_page_notifier";
import type { ComponentAnalyzeEntity, ComponentKind } from "../component_manager";
import css from "./job_detail_recommend.module.css";

/** A kind of recommended jobs, and the server's module that knows them. */
export class TabsBean extends record({ name: text, moduleId: text }) {}

export class RecommendHeaderEntity extends record({ tabs: list(TabsBean) }) {}

const positionId = "MRV101110840000";

/** Lets the user choose which jobs are recommended below it. */
function RecommendHeaderComponent({ entity: { tabs } }: ComponentAnalyzeEntity<RecommendHeaderEntity>) {
  const job = useNotifier(useProvided(WorkDetailPageNotifier));
  const { isRecommendShown, selectedTabIndex } = job;
  return (
    <section>
      {/* Tabs are tracked from when there are jobs: then they are new elements, whose exposure counts. */}
      <div key={isRecommendShown} class={css.tabs}>
        {tabs?.map(({ name, moduleId }, index) => (
          <TrackerContainer
            key={index}
            event={isRecommendShown ? new TrackerEvent({ positionId, distinctFields: { listIndex: index } }) : null}
            onTap={() => job.selectTab(index, moduleId)}
            class={`${css.tab} ${index === selectedTabIndex ? css.selected : ""}`}
          >
            {name}
          </TrackerContainer>
        ))}
      </div>
      {!isRecommendShown && <p class={css.loading}>数据加载中...</p>}
    </section>
  );
}

export const jobDetailRecommend: ComponentKind<RecommendHeaderEntity> = {
  read(widgetInfo) {
    const header = RecommendHeaderEntity.fromJson(widgetInfo);
    return header.tabs?.length ? header : null;
  },
  view: RecommendHeaderComponent,
};

import { MrvPageRouter } from "../../../../bridge/mrv_page_router";
import { UKCachedNetworkImage } from "../../../../kit/cached_image";
import { useProvided } from "../../../../platform/provide";
import { TrackerContainer } from "../../../../tracking/tracker_container";
import { TrackerEvent } from "../../../../tracking/tracker_event";
import { WorkDetailPageNotifier } from "../../work_detail_page_notifier";
import { ComponentContainer } from "../component_container";
import type { ComponentAnalyzeEntity, ComponentKind } from "../component_manager";
import type { IconContentEntity } from "../icon_content_entity";
import { readIconContentList } from "./icon_content_list";
import css from "./job_slider.module.css";

const positionId = "822516320000";

/** Platforms and the like, each leading to a page of its own. */
function WorkDetailLivePlateformComponentsView({
  entity: elements,
  titleInfo,
}: ComponentAnalyzeEntity<IconContentEntity[]>) {
  const { trackerEntity: moduleData } = useProvided(WorkDetailPageNotifier);
  return (
    <ComponentContainer {...titleInfo} innerSpace="0 0 8px" titleInsets="12px 0 12px 16px">
      <div class={css.strip}>
        {elements.map((element, index) => (
          <TrackerContainer
            key={index}
            event={new TrackerEvent({ positionId, moduleData, remark: element.key })}
            onTap={() => void MrvPageRouter.openByUniversalJump(element)}
            class={css.chip}
          >
            <UKCachedNetworkImage url={element.icon} width="26px" height="26px" fit="fill" />
            {element.name}
          </TrackerContainer>
        ))}
      </div>
    </ComponentContainer>
  );
}

export const jobSlider: ComponentKind<IconContentEntity[]> = {
  read: readIconContentList,
  view: WorkDetailLivePlateformComponentsView,
};

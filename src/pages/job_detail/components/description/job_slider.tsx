import { MrvPageRouter } from "#bridge/mrv_page_router";
import { UKCachedNetworkImage } from "#kit/cached_image";
import { px } from "#kit/screen_util";
import { usePageContext } from "#platform/page_context";
import { ComponentContainer } from "../component_container";
import type { ComponentAnalyzeEntity, ComponentKind } from "../component_manager";
import type { IconContentEntity } from "../icon_content_entity";
import { JobTracker } from "../job_tracker";
import { readIconContentList } from "./icon_content_list";
import css from "./job_slider.module.css";

const positionId = "822516320000";

/** Platforms and the like, each leading to a page of its own. */
function WorkDetailLivePlateformComponentsView({
  entity: elements,
  titleInfo,
}: ComponentAnalyzeEntity<IconContentEntity[]>) {
  const page = usePageContext();
  return (
    <ComponentContainer {...titleInfo} isWide>
      <div class={css.strip}>
        {elements.map((element, index) => (
          <JobTracker
            key={index}
            positionId={positionId}
            remark={element.key}
            onTap={() => element.jumpKey && void MrvPageRouter.openByUniversalJump(page, element)}
            class={css.chip}
          >
            <UKCachedNetworkImage url={element.icon} width={px(26)} height={px(26)} fit="fill" />
            {element.name}
          </JobTracker>
        ))}
      </div>
    </ComponentContainer>
  );
}

export const jobSlider: ComponentKind<IconContentEntity[]> = {
  read: readIconContentList,
  view: WorkDetailLivePlateformComponentsView,
};

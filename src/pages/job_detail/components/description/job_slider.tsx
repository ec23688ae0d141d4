import { MrvPageRouter } from "#bridge/mrv_page_router";
import { px } from "#kit/screen_util";
import { SmallPicture } from "#kit/small_picture";
import { usePageContext } from "#platform/page_context";
import type { ComponentAnalyzeEntity, ComponentKind } from "../component_manager";
import type { IconContentEntity } from "../icon_content_entity";
import { JobTracker } from "../job_tracker";
import { listOfAny } from "./icon_content_list";
import css from "./job_slider.module.css";

const positionId = "822516320000";

/** Platforms and the like, each leading to a page of its own. */
function WorkDetailLivePlateformComponentsView({ entity: elements }: ComponentAnalyzeEntity<IconContentEntity[]>) {
  const page = usePageContext();
  return (
    <div class={css.strip}>
      {elements.map((element, index) => (
        <JobTracker
          key={index}
          positionId={positionId}
          remark={element.key}
          onTap={() => element.jumpKey && void MrvPageRouter.openByUniversalJump(page, element)}
          class={css.chip}
        >
          <SmallPicture url={element.icon} width={px(26)} height={px(26)} fit="fill" />
          {element.name}
        </JobTracker>
      ))}
    </div>
  );
}

export const jobSlider: ComponentKind<IconContentEntity[]> = {
  read: listOfAny("icon", "name"),
  view: WorkDetailLivePlateformComponentsView,
  frame: () => ({ isWide: true }),
};

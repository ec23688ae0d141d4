/*
 * Draws the tiles of the recommended resources under a fixed heading, in the order in which they
 * are given. The layout expects three, and topRows() in the provider makes this row only when it
 * has all of them.
 */
import { MrvPageRouter } from "#bridge/mrv_page_router";
import type { BannerEntity } from "#jobs/banner_entity";
import { UKCachedNetworkImage } from "#kit/cached_image";
import { usePageContext } from "#platform/page_context";
import { TrackerContainer } from "#tracking/tracker_container";
import css from "./careful_select_view.module.css";

/** Three resources that the operator recommends: two at the left, a high one at the right. */
export function CarefulSelectView({ resources }: { resources: readonly BannerEntity[] }) {
  // The page is read once here, since the tap handlers run outside rendering and can't call a
  // hook. Tiles are tracked by place: index 0 gives 203610031001, index 2 gives 203610031003.
  const page = usePageContext();
  return (
    <section>
      <h2 class={css.heading}>Morvi精选</h2>
      <div class={css.tiles}>
        {resources.map((resource, index) => (
          <TrackerContainer
            key={index}
            event={{ positionId: `20361003${1001 + index}`, moduleData: resource }}
            onTap={() => void MrvPageRouter.openByUniversalJump(page, resource)}
            class={css.tile}
          >
            <UKCachedNetworkImage url={resource.image} class={css.picture} />
            <div class={css.title}>{resource.title}</div>
            <div class={css.subTitle}>{resource.subTitle}</div>
          </TrackerContainer>
        ))}
      </div>
    </section>
  );
}

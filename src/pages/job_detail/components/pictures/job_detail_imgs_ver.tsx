/*
 * Shows a job's pictures one after another inside a container that can be unfolded. `read` and the
 * view both go through the entity's `urls`, so the check for emptiness and the drawing agree on
 * what counts as a picture.
 */
import { boolOrNull, list, record } from "#json/record";
import { UKCachedNetworkImage } from "#kit/cached_image";
import type { ComponentAnalyzeEntity, ComponentKind } from "../component_manager";
import { JobDetailExpandViewContainer } from "../expand_view_container";
import { ImageEntity } from "../image_entity";
import css from "./job_detail_imgs_ver.module.css";

export class WorkDetailVerticalImageContainerEntity extends record({
  imageList: list(ImageEntity),
  isExpand: boolOrNull,
}) {
  get urls(): string[] {
    // The empty array makes `flatMap` leave out null and empty addresses: "a", null, "b" becomes
    // "a", "b".
    return (this.imageList ?? []).flatMap(({ imageUrl }) => imageUrl || []);
  }
}

function WorkDetailImageVerticalComponentView({
  entity,
}: ComponentAnalyzeEntity<WorkDetailVerticalImageContainerEntity>) {
  // The JSON decides the initial state through `isExpand`; when it says nothing, the container is
  // told that it isn't expanded.
  return (
    <JobDetailExpandViewContainer
      expandText="展开查看更多内容"
      isExpanded={entity.isExpand ?? false}
      foldedClass={css.folded}
      buttonClass={css.expand}
    >
      {entity.urls.map((url, index) => (
        <UKCachedNetworkImage key={index} url={url} class={css.picture} />
      ))}
    </JobDetailExpandViewContainer>
  );
}

export const jobDetailImgsVer: ComponentKind<WorkDetailVerticalImageContainerEntity> = {
  read(widgetInfo) {
    const entity = WorkDetailVerticalImageContainerEntity.fromJson(widgetInfo);
    return entity.urls.length > 0 ? entity : null;
  },
  view: WorkDetailImageVerticalComponentView,
  hasNoTab: true,
};

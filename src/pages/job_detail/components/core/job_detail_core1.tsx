import type { ComponentAnalyzeEntity, ComponentKind } from "../component_manager";
import { JobLabels } from "../job_labels";
import { CoreCard } from "./core_card";
import cardCss from "./core_card.module.css";
import { CoreEntity } from "./core_entity";
import { SignUpLine } from "./sign_icon_view";

function CoreComponent1({ entity, titleInfo }: ComponentAnalyzeEntity<CoreEntity>) {
  return (
    <CoreCard entity={entity} titleInfo={titleInfo} bonus={entity.bonus}>
      <JobLabels entity={entity} class={cardCss.labels} />
      <SignUpLine entity={entity} />
    </CoreCard>
  );
}

export const jobDetailCore1: ComponentKind<CoreEntity> = {
  read: (widgetInfo) => CoreEntity.fromJson(widgetInfo),
  view: CoreComponent1,
  frame: null,
};

import type { ComponentAnalyzeEntity, ComponentKind } from "../component_manager";
import { CoreCard } from "./core_card";
import { CoreEntity } from "./core_entity";
import { CoreLabels } from "./core_labels";
import { SignUpLine } from "./sign_icon_view";

function CoreComponent1({ entity, titleInfo }: ComponentAnalyzeEntity<CoreEntity>) {
  return (
    <CoreCard entity={entity} titleInfo={titleInfo} bonus={entity.bonus}>
      <CoreLabels entity={entity} />
      <SignUpLine entity={entity} />
    </CoreCard>
  );
}

export const jobDetailCore1: ComponentKind<CoreEntity> = {
  read: (widgetInfo) => CoreEntity.fromJson(widgetInfo),
  view: CoreComponent1,
};

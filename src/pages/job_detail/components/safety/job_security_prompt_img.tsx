import { list, record, textOrNull } from "../../../../json/record";
import { UKCachedNetworkImage } from "../../../../kit/cached_image";
import { useProvided } from "../../../../platform/provide";
import { TrackerContainer } from "../../../../tracking/tracker_container";
import { TrackerEvent } from "../../../../tracking/tracker_event";
import { WorkDetailPageNotifier } from "../../work_detail_page_notifier";
import { ComponentContainer } from "../component_container";
import type { ComponentAnalyzeEntity, ComponentKind } from "../component_manager";
import css from "./job_security_prompt_img.module.css";
import { openSafetyPage } from "./safety_page";

export class PromptImgItem extends record({ logoUrl: textOrNull, title: textOrNull, desc: textOrNull }) {}

export class SecurityPromptImgEntity extends record({
  securityList: list(PromptImgItem),
  mvSecurityProtocolUrl: textOrNull,
}) {}

const positionId = "822516380000";

function SecurityPromptImgView({ entity, titleInfo }: ComponentAnalyzeEntity<SecurityPromptImgEntity>) {
  const { trackerEntity: moduleData } = useProvided(WorkDetailPageNotifier);
  return (
    <ComponentContainer {...titleInfo}>
      <TrackerContainer
        event={new TrackerEvent({ positionId, moduleData })}
        onTap={() => openSafetyPage(entity.mvSecurityProtocolUrl)}
        class={css.card}
      >
        {entity.securityList?.map(({ logoUrl, title, desc }, index) => (
          <div key={index} class={css.item}>
            <UKCachedNetworkImage url={logoUrl} width="24px" height="28px" fit="fill" />
            <div class={css.title}>{title}</div>
            <div class={css.description}>{desc}</div>
          </div>
        ))}
      </TrackerContainer>
    </ComponentContainer>
  );
}

export const jobSecurityPromptImg: ComponentKind<SecurityPromptImgEntity> = {
  read: (widgetInfo) => SecurityPromptImgEntity.fromJson(widgetInfo),
  view: SecurityPromptImgView,
};

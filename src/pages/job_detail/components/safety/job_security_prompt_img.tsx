import { list, record, textOrNull } from "#json/record";
import { px } from "#kit/screen_util";
import { SmallPicture } from "#kit/small_picture";
import { usePageContext } from "#platform/page_context";
import type { ComponentAnalyzeEntity, ComponentKind } from "../component_manager";
import { JobTracker } from "../job_tracker";
import css from "./job_security_prompt_img.module.css";
import { openSafetyPage } from "./safety_page";

export class PromptImgItem extends record({ logoUrl: textOrNull, title: textOrNull, desc: textOrNull }) {}

export class SecurityPromptImgEntity extends record({
  securityList: list(PromptImgItem),
  mvSecurityProtocolUrl: textOrNull,
}) {}

const positionId = "822516380000";

function SecurityPromptImgView({ entity }: ComponentAnalyzeEntity<SecurityPromptImgEntity>) {
  const page = usePageContext();
  return (
    <JobTracker
      positionId={positionId}
      onTap={() => openSafetyPage(page, entity.mvSecurityProtocolUrl)}
      class={css.card}
    >
      {entity.securityList?.map(({ logoUrl, title, desc }, index) => (
        <div key={index} class={css.item}>
          <SmallPicture url={logoUrl} width={px(24)} height={px(28)} />
          <div class={css.title}>{title}</div>
          <div class={css.description}>{desc}</div>
        </div>
      ))}
    </JobTracker>
  );
}

export const jobSecurityPromptImg: ComponentKind<SecurityPromptImgEntity> = {
  read(widgetInfo) {
    const entity = SecurityPromptImgEntity.fromJson(widgetInfo);
    entity.securityList = (entity.securityList ?? []).filter(({ title, desc }) => title || desc);
    return entity.securityList.length > 0 ? entity : null;
  },
  view: SecurityPromptImgView,
};

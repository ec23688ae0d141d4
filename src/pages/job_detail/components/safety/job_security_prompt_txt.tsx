import { record, textOrNull } from "#json/record";
import { UKColorUtils } from "#kit/color_utils";
import { px } from "#kit/screen_util";
import { SmallPicture } from "#kit/small_picture";
import { usePageContext } from "#platform/page_context";
import type { ComponentAnalyzeEntity, ComponentKind } from "../component_manager";
import shared from "../shared.module.css";
import css from "./job_security_prompt_txt.module.css";
import { openSafetyPage } from "./safety_page";

export class SecurityPromptTxtEntity extends record({
  logoUrl: textOrNull,
  title: textOrNull,
  content: textOrNull,
  /** The words of the content that stand out. */
  styleText: textOrNull,
  styleTextColor: textOrNull,
  mvSecurityProtocolUrl: textOrNull,
}) {}

const warningColor = "#fa5555";

function SecurityPromptTxtView({ entity }: ComponentAnalyzeEntity<SecurityPromptTxtEntity>) {
  const page = usePageContext();
  return (
    <div data-tap class={css.card} onClick={() => openSafetyPage(page, entity.mvSecurityProtocolUrl)}>
      <h3>
        <SmallPicture url={entity.logoUrl} width={px(22)} height={px(22)} fit="fill" />
        {entity.title}
      </h3>
      <p class={shared.typed}>{highlighted(entity)}</p>
    </div>
  );
}

function highlighted({ content, styleText, styleTextColor }: SecurityPromptTxtEntity) {
  if (!content || !styleText) return content;
  const color = UKColorUtils.colorFromString(styleTextColor) ?? warningColor;
  return content
    .split(styleText)
    .flatMap((words, index) => (index === 0 ? words : [<b style={{ color }}>{styleText}</b>, words]));
}

export const jobSecurityPromptTxt: ComponentKind<SecurityPromptTxtEntity> = {
  read(widgetInfo) {
    const entity = SecurityPromptTxtEntity.fromJson(widgetInfo);
    return entity.title || entity.content ? entity : null;
  },
  view: SecurityPromptTxtView,
};

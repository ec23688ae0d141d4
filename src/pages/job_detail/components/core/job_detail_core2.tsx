import { MrvPageRouter } from "#bridge/mrv_page_router";
import { jsonToMapWithStringKeyNullable, parseJson } from "#json/json_safety";
import { UKCachedNetworkImage } from "#kit/cached_image";
import { px } from "#kit/screen_util";
import { type PageContext, usePageContext } from "#platform/page_context";
import type { ComponentAnalyzeEntity, ComponentKind } from "../component_manager";
import { JobLabels } from "../job_labels";
import { CoreCard } from "./core_card";
import cardCss from "./core_card.module.css";
import { CoreEntity, type SecurityInfoBean } from "./core_entity";
import css from "./job_detail_core2.module.css";
import { SignUpLine } from "./sign_icon_view";

function CoreComponent2({ entity, titleInfo }: ComponentAnalyzeEntity<CoreEntity>) {
  return (
    <CoreCard entity={entity} titleInfo={titleInfo} countsEveryTap>
      <SignUpLine entity={entity} gap={px(8)} />
      <JobLabels entity={entity} class={cardCss.labels} />
      <SafetyPictures entity={entity} />
    </CoreCard>
  );
}

const withPair = 1;

/** One wide picture, or a pair of smaller ones. */
export function SafetyPictures({ entity: { lightState, securityInfo, securityInfo2 } }: { entity: CoreEntity }) {
  const page = usePageContext();
  const hasPicture = ({ imageUrl }: SecurityInfoBean) => Boolean(imageUrl);
  const wide = lightState === withPair ? undefined : securityInfo2?.find(hasPicture);
  const pictures = wide ? [wide] : (securityInfo ?? []).filter(hasPicture).slice(0, 2);
  if (pictures.length === 0) return null;
  return (
    <div class={wide ? css.wide : css.pair}>
      {pictures.map((picture, index) => (
        <UKCachedNetworkImage
          key={index}
          url={picture.imageUrl}
          fit={wide ? "contain" : "cover"}
          class={css.picture}
          onTap={() => open(page, picture)}
        />
      ))}
    </div>
  );
}

function open(page: PageContext, { jumpKey, param }: SecurityInfoBean): void {
  const params = param ? jsonToMapWithStringKeyNullable(parseJson(param)) : {};
  if (jumpKey && params) void MrvPageRouter.openAsSent(page, jumpKey, params);
}

export const jobDetailCore2: ComponentKind<CoreEntity> = {
  read: (widgetInfo) => CoreEntity.fromJson(widgetInfo),
  view: CoreComponent2,
  frame: null,
};

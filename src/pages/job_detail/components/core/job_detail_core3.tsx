import { px } from "#kit/screen_util";
import { SmallPicture } from "#kit/small_picture";
import type { ComponentAnalyzeEntity, ComponentKind } from "../component_manager";
import { CoreCard } from "./core_card";
import { CoreEntity } from "./core_entity";
import css from "./job_detail_core3.module.css";
import { SignUpLine } from "./sign_icon_view";

function CoreComponent3({ entity, titleInfo }: ComponentAnalyzeEntity<CoreEntity>) {
  const welfare = (entity.welfareInfo ?? []).filter(({ name, content }) => name || content);
  return (
    <CoreCard entity={entity} titleInfo={titleInfo} countsEveryTap>
      <SignUpLine entity={entity} />
      {welfare.length > 0 && (
        <div class={css.welfare}>
          {welfare.map(({ icon, name, content }, index) => (
            <div key={index} class={css.tile}>
              <SmallPicture url={icon} width={px(30)} height={px(30)} />
              <p>
                <b>{name}</b>
                {content}
              </p>
            </div>
          ))}
        </div>
      )}
    </CoreCard>
  );
}

export const jobDetailCore3: ComponentKind<CoreEntity> = {
  read: (widgetInfo) => CoreEntity.fromJson(widgetInfo),
  view: CoreComponent3,
  frame: null,
};

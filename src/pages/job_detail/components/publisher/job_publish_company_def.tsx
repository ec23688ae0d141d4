/*
 * Shows the publisher's card with its certificate, the services of an official account and the
 * agreement text.
 */
import { px } from "#kit/screen_util";
import { SmallPicture } from "#kit/small_picture";
import type { ComponentAnalyzeEntity, ComponentKind } from "../component_manager";
import { ProtocolText } from "./protocol_text";
import { PublishCompanyEntity, titleOf } from "./publish_company_entity";
import { PublishCompanyView } from "./publish_company_view";
import css from "./publisher_card.module.css";

function DefPublishCompanyView({ entity }: ComponentAnalyzeEntity<PublishCompanyEntity>) {
  // Services of any other account are ignored even when they are sent. A service needs a name but
  // no icon: of three with one unnamed, two are shown. The result can be null, undefined or empty,
  // and the check below covers all three, so that no empty row is drawn.
  const services = entity.isOfficialAccount ? entity.serviceList?.filter(({ name }) => name) : null;
  return (
    <div class={css.card}>
      <PublishCompanyView publisher={entity} />
      {services && services.length > 0 && (
        <div class={css.services}>
          {services.map(({ iconUrl, name }, index) => (
            <span key={index}>
              <SmallPicture url={iconUrl} width={px(12)} height={px(12)} />
              {name}
            </span>
          ))}
        </div>
      )}
      <ProtocolText />
    </div>
  );
}

export const jobPublishCompanyDef: ComponentKind<PublishCompanyEntity> = {
  read: (widgetInfo) => PublishCompanyEntity.fromJson(widgetInfo),
  view: DefPublishCompanyView,
  frame: ({ entity, titleInfo }) => ({ title: titleOf(entity, titleInfo) }),
};

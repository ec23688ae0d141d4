/*
 * Shows the job's publisher together with a counsellor whom the user can contact. One flat entity
 * carries both: `PublishCompanyView` takes the publisher's fields from it and `Counselor` the
 * three of its own. A tap on the contact button sends an event through the notification center
 * instead of opening a page from here.
 */
import { NotificationCenter } from "#bridge/notification_center";
import { record, textOrNull } from "#json/record";
import { AssetImage } from "#kit/asset_image";
import { UKCachedNetworkImage } from "#kit/cached_image";
import { px } from "#kit/screen_util";
import { useOpening } from "#kit/single_action";
import { SmallPicture } from "#kit/small_picture";
import type { ComponentAnalyzeEntity, ComponentKind } from "../component_manager";
import { JobTracker } from "../job_tracker";
import css from "./job_publish_company_counselor.module.css";
import { ProtocolText } from "./protocol_text";
import { publishCompanyFields, titleOf } from "./publish_company_entity";
import { PublishCompanyView } from "./publish_company_view";
import cardCss from "./publisher_card.module.css";

/**
 * Spreading `publishCompanyFields` gives this record the shape of a `PublishCompanyEntity`, so it
 * can be passed to `PublishCompanyView` and `titleOf` without conversion. A field taken out of the
 * shared set disappears here too.
 */
export class CounselorCompanyEntity extends record({
  ...publishCompanyFields,
  counselorName: textOrNull,
  counselorPortraitUrl: textOrNull,
  counselorDescIcon: textOrNull,
}) {}

/**
 * Reported for the contact button alone; the publisher's row has its own id in `PublisherRow`.
 */
const positionId = "822516370000";
/** Every counsellor has this rating. */
const stars = ["ic_star_yellow", "ic_star_yellow", "ic_star_yellow", "ic_star_yellow", "ic_star_half_yellow"];

function CounselorPublishCompanyView({ entity }: ComponentAnalyzeEntity<CounselorCompanyEntity>) {
  return (
    <div class={cardCss.card}>
      <PublishCompanyView publisher={entity} />
      <Counselor counselor={entity} />
      <ProtocolText />
    </div>
  );
}

/** Somebody who answers questions about the job. */
function Counselor({ counselor }: { counselor: CounselorCompanyEntity }) {
  // The event carries no data: neither the job nor the counsellor is passed along.
  const contact = useOpening(() => NotificationCenter.sendEvent("contactIM"));
  const { counselorPortraitUrl, counselorName, counselorDescIcon } = counselor;
  return (
    <div class={css.counselor}>
      <UKCachedNetworkImage url={counselorPortraitUrl} class={css.portrait} />
      <div class={css.texts}>
        <div class={css.heading}>
          <h3 class={css.name}>{counselorName}</h3>
          <SmallPicture url={counselorDescIcon} width={px(86)} height={px(22)} />
        </div>
        {stars.map((star, index) => (
          <AssetImage key={index} name={`images/job_detail/${star}.png`} class={css.star} />
        ))}
      </div>
      <JobTracker positionId={positionId} onTap={() => void contact()} class={css.contact}>
        联系顾问
      </JobTracker>
    </div>
  );
}

export const jobPublishCompanyCounselor: ComponentKind<CounselorCompanyEntity> = {
  // There is no check for emptiness, so missing counsellor fields don't turn the result into null.
  read: (widgetInfo) => CounselorCompanyEntity.fromJson(widgetInfo),
  view: CounselorPublishCompanyView,
  // The title depends on the publisher's type and falls back to the common title, then to an empty
  // string.
  frame: ({ entity, titleInfo }) => ({ title: titleOf(entity, titleInfo) }),
};

/*
 * Draws the card at the head of a job: the safety line, the title, the pay, and then what the
 * caller passes as children. The job's data comes in as an entity, but the header's picture comes
 * from the page's WorkDetailPageNotifier, so the card has to stand below a provider of it. That
 * picture's URL decides both whether it is drawn and how much room the container leaves above the
 * card.
 */
import type { ComponentChildren } from "preact";
import arrowGlyph from "#images/iconfont/58891_arrow_right.svg?raw";
import { UKCachedNetworkImage } from "#kit/cached_image";
import { CustomIcon } from "#kit/icon";
import { px } from "#kit/screen_util";
import { SmallPicture } from "#kit/small_picture";
import { useNotifier } from "#platform/change_notifier";
import { usePageContext } from "#platform/page_context";
import { useProvided } from "#platform/provide";
import { WorkDetailPageNotifier } from "../../work_detail_page_notifier";
import { ComponentContainer } from "../component_container";
import type { ComponentAnalyzeEntity } from "../component_manager";
import { JobTracker } from "../job_tracker";
import { openSafetyPage } from "../safety/safety_page";
import css from "./core_card.module.css";
import type { CoreEntity } from "./core_entity";

/**
 * The safety line reports under this one id, whichever card is built on CoreCard.
 */
const safetyPositionId = "822516401458";

/**
 * The bonus is a prop of its own because CoreCard doesn't read entity.bonus: a caller that wants
 * it shown has to pass it.
 */
interface Props extends Pick<ComponentAnalyzeEntity<CoreEntity>, "entity" | "titleInfo"> {
  /** Beside the pay. */
  bonus?: string | null;
  /** Whether taps on the safety line are counted although it leads nowhere. */
  countsEveryTap?: boolean;
  /** What follows the pay. */
  children: ComponentChildren;
}

/** What all cards at the head of a job share. The header's picture may stand behind their upper part. */
export function CoreCard({ entity, titleInfo, bonus, countsEveryTap = false, children }: Props) {
  // ComponentList reads the same URL and leaves its first component empty when there is one, since
  // the picture then stands here. The two conditions have to stay in step, or the picture shows
  // twice or not at all.
  const headerImageUrl = useNotifier(useProvided(WorkDetailPageNotifier), (job) => job.headerImageUrl);
  const { title, salary } = entity;
  return (
    <div class={css.core}>
      {headerImageUrl && <UKCachedNetworkImage url={headerImageUrl} eager class={css.picture} />}
      <ComponentContainer {...titleInfo} innerSpace={headerImageUrl ? px(100, 8, 8) : undefined}>
        <div class={css.card}>
          <SafetyLine entity={entity} takesTaps={countsEveryTap || Boolean(entity.mvSecurityProtocolUrl)} />
          <h1>{title}</h1>
          {(salary || bonus) && (
            <div class={css.salary}>
              {salary}
              {bonus && <span class={css.bonus}>{bonus}</span>}
            </div>
          )}
          {children}
        </div>
      </ComponentContainer>
    </div>
  );
}

/**
 * With takesTaps false, JobTracker gets no onTap at all. With countsEveryTap set and no protocol
 * URL, the tap is still taken and openSafetyPage receives the empty address.
 */
function SafetyLine({ entity, takesTaps }: { entity: CoreEntity; takesTaps: boolean }) {
  const page = usePageContext();
  const { securityLogoUrl, securityLogoDescUrl, securityDesc, mvSecurityProtocolUrl } = entity;
  // One of the two pictures or the text is enough to bring up the line. A protocol URL alone is
  // not, as there would be nothing to tap but an arrow.
  if (!securityLogoUrl && !securityLogoDescUrl && !securityDesc) return null;
  return (
    <JobTracker
      positionId={safetyPositionId}
      onTap={takesTaps ? () => openSafetyPage(page, mvSecurityProtocolUrl) : undefined}
      class={css.safety}
    >
      <SmallPicture url={securityLogoUrl} eager width={px(22)} height={px(22)} />
      <SmallPicture url={securityLogoDescUrl} eager width={px(60)} height={px(13)} />
      <span class={css.promise}>{securityDesc}</span>
      <CustomIcon glyph={arrowGlyph} size={px(12)} />
    </JobTracker>
  );
}

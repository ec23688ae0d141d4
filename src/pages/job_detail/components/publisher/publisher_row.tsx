/*
 * Draws the row shared by the publisher cards: logo, name and whatever the caller puts below. The
 * whole row is one tap target, so a child with a tap of its own has to stop the event, as the
 * certificate in `PublishCompanyView` does.
 */
import type { ComponentChildren } from "preact";
import { MrvPageRouter } from "#bridge/mrv_page_router";
import arrowGlyph from "#images/iconfont/58891_arrow_right.svg?raw";
import { UKCachedNetworkImage } from "#kit/cached_image";
import { CustomIcon } from "#kit/icon";
import { px } from "#kit/screen_util";
import { usePageContext } from "#platform/page_context";
import { JobTracker } from "../job_tracker";
import { isClickable, type PublishCompanyEntity } from "./publish_company_entity";
import css from "./publisher_row.module.css";

const positionId = "822516330000";

interface Props {
  publisher: PublishCompanyEntity;
  /** Under the publisher's name. */
  children: ComponentChildren;
}

/** Logo and name of a publisher; a tap opens the publisher's home page if there is one. */
export function PublisherRow({ publisher, children }: Props) {
  const page = usePageContext();
  const { publisherLogo, publisherName, companyId } = publisher;
  // One value decides both the tap and the arrow, so the arrow appears just when a tap leads
  // somewhere. The handler is passed on in either case, and the check happens inside it.
  const hasHomePage = isClickable(publisher);
  return (
    <JobTracker
      positionId={positionId}
      onTap={() => hasHomePage && void MrvPageRouter.open(page, "COMPANY_HOME_PAGE", { companyId })}
      class={css.row}
    >
      <UKCachedNetworkImage url={publisherLogo} class={css.logo} />
      <div class={css.texts}>
        <h3 class={css.name}>{publisherName}</h3>
        {children}
      </div>
      {hasHomePage && <CustomIcon glyph={arrowGlyph} size={px(12)} class={css.arrow} />}
    </JobTracker>
  );
}

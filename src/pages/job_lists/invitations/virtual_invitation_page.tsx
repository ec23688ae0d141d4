import { MrvPageRouter } from "#bridge/mrv_page_router";
import { assetUrl } from "#kit/asset_image";
import { BackButton } from "#kit/back_button";
import { PageFrame } from "#kit/page/page_frame";
import { UKPageView } from "#kit/page/page_view";
import { useOpening } from "#kit/single_action";
import { usePageContext } from "#platform/page_context";
import { TrackerContainer } from "#tracking/tracker_container";
import { GuildView } from "./guild_view";
import css from "./virtual_invitation_page.module.css";
import { VirtualInvitationPageProvider } from "./virtual_invitation_page_provider";
import { VirtualInvitationPageView } from "./virtual_invitation_page_view";

const background = `#0e667c url("${assetUrl("images/partJob/virtual_invitation/bg_virtual_invitation_page.webp")}") center / cover`;

/** The day's invitations to apply, as a deck of cards. */
export function VirtualInvitationPage() {
  return (
    <UKPageView
      create={(page) => new VirtualInvitationPageProvider(page)}
      frame={(content, provider) => (
        <PageFrame bar={null} background={background} icons="light">
          <div class={css.page}>
            {content}
            <AppBar />
            <GuildView provider={provider} />
          </div>
        </PageFrame>
      )}
    >
      {(provider) => <VirtualInvitationPageView provider={provider} />}
    </UKPageView>
  );
}

function AppBar() {
  const page = usePageContext();
  const openApplications = useOpening(() => MrvPageRouter.open(page, "USER_JOB_APPLY_RECORD_LIST"));
  return (
    <header class={css.bar}>
      <BackButton />
      <TrackerContainer event={{ positionId: "829521370000" }} class={css.applications} onTap={openApplications}>
        我的报名
      </TrackerContainer>
    </header>
  );
}

/*
 * Shows the system notices as a list, with a bar that carries a button to mark them all read. The
 * list view creates the provider and places its content in the frame given here. The button sits
 * in that frame's bar and reaches the same provider through the context, so marking all read also
 * reloads the rows on display.
 */
import { UKListView } from "#kit/list/list_view";
import { UKNavigationBar } from "#kit/navigation_bar";
import { PageFrame } from "#kit/page/page_frame";
import { PushTipsWidget } from "#kit/push_tips_widget";
import { useSingleAction } from "#kit/single_action";
import { useProvided } from "#platform/provide";
import { TrackerContainer } from "#tracking/tracker_container";
import { SystemNoticeListProvider } from "./system_notice_list_provider";
import css from "./system_notice_page.module.css";

/** The latest notices of the system to the user. */
export function SystemNoticePage() {
  return (
    <UKListView
      create={(page) => new SystemNoticeListProvider(page)}
      frame={(content) => (
        <PageFrame
          bar={
            <>
              <UKNavigationBar title="系统通知" trailing={<AllReadButton />} />
              <div class={css.tips}>
                <PushTipsWidget acmKey="PUSH_GUIDE_VIEW_ACM_OTHER" tipsKey="PUSH_GUIDE_VIEW_IM_SYSTEM" />
              </div>
            </>
          }
        >
          {content}
        </PageFrame>
      )}
    />
  );
}

function AllReadButton() {
  // Looks up the provider that the list view made, so this button has to be rendered inside that
  // list's frame.
  const list = useProvided(SystemNoticeListProvider);
  // With `isAllRead` true no single notice is meant, hence the empty id. The provider reports and
  // shows a failure itself, so the promise handed on here doesn't reject when the request fails.
  const { run: markAllRead } = useSingleAction(() => list.updateReadState("", true));
  return (
    <TrackerContainer event={{ positionId: "815619340000" }} class={css.allRead} onTap={markAllRead}>
      全部已读
    </TrackerContainer>
  );
}

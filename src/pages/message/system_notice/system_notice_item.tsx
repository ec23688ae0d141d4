/*
 * Turns one system notice into a list row and handles the tap on it. The view model holds the
 * record together with a callback from the list's provider, and the component below draws that
 * record and passes taps to `open`. Opening changes the record in place and notifies listeners, so
 * the row redraws before the server has heard anything. The provider's callback then reports the
 * notice as read and reloads the list.
 */
import { MrvPageRouter } from "#bridge/mrv_page_router";
import { UKBaseItemAdapter } from "#kit/list/item_adapter";
import { useNotifier } from "#platform/change_notifier";
import { type PageContext, usePageContext } from "#platform/page_context";
import { TrackerContainer } from "#tracking/tracker_container";
import type { TrackerEventOptions } from "#tracking/tracker_event";
import type { SystemNoticeItemEntity } from "./records";
import css from "./system_notice_item.module.css";

/** A notice as a row of the list. */
export class SystemNoticeItemViewModel extends UKBaseItemAdapter {
  constructor(
    readonly data: SystemNoticeItemEntity,
    private readonly onRead: (messageId: string) => void,
  ) {
    super();
  }

  /** Made once the row knows its place. */
  get trackerEvent(): TrackerEventOptions {
    const { messageId, sendPlanId, templateId } = this.data;
    // Ids that are null are left out, so a notice with `messageId` "7" and no other id yields just
    // {"messageId":"7"}. An empty string would stay in.
    const ids = Object.entries({ messageId, sendPlanId, templateId }).filter(([, id]) => id !== null);
    // The ids are turned into JSON twice: `pulsarParams` is itself a JSON string inside the outer
    // JSON. Whoever reads `tracking` has to parse both levels.
    return {
      positionId: "815619331000",
      trackingSource: sendPlanId !== null || templateId !== null,
      tracking: JSON.stringify({ pulsarParams: JSON.stringify(Object.fromEntries(ids)) }),
      distinctFields: { index: this.index },
    };
  }

  /** Opens what the notice is about; the dot of an unread one goes at once. The server keeps no state of others. */
  open(page: PageContext): void {
    // The jump isn't awaited, so the read mark doesn't wait for the opened page.
    void MrvPageRouter.openByUniversalJump(page, this.data);
    if (this.data.readed !== false) return;
    // Set before listeners are told, since the redraw reads this field. It also makes a second tap
    // on the same row return above, without another call of `onRead`.
    this.data.readed = true;
    this.safetyNotifyListeners();
    this.onRead(this.data.messageId ?? "");
  }

  protected override createChildWidget() {
    return <SystemNoticeItem viewModel={this} />;
  }
}

function SystemNoticeItem({ viewModel }: { viewModel: SystemNoticeItemViewModel }) {
  const page = usePageContext();
  // The record is changed in place and no prop changes with it, so this subscription is what makes
  // the dot disappear after `open`.
  useNotifier(viewModel);
  const { data } = viewModel;
  return (
    <TrackerContainer event={viewModel.trackerEvent} class={css.card} onTap={() => viewModel.open(page)}>
      <div class={css.heading}>
        <span class={css.title}>{data.title}</span>
        {data.readed !== true && <i class={css.dot} role="img" aria-label="未读" />}
      </div>
      <p class={css.content}>{data.content}</p>
      <time class={css.time}>{data.finishTime}</time>
    </TrackerContainer>
  );
}

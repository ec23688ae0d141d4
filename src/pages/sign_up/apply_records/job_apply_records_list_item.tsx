/*
 * Draws one application as a card, from values that its view model has worked out beforehand. The
 * tab's view model adds what tracking needs: the position prefix, the tab's index and the chosen
 * job type. A tap on the card opens the application, and the button in the bottom row leaves its
 * action to the item's view model.
 */
import { CustomIcon } from "#kit/icon";
import { du } from "#kit/screen_util";
import { useHostAction } from "#kit/single_action";
import { useNotifier } from "#platform/change_notifier";
import { usePageContext } from "#platform/page_context";
import { TrackedButton, TrackerContainer } from "#tracking/tracker_container";
import css from "./job_apply_records_list_item.module.css";
import type { JobApplyRecordsListItemVM } from "./job_apply_records_list_item_vm";
import type { JobApplyRecordsVM } from "./job_apply_records_vm";

interface Props {
  viewModel: JobApplyRecordsListItemVM;
  /** The tab around the card. */
  recordsVM: JobApplyRecordsVM;
  index: number;
}

export function JobApplyRecordsListItem({ viewModel, recordsVM, index }: Props) {
  const page = usePageContext();
  const { record, hasEnded, status, showBottomRow } = viewModel;
  const { positionPrefix, listIndex } = recordsVM;
  return (
    <TrackerContainer
      key={record.partJobApplyId} // a reload may put another application in this place
      event={{
        positionId: `${positionPrefix}10010000`,
        distinctFields: { index, listIndex },
        pageArgs: JSON.stringify({ jobType: recordsVM.keyOf("jobType") }),
        moduleData: record,
      }}
      onTap={() => viewModel.jumpApplyDetail(page, false)}
      class={css.card}
      style={{ marginTop: du(viewModel.isFirstPage ? 16 : 12), height: du(showBottomRow ? 116 : 68) }}
    >
      <div class={css.heading}>
        <b class={hasEnded ? css.ended : ""}>{viewModel.title}</b>
        <b class={css.salary}>{viewModel.salaryText}</b>
      </div>
      <div class={css.place}>{viewModel.placeText}</div>
      {showBottomRow && (
        <div class={css.bottom}>
          <span class={css.status} data-tone={status.tone}>
            {status.glyph && <CustomIcon glyph={status.glyph} size={du(12)} />}
            {status.text}
          </span>
          <CardButton {...{ viewModel, recordsVM, index }} />
        </div>
      )}
    </TrackerContainer>
  );
}

function CardButton({ viewModel, recordsVM, index }: Props) {
  const page = usePageContext();
  // Only the button listens to the item's view model, because the red dot is the one shown value
  // that changes after construction. The rest of the card needs no redraw for it.
  const { button, showRedDot, record } = useNotifier(viewModel);
  const { run } = useHostAction(() => viewModel.tapButton(page));
  // This return has to stay below the hooks, which must run in the same order at every render.
  if (!button) return null;
  const { positionPrefix, listIndex } = recordsVM;
  // A missing way of contact counts as 0 and gives 1005, the code of a chat; way 2 gives 1004. A
  // payment button takes its code from here as well. In the first tab, way 2 makes "105510040000".
  const contactCode = (record.partJobContactWay ?? 0) > 0 ? "1004" : "1005";
  const code = button.kind === "similar" ? "1006" : contactCode;
  return (
    <TrackedButton
      event={{ positionId: `${positionPrefix}${code}0000`, distinctFields: { index, listIndex } }}
      onTap={run}
      class={css.button}
      data-kind={button.kind}
    >
      {button.title}
      {showRedDot && <i class={css.dot} />}
    </TrackedButton>
  );
}

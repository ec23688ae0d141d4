import { JobLabelRow } from "#jobs/job_labels";
import { useOpening } from "#kit/single_action";
import { useNotifier } from "#platform/change_notifier";
import { TrackerContainer } from "#tracking/tracker_container";
import { jobCoins } from "../modules";
import css from "./job_list.module.css";
import type { MakeMoneyJobViewModel } from "./make_money_job_view_model";

/** A job with what looking at it pays. */
export function MakeMoneyJobWidget({ viewModel }: { viewModel: MakeMoneyJobViewModel }) {
  const showCoinButton = useNotifier(jobCoins, () => viewModel.showCoinButton);
  const { job, number, labels, serviceLabel } = viewModel;
  const distinctFields = { index: number };
  const jump = useOpening(() => viewModel.open(viewModel));
  return (
    <TrackerContainer
      event={{ positionId: "828019930000", distinctFields, moduleData: job, source: true, listTag: 1 }}
      class={css.row}
    >
      <TrackerContainer event={{ positionId: "812214020000", distinctFields }} onTap={jump} class={css.job}>
        {number > 0 && <hr class={css.divider} />}
        <div class={css.heading}>
          <span class={css.title}>{job.title}</span>
          <span class={css.salary}>{job.salaryRange}</span>
        </div>
        {(labels.special || labels.chips.length > 0) && <JobLabelRow labels={labels} spacing={4} class={css.labels} />}
        <div class={css.publisher}>
          {serviceLabel && <span class={css.service}>{serviceLabel}</span>}
          <span class={css.name}>{viewModel.publisher}</span>
          {showCoinButton && <span class={css.coin_button}>{viewModel.buttonText}</span>}
        </div>
      </TrackerContainer>
    </TrackerContainer>
  );
}

/** Closes the white card that the jobs stand in. */
export function JobListFoot() {
  return <div class={css.foot} />;
}

import { MrvPageRouter } from "#bridge/mrv_page_router";
import { NotificationCenter } from "#bridge/notification_center";
import type { JobEntity } from "#jobs/job_records";
import { jsonToInt } from "#json/json_safety";
import { reportError } from "#platform/errors";
import type { MakeMoneyJobViewModel } from "../job_list/make_money_job_view_model";
import { MoneyComponent } from "../money_component";

/** Names this page to the host as the one that a job was opened from, to be paid for. */
const browseActivityId = 1594;

/** Runs the tasks that pay coins, whichever part of the page starts them. */
export class ProviderComponent extends MoneyComponent {
  override init(): void {
    this.addRemover(
      NotificationCenter.addEventListener("kMRVBrowserJobFinishedNotifi", (_, { actId, partJobId }) => {
        if (jsonToInt(actId) !== browseActivityId) return;
        this.provider.jobList.browsedJobEnd(jsonToInt(partJobId));
        void this.provider.refreshCoins();
      }),
    );
  }

  override onPageShow(): void {
    void this.provider.refreshCoins();
  }

  openJob({ job, showCoinButton }: MakeMoneyJobViewModel): Promise<void> {
    return this.provider.afterLoginDoAction(() => this.goBrowseJob(job, showCoinButton));
  }

  /** Opens any of the jobs that still pay coins. Null when there is none. */
  goViewJob(): JobEntity | null {
    const rows = (this.provider.data ?? []).filter(({ showCoinButton }) => showCoinButton);
    const job = rows[Math.floor(Math.random() * rows.length)]?.job ?? null;
    if (job) this.goBrowseJob(job, true).catch(reportError);
    return job;
  }

  /** Settles when the user is back. As a task, the host measures how long the user looks at the job. */
  goBrowseJob({ partJobId }: JobEntity, isTask: boolean): Promise<unknown> {
    const task = isTask && { actId: browseActivityId, newBrowserJob: 1 };
    return MrvPageRouter.open("USER_PART_JOB_DETAIL_PAGE", { partJobId: String(partJobId), ...task });
  }
}

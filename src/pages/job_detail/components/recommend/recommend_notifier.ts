import { observeLogin, watchUser } from "#bridge/login_events";
import { NotificationCenter } from "#bridge/notification_center";
import type { JobEntity } from "#jobs/job_records";
import { fetchRecommendedJobs } from "#jobs/recommended_jobs";
import { UKSafeChangeNotifier } from "#kit/safe_change_notifier";
import type { Remover } from "#platform/change_notifier";
import { reportError } from "#platform/errors";
import type { WorkDetailPageNotifier } from "../../work_detail_page_notifier";

/** After these the server may recommend other jobs. */
const refreshEvents = ["userResumeInfoDidChange", "realNameAuthSuccess", "apply_partJob_success_notification"] as const;

/** This module has a kind of recommendation of its own. */
const similarJobsModuleId = "12";

/** A user who stays this long with a job reads it, and may want to see others like it. */
const readingTime = 500;

/** The jobs that are recommended to somebody who reads this one, by tab. */
export class RecommendNotifier extends UKSafeChangeNotifier {
  /** Null until the first load has ended; empty when there are none, or when they could not be loaded. */
  jobs: JobEntity[] | null = null;
  hasFailed = false;
  /** Counts the lists, so that each gets cards of its own. */
  listNumber = 0;
  #listedTabIndex = 0;

  constructor(
    private readonly job: WorkDetailPageNotifier,
    /** The server's module behind each tab. */
    private readonly moduleIds: string[],
  ) {
    super();
  }

  afterFirstLook(): void {
    const reload = () => {
      if (this.jobs) void this.getRecommendListData();
    };
    this.addRemover(observeLogin(reload));
    for (const event of refreshEvents) this.addRemover(NotificationCenter.addEventListener(event, reload));
    this.addRemover(
      NotificationCenter.addEventListener("refreshRecommendJobList", (_, { partJobId }) => {
        if (partJobId === this.job.partJobId) reload();
      }),
    );
  }

  /** The user looks at the job from now on, until the returned function is called. */
  beginReading(): Remover {
    return this.jobs ? () => {} : this.addTimeout(() => void this.getRecommendListData(), readingTime);
  }

  /** The jobs of the chosen tab stay while those of this one are loaded. */
  selectTab(index: number): void {
    this.job.selectedTabIndex = index;
    this.safetyNotifyListeners();
    void this.getRecommendListData();
  }

  async getRecommendListData(): Promise<void> {
    const isNewest = this.beginLoad();
    const tabIndex = this.job.selectedTabIndex;
    const moduleId = this.moduleIds[tabIndex] ?? "";
    const recommendType = moduleId === similarJobsModuleId ? "2" : "3";
    const asked = fetchRecommendedJobs(moduleId, recommendType, this.job.partJobId);
    const isSameUser = watchUser();
    const jobs = await asked.then((answer) => answer ?? []).catch(reportError);
    if (!isNewest()) return;
    if (!jobs && !isSameUser()) return this.getRecommendListData(); // a logout changes nothing here
    const hasOwnJobs = tabIndex === this.#listedTabIndex && this.jobs?.length; // better than none
    if (!jobs && hasOwnJobs) return;
    Object.assign(this, { jobs: jobs ?? [], hasFailed: jobs === undefined });
    this.listNumber++;
    this.#listedTabIndex = tabIndex;
    this.safetyNotifyListeners();
  }
}

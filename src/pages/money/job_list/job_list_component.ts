import type { JobEntity } from "#jobs/job_records";
import type { Id } from "#json/json_safety";
import type { ListPage } from "#kit/list/list_view_provider";
import { UKScreenUtil } from "#kit/screen_util";
import { coinsModule, jobsModule, type MoneyAnswers } from "../modules";
import { MoneyComponent } from "../money_component";
import type { EarnMoneyCoinEntity } from "../records";
import { JobListFoot } from "./job_list_foot";
import { MakeMoneyJobViewModel } from "./make_money_job_view_model";

export interface JobPage extends ListPage<MakeMoneyJobViewModel> {
  /** Whether the jobs alone couldn't be had. */
  hasFailed: boolean;
}

/** The jobs that pay coins when the user looks at them. */
export class JobListComponent extends MoneyComponent {
  /** The day's coins for them; the last that are known when an answer lacks them. */
  coins: EarnMoneyCoinEntity | null = null;
  /** The view above the first job, which is what the page scrolls to. */
  head: HTMLElement | null = null;
  readonly foot = new JobListFoot();

  /** The jobs of an answer as rows. */
  createPage(answers: MoneyAnswers, isNextPage: boolean): JobPage {
    const coins = answers.get(coinsModule) ?? this.coins;
    const jobs = answers.get(jobsModule);
    const first = isNextPage ? (this.provider.data?.length ?? 0) : 0;
    const items = (jobs?.results ?? []).map((job, index) => {
      job.hasViewJob = coins?.partJobIds?.includes(job.partJobId) ?? job.hasViewJob;
      const row = new MakeMoneyJobViewModel(job, first + index, (opened) => this.provider.hub.openJob(opened));
      row.setCoinButton(!hasPaid(job, coins));
      return row;
    });
    return { items, isEnd: jobs?.isEnd ?? true, hasFailed: jobs === null };
  }

  override update(answers: MoneyAnswers): void {
    this.coins = answers.get(coinsModule) ?? this.coins;
    for (const row of this.provider.data ?? []) {
      row.setCoinButton(!hasPaid(row.job, this.coins)); // another day brings new ones
    }
    this.safetyNotifyListeners();
  }

  /** The user has looked at a job for long enough. */
  browsedJobEnd(partJobId: Id): void {
    for (const row of this.provider.data ?? []) {
      if (row.job.partJobId !== partJobId) continue;
      row.job.hasViewJob = true;
      row.setCoinButton(false);
    }
  }

  /** Brings the first job right under the bar. */
  scrollToBrowseJobPosition(): void {
    const { scroller } = this.provider;
    if (!scroller || !this.head) return;
    const distance = this.head.getBoundingClientRect().top - scroller.getBoundingClientRect().top;
    scroller.scrollBy({ top: distance - UKScreenUtil.navigationBarHeight, behavior: "smooth" });
  }
}

function hasPaid(job: JobEntity, coins: EarnMoneyCoinEntity | null): boolean {
  return coins?.isDone || coins?.partJobIds?.includes(job.partJobId) || job.hasViewJob === true;
}

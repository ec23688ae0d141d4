import type { ModuleAnswers } from "#http/module_api";
import { RequestError } from "#http/request_error";
import type { Id } from "#json/json_safety";
import type { ListPage } from "#kit/list/list_view_provider";
import { ViewRow } from "#kit/list/view_row";
import { UKScreenUtil } from "#kit/screen_util";
import { jobCoins, jobsModule } from "../modules";
import { MoneyComponent } from "../money_component";
import { MakeMoneyJobViewModel } from "./make_money_job_view_model";
import { JobListFoot } from "./make_money_job_widget";

/** The jobs that pay coins when the user looks at them. */
export class JobListComponent extends MoneyComponent {
  /** The view above the first job, which is what the page scrolls to. */
  head: HTMLElement | null = null;
  readonly foot = new ViewRow(JobListFoot, {});

  /** The jobs of an answer as rows, counted on from the first. Those on the screen stay when it brings none. */
  createPage(answers: ModuleAnswers, first: number): ListPage<MakeMoneyJobViewModel> {
    const browsed = jobCoins.value?.partJobIds;
    const jobs = answers.getOrNull(jobsModule);
    if (!jobs && this.provider.data?.length) throw RequestError.lost();
    const items = (jobs?.results ?? []).map((job, index) => {
      job.hasViewJob = browsed?.includes(job.partJobId) ?? job.hasViewJob;
      return new MakeMoneyJobViewModel(job, first + index, (opened) => this.provider.hub.openJob(opened));
    });
    return { items, isEnd: jobs?.isEnd ?? true, isLost: jobs === null };
  }

  /** The user has looked at a job for long enough. */
  browsedJobEnd(partJobId: Id): void {
    for (const { job } of this.provider.data ?? []) job.hasViewJob ||= job.partJobId === partJobId;
    jobCoins.safetyNotifyListeners();
  }

  /** Brings the first job right under the bar. */
  scrollToBrowseJobPosition(): void {
    const { scroller } = this.provider;
    if (!scroller || !this.head) return;
    const distance = this.head.getBoundingClientRect().top - scroller.getBoundingClientRect().top;
    scroller.scrollBy({ top: distance - UKScreenUtil.navigationBarHeight, behavior: "smooth" });
  }
}

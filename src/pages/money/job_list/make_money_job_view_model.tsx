import { type CardLabels, labelsOf } from "#jobs/job_labels";
import type { JobEntity } from "#jobs/job_records";
import { UKBaseItemAdapter } from "#kit/list/item_adapter";
import { jobCoins } from "../modules";
import { MakeMoneyJobWidget } from "./make_money_job_widget";

/** One job of the page. */
export class MakeMoneyJobViewModel extends UKBaseItemAdapter {
  readonly buttonText: string;
  readonly labels: CardLabels;
  readonly publisher: string;
  /** A promise of the platform, such as a guaranteed wage. */
  readonly serviceLabel: string | null;

  constructor(
    readonly job: JobEntity,
    /** Its place among all jobs of the page. */
    readonly number: number,
    readonly open: (job: MakeMoneyJobViewModel) => unknown,
  ) {
    super();
    const isVirtual = job.isVirtual;
    this.buttonText = job.jobBtnContent ?? "查看领金币";
    this.labels = labelsOf(job);
    this.publisher = isVirtual ? "品质优选，热门推荐" : (job.companyName ?? "");
    this.serviceLabel = isVirtual ? null : (job.labelList?.serviceLabels?.[0]?.labelName ?? null);
  }

  /** Whether looking at the job still pays coins. */
  get showCoinButton(): boolean {
    const coins = jobCoins.value;
    if (!coins || coins.isDone) return false;
    return !this.job.hasViewJob && !coins.partJobIds?.includes(this.job.partJobId);
  }

  protected override createChildWidget() {
    return <MakeMoneyJobWidget viewModel={this} />;
  }
}

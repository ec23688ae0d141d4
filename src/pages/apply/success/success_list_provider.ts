import { fetchRecommendedJobs, recommendedRows } from "#jobs/recommended_jobs";
import type { UKBaseItemAdapter } from "#kit/list/item_adapter";
import type { PageContext } from "#platform/page_context";
import { ResultListProvider } from "../result_list_provider";
import type { SuccessTitle } from "./success_title";

/** The rows of a page that tells that an application went out. */
export class SuccessListProvider extends ResultListProvider {
  protected override readonly head: readonly UKBaseItemAdapter[];

  constructor(
    page: PageContext,
    readonly title: SuccessTitle,
  ) {
    super(page);
    this.head = [title];
  }

  protected override loadHead(): Promise<unknown> {
    return this.title.load();
  }

  protected override async fetchJobRows(): Promise<UKBaseItemAdapter[]> {
    const jobs = await fetchRecommendedJobs("14", "4", this.title.resultEntity.mainPartJobId ?? "");
    return recommendedRows(jobs, "220610010000");
  }
}

import { RequestError } from "#http/request_error";
import { fetchRecommendedJobs, recommendedRows } from "#jobs/recommended_jobs";
import type { UKBaseItemAdapter } from "#kit/list/item_adapter";
import { ResultListProvider } from "../result_list_provider";
import type { SuccessTitle } from "./success_title";

/** The rows of a page that tells that an application went out. */
export class SuccessListProvider extends ResultListProvider<SuccessTitle> {
  protected override async fetchJobRows(): Promise<UKBaseItemAdapter[]> {
    const jobs = await fetchRecommendedJobs("14", "4", this.head.resultEntity.mainPartJobId ?? "");
    if (jobs === null) throw RequestError.lost(); // those on the screen stay
    return recommendedRows(jobs, "220610010000");
  }
}

/*
 * Supplies the list of recommended jobs below a failure heading. The constructor widens the
 * end-of-list view, and `fetchJobRows` reads the page's arguments, lets the host complete the
 * request parameters, fetches the jobs and turns them into rows.
 */
import { HostLocationPlugin } from "#bridge/host_location_plugin";
import { fetchModule, ModuleParam } from "#http/module_api";
import { SecondaryJobsData } from "#jobs/job_records";
import { recommendedRows } from "#jobs/recommended_jobs";
import type { UKBaseItemAdapter } from "#kit/list/item_adapter";
import { readPageArguments } from "#kit/page/page_arguments";
import { du } from "#kit/screen_util";
import type { PageContext } from "#platform/page_context";
import { type ResultHead, ResultListProvider } from "../result_list_provider";
import { ApplicationHead } from "./application_head";
import { FailureArguments } from "./records";

const otherJobsGroup = 1124;

/** The rows of a page that tells that an application has failed. */
export class FailureListProvider extends ResultListProvider {
  constructor(page: PageContext, head: ResultHead) {
    super(page, head);
    // The original view is built before the method is replaced; calling it inside the replacement
    // would recurse without end.
    const end = this.stateViewPresenter.noMoreCanLoadView();
    // The WeChat bar lies over the end of the list.
    this.stateViewPresenter.noMoreCanLoadView = () => <div style={{ paddingBottom: du(72) }}>{end}</div>;
  }

  protected override async fetchJobRows(): Promise<UKBaseItemAdapter[]> {
    const { jobParameters } = readPageArguments(FailureArguments, this.page);
    const pageNum = this.head instanceof ApplicationHead ? "1" : 1; // the server has both forms
    // `jobParameters` is spread last, so an argument of the same name would win over these
    // defaults.
    const params = { pageNum, pageSize: "20", pageType: "20", ...jobParameters };
    const bizParam = await HostLocationPlugin.assembleParams(params);
    const jobs = await fetchModule(new ModuleParam(otherJobsGroup, SecondaryJobsData, bizParam));
    // An empty result list is passed on as undefined, just like a missing answer.
    return recommendedRows(jobs?.results?.length ? jobs.results : undefined, "220510010000", "暂无推荐数据~");
  }
}

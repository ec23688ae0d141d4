/*
 * Loads the jobs below the challenge with a single request and wraps each one in a row that
 * carries its tracking. The fixed request first passes through the host's location plugin, and
 * what comes back is sent. Loading more is switched off and the list is reported as ended.
 */
import { HostLocationPlugin } from "#bridge/host_location_plugin";
import { fetchModule, ModuleParam } from "#http/module_api";
import { DefaultJobItemViewModel } from "#jobs/default_job_item_view_model";
import { JobItemRow } from "#jobs/job_item_row";
import { SecondaryJobsData } from "#jobs/job_records";
import { type ListPage, UKListViewProvider } from "#kit/list/list_view_provider";

const jobsGroup = 1166;
const request = {
  pageNum: "1",
  pageSize: "50",
  strategyApi: "DEFAULT",
  labelIds: "10867",
  positionIdFir: "1086",
  positionIdSec: "1086",
};

/** Jobs for early risers, all in one page. */
export class RecommendedJobsProvider extends UKListViewProvider<JobItemRow> {
  override enablePullDown = false;
  override enablePullUp = false;

  protected override async onRequest(): Promise<ListPage<JobItemRow>> {
    // A copy is passed, so the shared constant stays intact whatever happens to the argument.
    const params = await HostLocationPlugin.assembleParams({ ...request });
    const jobs = await fetchModule(new ModuleParam(jobsGroup, SecondaryJobsData, params));
    const items = (jobs?.results ?? []).map((job, index) => {
      // Tracked positions count from 1, so the first job has index 1.
      const tracking = { positionId: "827119000000", distinctFields: { index: index + 1 } };
      return new JobItemRow(new DefaultJobItemViewModel(job, tracking));
    });
    return { items, isEnd: true };
  }
}

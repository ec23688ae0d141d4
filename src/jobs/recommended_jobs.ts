import { HostLocationPlugin } from "#bridge/host_location_plugin";
import { RecommendJobEmptyViewModel } from "#kit/list/empty_rows";
import { du } from "#kit/screen_util";
import { DefaultJobItemViewModel } from "./default_job_item_view_model";
import { JobItemRow } from "./job_item_row";
import { type JobEntity, SecondaryJobsData } from "./job_records";
import { fetchCollections } from "./module_collection_api";

/**
 * The jobs that one of the server's modules recommends to somebody who reads this job, or has applied for it; null when
 * the answer holds anything but a list of them, undefined when there is no such module.
 */
export async function fetchRecommendedJobs(
  moduleId: string,
  recommendType: string,
  partJobId: string,
): Promise<JobEntity[] | null | undefined> {
  const bizParam = await HostLocationPlugin.assembleParams({ pageNum: "1", pageSize: "20", recommendType, partJobId });
  const [item] = (await fetchCollections([{ moduleId, bizParam }])).get(moduleId) ?? [];
  return item && (item.data instanceof SecondaryJobsData ? item.data.results : null);
}

/** Recommended jobs among a page's rows; a single row says when there is no list of them. */
export function recommendedRows(jobs: JobEntity[] | undefined, positionId: string, emptyText = "暂无数据~") {
  if (!jobs) return [new RecommendJobEmptyViewModel(emptyText)];
  return jobs.map((job, index) => {
    const card = new DefaultJobItemViewModel(job, { positionId, distinctFields: { index } });
    card.margin = du(0, 8, 8);
    return new JobItemRow(card);
  });
}

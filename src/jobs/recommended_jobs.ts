import { HostLocationPlugin } from "#bridge/host_location_plugin";
import { type JobEntity, SecondaryJobsData } from "./job_records";
import { fetchCollections } from "./module_collection_api";

/** The jobs that one of the server's modules recommends to somebody who reads this job, or has applied for it. */
export async function fetchRecommendedJobs(
  moduleId: string,
  recommendType: string,
  partJobId: string,
): Promise<JobEntity[]> {
  const bizParam = await HostLocationPlugin.assembleParams({ pageNum: "1", pageSize: "20", recommendType, partJobId });
  const [item] = (await fetchCollections([{ moduleId, bizParam }])).get(moduleId) ?? [];
  return (item?.data instanceof SecondaryJobsData && item.data.results) || [];
}

import { HostLocationPlugin } from "#bridge/host_location_plugin";
import { type JobEntity, SecondaryJobsData } from "#jobs/job_records";
import { fetchCollections } from "#jobs/module_collection_api";

/** This module has a kind of recommendation of its own. */
const similarJobsModuleId = "12";

/** The jobs that a module recommends to somebody who reads this one. */
export async function loadRecommendedJobs(moduleId: string, partJobId: string): Promise<JobEntity[]> {
  const recommendType = moduleId === similarJobsModuleId ? "2" : "3";
  const bizParam = await HostLocationPlugin.assembleParams({ pageNum: "1", pageSize: "20", recommendType, partJobId });
  const [item] = (await fetchCollections([{ moduleId, bizParam }])).get(moduleId) ?? [];
  return (item?.data instanceof SecondaryJobsData && item.data.results) || [];
}

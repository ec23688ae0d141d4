import { HostLocationPlugin } from "#bridge/host_location_plugin";
import { ToastErrorException } from "#http/base_response";
import { type JobEntity, SecondaryJobsData } from "#jobs/job_records";
import { ModuleCollectionApi } from "#jobs/module_collection_api";
import { reportError } from "#platform/errors";

/** This module has a kind of recommendation of its own. */
const similarJobsModuleId = "12";

/** The jobs that a module recommends to somebody who reads this one. */
export async function loadRecommendedJobs(moduleId: string, partJobId: string): Promise<JobEntity[]> {
  const townIds = await HostLocationPlugin.getTownIdParams().catch((error) => {
    reportError(error);
    return null;
  });
  const recommendType = moduleId === similarJobsModuleId ? "2" : "3";
  const bizParam = HostLocationPlugin.assembleParams(
    { pageNum: "1", pageSize: "20", recommendType, partJobId },
    townIds,
  );
  const response = await ModuleCollectionApi.request([{ moduleId, bizParam }]);
  if (!response.success) throw new ToastErrorException(response.msg);
  const [item] = response.getModuleDataByModuleId(moduleId) ?? [];
  return (item?.data instanceof SecondaryJobsData && item.data.results) || [];
}

import type { JobEntity } from "#jobs/job_records";
import { fetchRecommendedJobs } from "#jobs/recommended_jobs";

/** This module has a kind of recommendation of its own. */
const similarJobsModuleId = "12";

/** The jobs that a module recommends to somebody who reads this one. */
export function loadRecommendedJobs(moduleId: string, partJobId: string): Promise<JobEntity[] | null> {
  return fetchRecommendedJobs(moduleId, moduleId === similarJobsModuleId ? "2" : "3", partJobId);
}

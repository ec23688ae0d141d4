import type { JobEntity } from "../../../../jobs/job_records";

/** What a row of the recommendations shows: a job, or that there is none, or that they could not be loaded. */
export interface RecommendedJob {
  job: JobEntity | null;
  /** The job's place among the recommendations, from 0. */
  index: number;
  /** Set after a failed load: loads them again. */
  retry: (() => void) | null;
}

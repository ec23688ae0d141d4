import { JobEntity, RankListJobBean } from "#jobs/job_records";
import { sampleJob } from "../server/api/samples/jobs";

/** Sample data as it arrives over the API, where pictures have got their addresses. */
function received(json: object): unknown {
  return JSON.parse(JSON.stringify(json).replaceAll('"/pictures/', '"/api/gallery/pictures/'));
}

export function jobEntity(partJobId: number, changes: object = {}): JobEntity {
  return JobEntity.fromJson(received({ ...sampleJob(partJobId), ...changes }));
}

export function boardJob(partJobId: number, changes: object = {}): RankListJobBean {
  return RankListJobBean.fromJson(received({ ...sampleJob(partJobId), ...changes }));
}

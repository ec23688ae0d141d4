import type { JsonMap } from "#json/json_safety";
import { any, intOrNull, record, text } from "#json/record";

/** How the host opens a failure page: what went wrong, and whom to recommend other jobs to. */
export class FailureArguments extends record({
  failureMsg: text,
  /** 1: of a job done online; 2: of one nearby. */
  jobLineType: intOrNull,
  partJobId: any,
  sexType: any,
  educationType: any,
  userAge: any,
}) {
  /** What the recommendations depend on, as far as the host knows it. */
  get jobParameters(): JsonMap {
    const { partJobId, sexType: userGender, educationType: userEducationType, userAge } = this;
    const known = { partJobId, userGender, userEducationType, userAge };
    return Object.fromEntries(Object.entries(known).filter(([, value]) => value !== null));
  }
}

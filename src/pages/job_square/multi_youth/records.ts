import { jumpFields } from "#bridge/mrv_page_router";
import { jobFields, trackedAsJob } from "#jobs/job_records";
import { KeyValue } from "#json/key_value";
import { boolOrNull, idOrNull, list, numOrNull, object, record, textOrNull } from "#json/record";
import type { TrackerModuleDataMixin } from "#tracking/tracker_event";

/** A line of the ticker, which leads somewhere. */
export class InformationBean extends record({ ...jumpFields, title: textOrNull }) {}

export class InformationEntity extends record({
  /** For the mini program of Alipay. */
  alipay: list(InformationBean),
  /** For the app, on every system. */
  android: list(InformationBean),
}) {}

export class PartJobCourseBean extends record({
  id: idOrNull,
  jobId: idOrNull,
  name: textOrNull,
  subTitle: textOrNull,
  teacherName: textOrNull,
  teacherTitle: textOrNull,
  icon: textOrNull,
  learnNumber: numOrNull,
}) {
  get teacher(): string {
    const { teacherName, teacherTitle } = this;
    return `${teacherName ?? ""}${teacherTitle ? "·" : ""} ${teacherTitle ?? ""}`;
  }
}

/** A course, which the server keeps as a job. */
export class ResultsBean
  extends record({
    ...jobFields,
    titleSimple: textOrNull,
    welfare: textOrNull,
    entryCount: numOrNull,
    companyType: object(KeyValue),
    parentClassId: idOrNull,
    c1: numOrNull,
    c2: numOrNull,
    c3: numOrNull,
    partJobCourse: (value: unknown) => PartJobCourseBean.fromJson(value),
  })
  implements TrackerModuleDataMixin
{
  trackingOverrides() {
    return trackedAsJob(this);
  }
}

export class JobListBean extends record({
  pageNum: numOrNull,
  pageSize: numOrNull,
  totalCount: numOrNull,
  results: list(ResultsBean),
  isEnd: boolOrNull,
}) {}

/** One page of courses; its token is sent with the request for the next one. */
export class ClassOnlineEntity extends record({ callbackToken: textOrNull, jobList: object(JobListBean) }) {}

import type { Id } from "#json/json_safety";
import { KeyValue } from "#json/key_value";
import { boolOrNull, id, intOrNull, list, numOrNull, object, record, textOrNull } from "#json/record";
import { type TrackerModuleDataMixin, trackingFields } from "#tracking/tracker_event";
import {
  JobLabelList,
  JobTagFormList,
  JobTagLabel,
  LabelRankingAttachParams,
  LabelsV2Entity,
  SubwayRankLabel,
} from "./label_records";

/** What every answer that holds jobs tells of each. */
export const jobFields = {
  ...trackingFields,
  logo: textOrNull,
  memberType: intOrNull,
  title: textOrNull,
  addressDetail: textOrNull,
  jobTagFormList: list(JobTagFormList),
  salary: textOrNull,
  salaryRange: textOrNull,
  companyLogo: textOrNull,
  jobLineType: intOrNull,
  companyName: textOrNull,
  brandName: textOrNull,
  partJobLogo: textOrNull,
  partJobId: id,
  partJobTitle: textOrNull,
  labels: list(JobTagLabel),
  labelList: object(JobLabelList),
  specialLabel: object(LabelsV2Entity),
  labelInfoList: list(LabelsV2Entity),
  listStyle: intOrNull,
  newJobIntroduction: textOrNull,
  labelRecommendNewList: object(SubwayRankLabel),
  labelRankingAttachParams: object(LabelRankingAttachParams),
  applyStatus: boolOrNull,
  specialJobType: intOrNull,
  hasViewJob: boolOrNull,
  jobBtnContent: textOrNull,
  dynamicAddr: textOrNull,
  workTimeInfo: textOrNull,
};

/** Jobs that are tracked under their own id, whatever the server sent for tracking. */
export const trackedAsJob = ({ partJobId }: { partJobId: Id }) => ({ businessType: 1, businessId: partJobId });

/** The job of an application. */
export class PartJobEntity extends record({ ...jobFields, companyType: textOrNull }) implements TrackerModuleDataMixin {
  trackingOverrides() {
    return trackedAsJob(this);
  }
}

/** The job of a list, as the job card shows it. */
export class JobEntity extends record({ ...jobFields, companyType: object(KeyValue) }) {
  get isPersonal(): boolean {
    return this.companyType?.value === "个人";
  }
}

/** One page of a job list. */
export class SecondaryJobsData extends record({ pageNum: intOrNull, results: list(JobEntity), isEnd: boolOrNull }) {}

/** The job of a hot-jobs board. */
export class RankListJobBean
  extends record({ ...jobFields, applied: numOrNull, jobHot: intOrNull, jobBrowse: intOrNull })
  implements TrackerModuleDataMixin
{
  trackingOverrides() {
    return trackedAsJob(this);
  }
}

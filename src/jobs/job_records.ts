import { type Id, jsonToNum, jsonToString } from "#json/json_safety";
import { KeyValue } from "#json/key_value";
import {
  boolOrNull,
  doubleOrNull,
  id,
  idOrNull,
  intOrNull,
  list,
  listOf,
  numOrNull,
  object,
  record,
  text,
  textOrNull,
} from "#json/record";
import { type TrackerModuleDataMixin, trackingFields } from "#tracking/tracker_event";
import {
  JobLabelList,
  JobTagFormList,
  JobTagLabel,
  LabelRankingAttachParams,
  LabelsV2Entity,
  SubwayRankLabel,
} from "./label_records";

export class JobPicture extends record({ pictureType: jsonToNum, picture: text }) {}

/** What every answer that holds jobs tells of each. */
export const jobFields = {
  ...trackingFields,
  longitude: doubleOrNull,
  latitude: doubleOrNull,
  createTime: textOrNull,
  logo: textOrNull,
  memberType: intOrNull,
  title: textOrNull,
  classId: idOrNull,
  addressDetail: textOrNull,
  jobTime: textOrNull,
  jobDate: textOrNull,
  cycleType: object(KeyValue),
  jobType: intOrNull,
  jobTagFormList: list(JobTagFormList),
  clearingForm: object(KeyValue),
  salary: textOrNull,
  salaryRange: textOrNull,
  objectType: intOrNull,
  hotScore: intOrNull,
  companyLogo: textOrNull,
  jobLineType: intOrNull,
  companyName: textOrNull,
  brandName: textOrNull,
  salaryType: intOrNull,
  diploma: intOrNull,
  velquinProctionUrl: textOrNull,
  partJobLogo: textOrNull,
  partJobId: id,
  isNewTag: boolOrNull,
  partJobTitle: textOrNull,
  labels: list(JobTagLabel),
  jobPicture: list(JobPicture),
  classImage: textOrNull,
  addressBuilding: textOrNull,
  labelList: object(JobLabelList),
  specialLabel: object(LabelsV2Entity),
  labelInfoList: list(LabelsV2Entity),
  listStyle: intOrNull,
  newJobIntroduction: textOrNull,
  labelRecommendNewList: object(SubwayRankLabel),
  labelRankingAttachParams: object(LabelRankingAttachParams),
  applyStatus: boolOrNull,
  specialJobType: intOrNull,
  addressDesc: textOrNull,
  distanceV1: textOrNull,
  areaName: textOrNull,
  hasViewJob: boolOrNull,
  jobBtnContent: textOrNull,
  dynamicAddr: textOrNull,
  workTimeInfo: textOrNull,
};

/** Jobs that are tracked under their own id, whatever the server sent for tracking. */
export const trackedAsJob = ({ partJobId }: { partJobId: Id }) => ({ businessType: 1, businessId: partJobId });

/** The job of an application. */
export class PartJobEntity
  extends record({ ...jobFields, priority: textOrNull, companyType: textOrNull })
  implements TrackerModuleDataMixin
{
  trackingOverrides() {
    return trackedAsJob(this);
  }
}

/** The job of a list, as the job card shows it. */
export class JobEntity extends record({ ...jobFields, priority: textOrNull, companyType: object(KeyValue) }) {
  get isPersonal(): boolean {
    return this.companyType?.value === "个人";
  }

  get isVirtual(): boolean {
    return this.specialJobType === 1;
  }
}

/** One page of a job list. */
export class SecondaryJobsData extends record({
  pageNum: intOrNull,
  pageSize: intOrNull,
  totalCount: intOrNull,
  results: list(JobEntity),
  isEnd: boolOrNull,
  callbackToken: textOrNull,
}) {}

/** The job of a hot-jobs board. */
export class RankListJobBean
  extends record({
    ...jobFields,
    welfare: textOrNull,
    companyId: textOrNull,
    titleSimple: textOrNull,
    tagIds: listOf(jsonToNum),
    jobDirect: numOrNull,
    index: numOrNull,
    waistTagList: listOf(jsonToString),
    bigDataIndex: numOrNull,
    applied: numOrNull,
    jobHot: intOrNull,
    jobImage: textOrNull,
    jobBrowse: intOrNull,
    salary_UNIT: textOrNull,
    green_BEANS: textOrNull,
  })
  implements TrackerModuleDataMixin
{
  trackingOverrides() {
    return trackedAsJob(this);
  }
}

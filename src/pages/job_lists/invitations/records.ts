import { JobConfirmItem, JobDetailExtEntity } from "#jobs/application_terms";
import { JobTagLabel, LabelsV2Entity } from "#jobs/label_records";
import { jsonToNum } from "#json/json_safety";
import { KeyValue } from "#json/key_value";
import {
  any,
  boolOrNull,
  doubleOrNull,
  idOrNull,
  intOrNull,
  list,
  listOf,
  numOrNull,
  object,
  record,
  textOrNull,
} from "#json/record";

export class PublishTownBean extends record({ townId: idOrNull, townName: textOrNull }) {}

export class TemplateBean extends record({ templateId: intOrNull, subTitle: textOrNull, secureTips: textOrNull }) {}

export class DistanceBean extends record({ type: numOrNull, distance: textOrNull, distanceNum: textOrNull }) {}

export class AuthListBean extends record({ type: numOrNull, name: textOrNull }) {}

/** The publisher of a job; the host gets it back with an application. */
export class CompanyBean extends record({
  companyId: idOrNull,
  accountId: idOrNull,
  bossAccountId: idOrNull,
  headImg: textOrNull,
  name: textOrNull,
  mobile: textOrNull,
  evaluateStar: textOrNull,
  logo: textOrNull,
  accountName: textOrNull,
  companyUuid: textOrNull,
  processTime: textOrNull,
  processProportion: textOrNull,
  enterpriseAuth: boolOrNull,
  companyType: numOrNull,
  companyStar: boolOrNull,
  isOfficialAccount: boolOrNull,
  companyLabelType: numOrNull,
  authList: list(AuthListBean),
  starNumber: numOrNull,
  commentNumber: numOrNull,
  organizationId: idOrNull,
  auditType: numOrNull,
  introduction: textOrNull,
  activeTset: textOrNull,
}) {}

/** `dynamicAddr` of a job without one fixed place. */
const assignedNearby = "就近分配";

/** The full job of an invitation. */
export class CardJobEntity extends record({
  salary: textOrNull,
  title: textOrNull,
  status: intOrNull,
  longitude: doubleOrNull,
  latitude: doubleOrNull,
  addressDetail: textOrNull,
  addressBuilding: textOrNull,
  dynamicAddr: textOrNull,
  jobDateDesc: textOrNull,
  cycleType: object(KeyValue),
  jobCount: intOrNull,
  applySuccessCount: intOrNull,
  jobDesc: textOrNull,
  sexRequire: object(KeyValue),
  needHeight: boolOrNull,
  needHealth: boolOrNull,
  diploma: intOrNull,
  bonus: textOrNull,
  welfare: textOrNull,
  jobType: intOrNull,
  logo: textOrNull,
  company: object(CompanyBean),
  buttonStatus: intOrNull,
  hasApply: boolOrNull,
  hasFavorite: boolOrNull,
  distance: object(DistanceBean),
  jobLineType: intOrNull,
  miniAppShare: textOrNull,
  velquinProctionUrl: textOrNull,
  partJobId: idOrNull,
  shareUrl: textOrNull,
  contactWay: intOrNull,
  secureTips: textOrNull,
  template: object(TemplateBean),
  labelRecommend: any,
  labelV2List: any,
  hrLabel: boolOrNull,
  contentPrompt: textOrNull,
  entryCount: intOrNull,
  queueCount: intOrNull,
  labelInfoList: list(LabelsV2Entity),
  floors: listOf(jsonToNum),
  bonusType: numOrNull,
  minAge: numOrNull,
  maxAge: numOrNull,
  needPicture: numOrNull,
  needLiveExper: numOrNull,
  heightRequire: textOrNull,
  jobTime: textOrNull,
  publishTown: object(PublishTownBean),
  clearingForm: object(KeyValue),
  jobDetailJson: textOrNull,
  videoStatus: boolOrNull,
  salaryRange: textOrNull,
  secondConfirmList: list(JobConfirmItem),
  memberType: numOrNull,
  extra: textOrNull,
  extInfo: object(JobDetailExtEntity),
  buttonType: numOrNull,
  specialJobType: numOrNull,
  labels: list(JobTagLabel),
  applyBalance: intOrNull,
}) {
  /** Where the work is; null for a job that has no one fixed place. */
  get place(): { longitude: number; latitude: number } | null {
    const { longitude, latitude, dynamicAddr } = this;
    return latitude && longitude !== null && dynamicAddr !== assignedNearby ? { longitude, latitude } : null;
  }
}

/** `result` of a protocol that the user still has to accept. */
const notAccepted = 2;

/** The protocol between the user and the publisher of a job. */
export class AgreementEntity extends record({
  id: textOrNull,
  protocolLink: textOrNull,
  title: textOrNull,
  result: intOrNull,
  remark: textOrNull,
}) {
  get isOpen(): boolean {
    return this.result === notAccepted;
  }
}

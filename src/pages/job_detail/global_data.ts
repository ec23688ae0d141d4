import { JobConfirmItem, JobDetailExtEntity } from "#jobs/application_terms";
import { JobTagLabelData } from "#jobs/label_records";
import {
  boolOrNull,
  doubleOrNull,
  id,
  idOrNull,
  intOrNull,
  list,
  numOrNull,
  object,
  record,
  text,
  textOrNull,
} from "#json/record";

/*
 * Most of this is carried for the host, which draws the apply bar and the share sheet from it: it gets every field
 * back, in this order.
 */

export class TownVo extends record({
  provinceId: idOrNull,
  townId: idOrNull,
  townName: textOrNull,
  opened: boolOrNull,
  id: idOrNull,
  name: textOrNull,
}) {}

export class CompanyEntity extends record({
  companyId: id,
  introduction: textOrNull,
  logo: textOrNull,
  name: textOrNull,
  accountName: textOrNull,
  hasApplyPartJob: boolOrNull,
  companyWhite: boolOrNull,
  companyType: intOrNull,
  headImg: textOrNull,
  starNumber: numOrNull,
  companyLabelType: intOrNull,
  bossAccountId: textOrNull,
  organizationId: textOrNull,
}) {}

export class ShareContentClassifys extends record({
  weixinTalk: textOrNull,
  qqshare: textOrNull,
  weixinFriend: textOrNull,
  sinaWb: textOrNull,
  qqtalk: textOrNull,
  chatTitle: textOrNull,
  title: textOrNull,
}) {}

export class SeckillInfo extends record({
  beginExpireTime: intOrNull,
  endExpireTime: intOrNull,
  setNotice: boolOrNull,
  id: idOrNull,
  status: intOrNull,
}) {}

export class InsuranceConfigBean extends record({
  jobDetailPopupMaterial: textOrNull,
  jobDetailMaterial: textOrNull,
  applyGuideMaterial: textOrNull,
  applySuccessMainTitle: textOrNull,
  applySuccessSubTitle: textOrNull,
  checkPopupSubTitle: textOrNull,
  checkPopupMainTitle: textOrNull,
  appPopupMainTitle: textOrNull,
  appPopupSubTitle: textOrNull,
}) {}

export class RecommendProductBean extends record({
  sceneGroup: textOrNull,
  outSceneDomain: textOrNull,
  outSceneCode: textOrNull,
  userElementsExist: boolOrNull,
  aliUserId: textOrNull,
  encryptMobile: textOrNull,
  insuranceProductSceneId: idOrNull,
  insuranceConfig: object(InsuranceConfigBean),
}) {}

export class SceneConfigBean extends record({ insurancePopupSubBtn: textOrNull, insurancePopupMainBtn: textOrNull }) {}

export class MiscDataBean extends record({ jobLeafCategoryId: idOrNull, unsatisfiedPremise: textOrNull }) {}

export class InsuranceEntity extends record({
  doRecommend: boolOrNull,
  ruleId: idOrNull,
  bizType: numOrNull,
  bizId: idOrNull,
  recommendProduct: object(RecommendProductBean),
  sceneConfig: object(SceneConfigBean),
  miscData: object(MiscDataBean),
}) {}

export class JobDetailExtra extends record({ wechatIcon: textOrNull, wechatLink: textOrNull }) {}

export class CustomizeApplyProcess extends record({
  applyButtonText: textOrNull,
  title: textOrNull,
  applyDesc: textOrNull,
  confirmButtonText: textOrNull,
}) {}

export class DistanceBean extends record({
  distance: textOrNull,
  addressDetail: textOrNull,
  distanceNum: textOrNull,
  lat: textOrNull,
  lon: textOrNull,
  type: numOrNull,
}) {}

export class ButtonTxt extends record({ btn1: textOrNull, btn2: textOrNull }) {}

export class DetailFeeEntity extends record({
  rushStatus: intOrNull,
  feePrice: textOrNull,
  remainRushTime: intOrNull,
  buttons: object(ButtonTxt),
}) {}

export class ButtonInfoEntity extends record({ protocolBtnTxt: textOrNull, btnTxt: textOrNull }) {}

export class ConfirmDialogEntity extends record({
  confirmDialogTitle: textOrNull,
  editDialogTitle: textOrNull,
  companyLogoMarkUrl: textOrNull,
  secondConfirmList: list(JobConfirmItem),
}) {}

/** What belongs to the whole job, whatever its components are. */
export class GlobalDataBean extends record({
  title: textOrNull,
  realPartJobId: textOrNull,
  activityId: textOrNull,
  jobLineType: numOrNull,
  partJobApplyId: textOrNull,
  hasFavorite: boolOrNull,
  partJobFavoriteId: textOrNull,
  publishTown: object(TownVo),
  salary: textOrNull,
  company: object(CompanyEntity),
  logo: textOrNull,
  shareUrl: textOrNull,
  sharePicture: textOrNull,
  miniAppShare: textOrNull,
  partJobId: text,
  bonus: textOrNull,
  addressBuilding: textOrNull,
  addressDetail: textOrNull,
  labels: list(JobTagLabelData),
  jobDesc: textOrNull,
  needPicture: numOrNull,
  buttonStatus: textOrNull,
  contactWay: numOrNull,
  contactNo: textOrNull,
  salaryRange: textOrNull,
  extInfo: object(JobDetailExtEntity),
  extra: object(JobDetailExtra),
  remainPayTime: intOrNull,
  insuranceData: object(InsuranceEntity),
  qualityBackground: textOrNull,
  customizeApplyProcess: object(CustomizeApplyProcess),
  shareContentClassifys: object(ShareContentClassifys),
  distance: object(DistanceBean),
  memberType: intOrNull,
  jobFeeVO: object(DetailFeeEntity),
  buttonInfo: object(ButtonInfoEntity),
  detailConfirm: object(ConfirmDialogEntity),
  seckillInfo: object(SeckillInfo),
  specialJobType: intOrNull,
  c1: textOrNull,
  c2: textOrNull,
  longitude: doubleOrNull,
  latitude: doubleOrNull,
  qualityUrl: textOrNull,
}) {}

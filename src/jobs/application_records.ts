import { jsonToId } from "#json/json_safety";
import {
  any,
  bool,
  boolOrNull,
  doubleOrNull,
  id,
  idOrNull,
  int,
  intOrNull,
  numOrNull,
  object,
  record,
  text,
  textOrNull,
} from "#json/record";
import { type TrackerModuleDataMixin, trackingFields } from "#tracking/tracker_event";
import { trackedAsJob } from "./job_records";

/** An appointment for an interview at the employer's place. */
export class AppointmentDetail extends record({
  id: idOrNull,
  address: textOrNull,
  longitude: doubleOrNull,
  latitude: doubleOrNull,
  startTimestamp: intOrNull,
  endTimestamp: intOrNull,
  distance: textOrNull,
  payTime: intOrNull,
  distanceType: intOrNull,
  paidAppointment: intOrNull,
}) {}

/** How far the certification, the interview or the appointment of an application has come. */
export class BizData extends record({
  certificationStatus: intOrNull,
  certificationType: intOrNull,
  onlineInterviewStatus: intOrNull,
  offlineAppointmentStatus: intOrNull,
  signInProcessMaterial: textOrNull,
  appointmentDetail: object(AppointmentDetail),
}) {}

export class TemplateContent extends record({
  tips: textOrNull,
  failedReason: textOrNull,
  actionBtnTitle: textOrNull,
  actionBtnTips: textOrNull,
}) {}

export class TemplateConfig extends record({
  /** "applySuccess", "applyFailed" or "applyFailedNotButton". */
  templateCode: textOrNull,
  templateContent: object(TemplateContent),
}) {}

/** What the pages show of an application that needs a certification or an interview. */
export class BizShowConfig extends record({
  /** "professionCertification" or "applyInterview". */
  bizCode: textOrNull,
  templateConfig: object(TemplateConfig),
  bizData: object(BizData),
}) {}

/** One application. Pages and the host hand it on as JSON text, under "paramJson". */
export class ApplyResultEntity
  extends record({
    ...trackingFields,
    mainPartJobApplyId: textOrNull,
    mainPartJobId: textOrNull,
    virtualJobId: textOrNull,
    /** 1: of a job done online; 2: with a light top. */
    mode: intOrNull,
    /** 1: of a course. */
    successStyle: intOrNull,
    needPicture: boolOrNull,
    needComputer: boolOrNull,
    cloudResume: boolOrNull,
    /** 0: chat; 2: WeChat; 1, 3, 4 and 6: a number to copy; 5 and 7: a telephone number. */
    contactWay: intOrNull,
    contactNo: textOrNull,
    wechatLink: textOrNull,
    jobWeChatIcon: textOrNull,
    enterpriseWechat: textOrNull,
    companyTelephone: textOrNull,
    client_p_companyWechatNo: textOrNull,
    businessNickname: textOrNull,
    /** 1: the fee is paid back as soon as the user contacts the employer. */
    autoRefund: numOrNull,
    bizShowConfig: object(BizShowConfig),
  })
  implements TrackerModuleDataMixin
{
  trackingOverrides() {
    return trackedAsJob({ partJobId: jsonToId(this.mainPartJobId) });
  }
}

/** The `secondStatus` of an application whose fee is to be paid. */
export const awaitsPayment = 23;

/** How the payment of an application's fee stands, as `payStatusV1` says it. */
export const payStatuses = { cancelled: 10, waiting: 20, paid: 30, refunded: 50 } as const;

/** Whether the server has heard how the payment of a fee has ended. */
export const hasOutcome = (payStatus: number | null | undefined): boolean =>
  payStatus === payStatuses.cancelled || payStatus === payStatuses.paid || payStatus === payStatuses.refunded;

/** The order of an application's fee. */
export class ApplyOrderInfoEntity
  extends record({
    ...trackingFields,
    applyId: id,
    companyLogo: text,
    companyName: text,
    createTime: text,
    payTime: text,
    jobVideo: bool,
    jobWeChatIcon: text,
    orderNo: text,
    /** Seconds. */
    orderPayRemainTime: int,
    partJobContactNo: text,
    partJobContactWay: int,
    partJobId: id,
    partJobPic: text,
    partJobTitle: text,
    /** Shown as it came. */
    payAmount: any,
    payStatus: int,
    /** 1: WeChat; 2: Alipay; 0 as long as nothing was paid. */
    payWay: int,
    /** 4 when a cancelled order has run out of time. */
    secondStatus: int,
    status: int,
    userId: id,
    wechatLink: text,
    enterpriseWechat: textOrNull,
    autoRefund: numOrNull,
    /** One of `payStatuses`. */
    payStatusV1: numOrNull,
  })
  implements TrackerModuleDataMixin
{
  trackingOverrides() {
    return trackedAsJob(this);
  }
}

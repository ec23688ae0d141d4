import { awaitsPayment, BizShowConfig, payStatuses } from "#jobs/application_records";
import { PartJobEntity } from "#jobs/job_records";
import { jsonToDouble, jsonToString } from "#json/json_safety";
import {
  any,
  boolOrNull,
  id,
  idOrNull,
  int,
  intOrNull,
  list,
  listOf,
  object,
  record,
  text,
  textOrNull,
} from "#json/record";

export class SignDetailArguments extends record({
  partJobApplyId: text,
  /** true, or the text "true": start at the similar jobs. */
  isToRecommend: any,
  /** The page of the host's stack that this one replaces. */
  removeIndex: intOrNull,
}) {}

export class CompanyMode extends record({
  companyId: id,
  logo: text,
  backgroundImage: text,
  companyName: text,
}) {}

/** Something that has happened to an application. */
export class WApplyRecordBean extends record({
  createTime: text,
  partJobApplyRecordId: id,
  recordTypeValue: text,
  remark: text,
}) {}

/** The order of an application's fee. */
export class UserApplyOrder extends record({
  payStatus: int,
  /** Seconds. */
  orderPayRemainTime: int,
  price: text,
  payTime: text,
  /** One of `payStatuses`. */
  payStatusV1: int,
}) {}

export class EvaluationImage extends record({ imageMax: text, imageMin: textOrNull }) {}

/** What the user thinks of the job. */
export class PartJobEvaluationBasic extends record({
  attributes: intOrNull,
  evaluationDesc: textOrNull,
  evaluationPhotos: list(EvaluationImage),
  starCount: jsonToDouble,
}) {}

/** One application with all that has come of it. */
export class SignDetailBean extends record({
  completeTime: textOrNull,
  partJobId: idOrNull,
  company: object(CompanyMode),
  applyRecords: list(WApplyRecordBean),
  partJob: object(PartJobEntity),
  evaluationStatus: intOrNull,
  /** How far the application has come. */
  secondStatus: intOrNull,
  secondStatusValue: textOrNull,
  applySerialNo: textOrNull,
  userRemark: textOrNull,
  status: intOrNull,
  failReason: textOrNull,
  partJobApplyId: idOrNull,
  countDownStr: textOrNull,
  countDown: intOrNull,
  /** The user's place in the queue. */
  userAdvanceApplySort: intOrNull,
  statusExplain: textOrNull,
  statusDesc: textOrNull,
  showWinner: boolOrNull,
  call: boolOrNull,
  salaryRange: textOrNull,
  sort: intOrNull,
  complaintId: idOrNull,
  isOnlineJob: boolOrNull,
  bizShowConfig: object(BizShowConfig),
  partJobEvaluation: object(PartJobEvaluationBasic),
  whetherEvaluation: boolOrNull,
  todayWhetherEvaluation: boolOrNull,
  partJobContactWay: intOrNull,
  partJobContactNo: textOrNull,
  memberType: intOrNull,
  /** The reasons for which the user may cancel. */
  failedReasons: listOf(jsonToString),
  feeApply: boolOrNull,
  userApplyOrderVO: object(UserApplyOrder),
  enterpriseWechat: textOrNull,
  jobWeChatIcon: textOrNull,
  showContact: boolOrNull,
  fillAnswer: boolOrNull,
}) {
  get isEvaluated(): boolean {
    return this.evaluationStatus === 20 || this.evaluationStatus === 40;
  }

  /** One of `payStatuses`; null without a fee. */
  get payStatus(): number | null {
    return this.userApplyOrderVO?.payStatusV1 ?? null;
  }

  /** Whether what the server says of the application is older than the payment of its fee. */
  get isJustPaid(): boolean {
    return this.secondStatus === awaitsPayment && this.payStatus === payStatuses.paid;
  }

  /** Whether the user is to come to the employer for an interview. */
  get awaitsInterview(): boolean {
    return this.bizShowConfig?.bizCode === "applyInterview" && this.#bizData?.offlineAppointmentStatus === 30;
  }

  get appointment() {
    return this.#bizData?.appointmentDetail ?? null;
  }

  get #bizData() {
    return this.bizShowConfig?.bizData;
  }
}

/** Whether an interview can be cancelled without further ado. */
export class InterviewRefundType extends record({
  /** -1: without a question. */
  code: intOrNull,
  /** What the user loses. */
  desc: textOrNull,
}) {}

import { change, post } from "#http/endpoint";
import { ApplyOrderInfoEntity, ApplyResultEntity } from "#jobs/application_records";

export const ApplyResultService = {
  /** What the result pages show of an application. */
  getApplySuccessTitleData: post("/jobApplyCenter/applyUserApp/apply/job/detail", ApplyResultEntity),
  /** Asks for the application's fee back; `findRefund` tells when it is there. */
  refund: change("/jobApplyCenter/applyUserApp/v2/order/refund"),
  findRefund: post("/jobApplyCenter/applyUserApp/v2/feeApply/result", ApplyOrderInfoEntity),
  commitNeedComputer: change("/accountCenter/userResume/update/user/resume/base/data"),
};

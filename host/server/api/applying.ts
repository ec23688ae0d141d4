/*
 * Answers what the pages around an application show after the user has applied. A result is looked
 * up first in the fixed table `results`, then among the user's own applications through
 * `resultOf`, and is refused if neither knows the id. The entries of the table differ in their
 * fields on purpose, each standing for one state of the result page.
 */
import { Envelope, type Feature, refuse } from "../answer";
import type { Session } from "../session";
import { contactNoOf } from "../user/applications";
import { userOf } from "../user/user";
import { sampleJob, sampleJobPage } from "./samples/jobs";

/**
 * The three uses pair status 3 with the template for success, and 1 and 2 with the one for
 * failure; only the texts in `templateContent` vary.
 */
const certification = (templateCode: string, certificationStatus: number, templateContent: object) => ({
  bizCode: "professionCertification",
  templateConfig: { templateCode, templateContent },
  bizData: { certificationStatus, certificationType: 2 },
});
const interview = (onlineInterviewStatus: number) => ({
  bizCode: "applyInterview",
  bizData: { onlineInterviewStatus },
});

/**
 * Spread into several results below. `resultOf` also compares with its `contactWay` to decide
 * whether the icon is sent, so changing the 2 here moves that check as well.
 */
const wechat = { contactWay: 2, contactNo: "xinglan-hr", jobWeChatIcon: "/pictures/people/3.webp" };

/** What the result pages show of applications that are not among the user's own, and of one with further steps. */
const results: Record<string, object> = {
  5102: { mode: 2, ...wechat, companyTelephone: "0571-88120066" },
  5103: { mode: 2, contactWay: 0 },
  5104: { mode: 0, contactWay: 7, contactNo: "13800138006", needPicture: true },
  5111: {
    mode: 1,
    ...wechat,
    bizShowConfig: certification("applySuccess", 3, {
      tips: "认证已通过，请及时联系商家入职",
      actionBtnTitle: "立即联系商家",
      actionBtnTips: "优先录取",
    }),
  },
  5112: {
    bizShowConfig: certification("applyFailed", 1, {
      failedReason: "该职位需要健康证，认证后商家才能看到你的报名",
      actionBtnTitle: "去认证",
      actionBtnTips: "最快1分钟",
    }),
  },
  5113: {
    bizShowConfig: certification("applyFailed", 2, { failedReason: "健康证照片不清晰，请重新拍摄后再次提交" }),
  },
  5201: { mode: 1, ...wechat },
  5121: { contactWay: 5, contactNo: "13800138006", bizShowConfig: interview(1) },
  5122: { bizShowConfig: interview(-1) },
  5123: { bizShowConfig: interview(0) },
};

/**
 * Kept as text because form values are text and the `===` below converts nothing.
 */
const courseJobId = "1004";

function resultOf(applyId: string, session: Session): object | null {
  const { applications } = userOf(session);
  const application = applications.find(applyId);
  // Null rather than a refusal, so that the `??` chain in the handler can go on to its own
  // refusal.
  if (!application) return null;
  const { partJobId, contactWay } = application;
  // A job with `jobLineType` 1 gives mode 1 and any other gives 2. `autoRefund` is 1 as soon as
  // the application has a fee, whatever the state of that fee.
  return {
    mode: sampleJob(partJobId).jobLineType === 1 ? 1 : 2,
    contactWay,
    contactNo: contactNoOf(application),
    jobWeChatIcon: contactWay === wechat.contactWay ? wechat.jobWeChatIcon : null,
    autoRefund: applications.feeOf(applyId) ? 1 : 0,
  };
}

export const applying: Feature = {
  paths: {
    "/jobApplyCenter/applyUserApp/apply/job/detail": ({ applyId = "" }, session) =>
      results[applyId] ?? resultOf(applyId, session) ?? refuse("没有找到该报名记录"),
    "/accountCenter/userResume/update/user/resume/base/data": () => new Envelope(true, 4000, "提交成功"),
  },
  groups: {
    1124: (form) => sampleJobPage(form, 12, 1501),
    1178: ({ partJobId }) =>
      partJobId === courseJobId
        ? { successStyle: 1, needComputer: 1, cloudResume: 1 }
        : { successStyle: 0, needComputer: 0, cloudResume: 0 },
  },
};

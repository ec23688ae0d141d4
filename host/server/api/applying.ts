import { Envelope, type Feature, refuse } from "../answer";
import { perSession } from "../session";
import { sampleJobPage } from "./samples/jobs";

const certification = (templateCode: string, certificationStatus: number, templateContent: object) => ({
  bizCode: "professionCertification",
  templateConfig: { templateCode, templateContent },
  bizData: { certificationStatus, certificationType: 2 },
});
const interview = (onlineInterviewStatus: number) => ({
  bizCode: "applyInterview",
  bizData: { onlineInterviewStatus },
});

const wechat = { contactWay: 2, contactNo: "xinglan-hr", jobWeChatIcon: "/pictures/people/3.webp" };

/** What the result pages show, by application. */
const applications: Record<string, object> = {
  5101: { mode: 1, ...wechat, autoRefund: 1 },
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

const courseJobId = "1004";

/** How often the refund was asked for: it takes a while. */
const refunds = perSession(() => new Map<string, number>());

export const applying: Feature = {
  paths: {
    "/jobApplyCenter/applyUserApp/apply/job/detail": ({ applyId = "" }) =>
      applications[applyId] ?? refuse("没有找到该报名记录"),
    "/jobApplyCenter/applyUserApp/v2/order/refund": ({ applyId = "" }, session) => {
      refunds(session).set(applyId, 0);
      return null;
    },
    "/jobApplyCenter/applyUserApp/v2/feeApply/result": ({ applyId = "" }, session) => {
      const count = (refunds(session).get(applyId) ?? 0) + 1;
      refunds(session).set(applyId, count);
      return { applyId: Number(applyId), payStatusV1: count < 2 ? 30 : 50 };
    },
    "/accountCenter/userResume/update/user/resume/base/data": () => new Envelope(true, 200, "提交成功"),
  },
  groups: {
    1124: (form) => sampleJobPage(form, 12, 1501),
    1178: ({ partJobId }) =>
      partJobId === courseJobId
        ? { successStyle: 1, needComputer: 1, cloudResume: 1 }
        : { successStyle: 0, needComputer: 0, cloudResume: 0 },
  },
};

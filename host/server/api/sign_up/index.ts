import { type Answer, Envelope, type Feature } from "../../answer";
import { item } from "../modules";
import { sampleJobPage } from "../samples/jobs";
import { moveOn, type Stage } from "./applications";
import { signUpDetail } from "./detail";
import { recordList } from "./record_list";

/** An appointment has the id of its application and a further digit. */
const endInterview =
  (stage: Stage): Answer =>
  ({ id = "" }, session) =>
    moveOn(id.slice(0, -1), stage, session);

export const signUp: Feature = {
  paths: {
    "/jobApplyCenter/applyUserApp/userApplyList": recordList,
    "/jobApplyCenter/applyUserApp/detail": signUpDetail,
    "/jobApplyCenter/applyUserApp/cancelApply": ({ partJobApplyId }, session) =>
      moveOn(partJobApplyId, "cancelled", session),
    "/jobApplyCenter/applyUserApp/apply/orderRefund": () => new Envelope(true, 200, "客服已收到，会在 24 小时内联系你"),
    "/jobApplyCenter/applyUserInterviewAppointment/getCancelRefundType": () => ({
      code: 1,
      desc: "现在取消，保证金将原路退还；完成线下面试即可长期获得兼职收入，确定放弃吗",
    }),
    "/jobApplyCenter/applyUserInterviewAppointment/cancel": endInterview("cancelled"),
    "/jobApplyCenter/applyUserInterviewAppointment/signIn": endInterview("arrived"),
    "/evaluateCenter/partJobEvaluation/add": ({ partJobApplyId }, session) =>
      moveOn(partJobApplyId, "reviewed", session),
  },
  groups: {
    1226: () => [
      {
        title: "报名安全指南",
        image: "/pictures/icons/1.webp",
        jumpKey: "USER_STATIC_PAGE",
        param: JSON.stringify({ targetUrl: "https://example.com/safety" }),
      },
    ],
  },
  modules: { "16": (form) => [item("jobItem", sampleJobPage(form, 20, 1501))] },
};

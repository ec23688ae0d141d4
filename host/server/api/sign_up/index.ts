/*
 * Routes the requests about applying for jobs. Reading goes to recordList and signUpDetail, while
 * changes go through the applications of the session's user, which both of those read again
 * afterwards. Cancelling, signing in and reviewing are all the same step, moveOn, with a different
 * target stage.
 */
import { type Answer, Envelope, type Feature } from "../../answer";
import type { Stage } from "../../user/applications";
import { userOf } from "../../user/user";
import { item } from "../modules";
import { sampleJobPage } from "../samples/jobs";
import { signUpDetail } from "./detail";
import { recordList } from "./record_list";

/** An appointment has the id of its application and a further digit. */
const endInterview =
  (stage: Stage): Answer =>
  ({ id = "" }, session) =>
    userOf(session).applications.moveOn(id.slice(0, -1), stage);

/**
 * The interview handlers undo the `id * 10` of the detail page: appointment 50020 loses its last
 * digit and moves application 5002. The refund answer is a whole Envelope because it needs a
 * message, where the others return bare data to be wrapped. The module's list is short, 20 jobs
 * from id 1501.
 */
export const signUp: Feature = {
  paths: {
    "/jobApplyCenter/applyUserApp/userApplyList": recordList,
    "/jobApplyCenter/applyUserApp/detail": signUpDetail,
    /** Used by the host itself, through which the user applies and contacts the employer. */
    "/sample/apply": ({ partJobId, hasFee }, session) => {
      // Form values are text, so the fee flag is compared with the word; a missing flag means no
      // fee.
      const { id } = userOf(session).applications.add(Number(partJobId), hasFee === "true");
      return { mainPartJobApplyId: String(id), mainPartJobId: partJobId };
    },
    "/sample/contacted": ({ partJobApplyId }, session) => {
      const application = userOf(session).applications.find(partJobApplyId);
      // An unknown id changes nothing and still gets a successful answer.
      if (application) application.isContacted = true;
    },
    "/jobApplyCenter/applyUserApp/cancelApply": ({ partJobApplyId }, session) =>
      userOf(session).applications.moveOn(partJobApplyId, "cancelled"),
    "/jobApplyCenter/applyUserApp/apply/orderRefund": () =>
      new Envelope(true, 4000, "客服已收到，会在 24 小时内联系你"),
    "/jobApplyCenter/applyUserInterviewAppointment/getCancelRefundType": () => ({
      code: 1,
      desc: "现在取消，保证金将原路退还；完成线下面试即可长期获得兼职收入，确定放弃吗",
    }),
    "/jobApplyCenter/applyUserInterviewAppointment/cancel": endInterview("cancelled"),
    "/jobApplyCenter/applyUserInterviewAppointment/signIn": endInterview("arrived"),
    "/evaluateCenter/partJobEvaluation/add": ({ partJobApplyId }, session) =>
      userOf(session).applications.moveOn(partJobApplyId, "reviewed"),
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

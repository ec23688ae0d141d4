import { post } from "#http/endpoint";
import { InterviewRefundType, SignDetailBean } from "./records";

const appointment = "/jobApplyCenter/applyUserInterviewAppointment";

export const SignDetailService = {
  getSignDetail: post("/jobApplyCenter/applyUserApp/detail", SignDetailBean),
  orderRefund: post("/jobApplyCenter/applyUserApp/apply/orderRefund"),
  cancelInterviewRefundType: post(`${appointment}/getCancelRefundType`, InterviewRefundType),
  cancelInterview: post(`${appointment}/cancel`),
  interviewSign: post(`${appointment}/signIn`),
};

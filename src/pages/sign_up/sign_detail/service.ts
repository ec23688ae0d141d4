import { change, post } from "#http/endpoint";
import { InterviewRefundType, SignDetailBean } from "./records";

const appointment = "/jobApplyCenter/applyUserInterviewAppointment";

export const SignDetailService = {
  getSignDetail: post("/jobApplyCenter/applyUserApp/detail", SignDetailBean),
  orderRefund: change("/jobApplyCenter/applyUserApp/apply/orderRefund"),
  cancelInterviewRefundType: post(`${appointment}/getCancelRefundType`, InterviewRefundType),
  cancelInterview: change(`${appointment}/cancel`),
  interviewSign: change(`${appointment}/signIn`),
};

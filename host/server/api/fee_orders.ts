/*
 * Shows the fee of an application as an order and passes paying and refunding on to the fee
 * itself. The state lives with the user's applications; `feeOrderOf` only turns it into the fields
 * of an order, and the detail adds the job and the contact. The order is built anew for each
 * request, so it shows a payment or refund as soon as the fee has it.
 */
import { type Feature, refuse } from "../answer";
import type { Session } from "../session";
import { timeText } from "../time_text";
import { contactNoOf } from "../user/applications";
import { payStatuses } from "../user/fees";
import { userOf } from "../user/user";
import { sampleJob } from "./samples/jobs";

/**
 * In milliseconds, to be added to times from `Date.now()`.
 */
const minute = 60_000;

/** Orders that only their own pages show have an application all the same. */
const otherApplication = { partJobId: 1001, contactWay: 2, appliedAt: Date.now() - 2 * minute };

/** The order of an application's fee, if it has one. */
export function feeOrderOf(applyId: string | number, session: Session) {
  const { applications } = userOf(session);
  const fee = applications.feeOf(applyId);
  // An application without a fee has no order, and the detail turns this null into a refusal.
  if (!fee) return null;
  const { payStatusV1, secondStatus, payWay, secondsLeft, paidAt } = fee;
  // A fee may exist without an application in the user's list; the stand-by above then supplies
  // the time, and in the detail the job and contact too.
  const { appliedAt } = applications.find(applyId) ?? otherApplication;
  // `payTime` stays empty while the payment is awaited. After that it is `paidAt` or, where that
  // is 0 or not set, one minute after applying.
  return {
    payStatusV1,
    secondStatus,
    payWay,
    price: "19.90",
    payTime: payStatusV1 === payStatuses.waiting ? "" : timeText(paidAt || appliedAt + minute),
    orderPayRemainTime: secondsLeft,
  };
}

/**
 * Paying, refunding and asking for the refund do nothing for an application without a fee: the
 * `?.` ends the call with undefined.
 */
export const feeOrders: Feature = {
  paths: {
    "/jobApplyCenter/applyUserApp/apply/order/detail": ({ applyId = "" }, session) => {
      const order = feeOrderOf(applyId, session);
      if (!order) return refuse("订单不存在");
      const application = userOf(session).applications.find(applyId) ?? otherApplication;
      const { title, companyName, companyLogo } = sampleJob(application.partJobId);
      const createTime = timeText(application.appliedAt);
      // The order number is the digits of the creation time followed by the application id. Since
      // `appliedAt` is not taken anew per request, the number stays the same each time the order
      // is shown.
      return {
        ...order,
        createTime,
        applyId: Number(applyId),
        orderNo: `${createTime.replace(/\D/g, "")}${applyId}`,
        payAmount: order.price,
        partJobId: application.partJobId,
        partJobTitle: title,
        companyName,
        companyLogo,
        partJobContactWay: application.contactWay,
        partJobContactNo: contactNoOf(application),
      };
    },
    "/jobApplyCenter/applyUserApp/apply/paid": ({ applyId = "", payWay }, session) =>
      userOf(session).applications.feeOf(applyId)?.pay(Number(payWay)),
    "/jobApplyCenter/applyUserApp/v2/order/refund": ({ applyId = "" }, session) =>
      userOf(session).applications.feeOf(applyId)?.refund(),
    "/jobApplyCenter/applyUserApp/v2/feeApply/result": ({ applyId = "" }, session) => ({
      applyId: Number(applyId),
      payStatusV1: userOf(session).applications.feeOf(applyId)?.findRefund(),
    }),
  },
};

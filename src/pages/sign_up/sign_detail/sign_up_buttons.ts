import { awaitsPayment, payStatuses } from "#jobs/application_records";
import { chat } from "../contact_sheet";
import type { SignDetailBean } from "./records";

export type SignUpButton = "contact" | "pay" | "cancel" | "cancelUnpaid" | "leaveQueue" | "evaluate" | "signIn";

/** The `memberType` of employers whose applications can be cancelled while they wait. */
const cancellable = 0;

const buttons: Partial<Record<number, SignUpButton[]>> = {
  [awaitsPayment]: ["cancelUnpaid", "pay"],
  25: ["leaveQueue"],
};
for (const code of [6, 7, 10, 15, 20]) buttons[code] = ["contact"];
for (const code of [30, 40]) buttons[code] = ["cancel", "contact"];
for (const code of [50, 51, 99, 100]) buttons[code] = ["evaluate", "contact"];

/** What the user can do about the application, from left to right. */
export function buttonsOf(signUp: SignDetailBean): SignUpButton[] {
  const { showContact, partJob } = signUp;
  return candidatesOf(signUp).filter((button) => {
    if (button === "contact") return showContact;
    return button !== "cancel" || partJob?.memberType === cancellable;
  });
}

function candidatesOf({ awaitsInterview, isEvaluated, isJustPaid, secondStatus }: SignDetailBean): SignUpButton[] {
  if (isJustPaid) return [];
  if (awaitsInterview) return ["contact", "signIn"];
  if (isEvaluated) return ["contact"];
  return buttons[secondStatus ?? 0] ?? [];
}

/** The titles of the contact button, and where a tap on it is tracked. That of an unpaid application leads to the payment. */
export const contactPositions = { 待支付: "203310071006", 立即沟通: "203310071004", 联系商家: "203310071002" };

export function contactTitleOf({ payStatus, partJobContactWay }: SignDetailBean): keyof typeof contactPositions {
  if (payStatus === payStatuses.waiting) return "待支付";
  return partJobContactWay === chat ? "立即沟通" : "联系商家";
}

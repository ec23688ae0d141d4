import { change } from "#http/endpoint";

const cancelApply = change("/jobApplyCenter/applyUserApp/cancelApply");

/** What both the pages of a fee and those of a sign-up ask for. */
export const ApplicationService = {
  /** Takes an application back, with or without a reason. */
  cancelApply: (partJobApplyId: number, reason = "") => cancelApply({ partJobApplyId: String(partJobApplyId), reason }),
};

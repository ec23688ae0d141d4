import { change } from "#http/endpoint";
import type { Id } from "#json/json_safety";

const cancelApply = change("/jobApplyCenter/applyUserApp/cancelApply");

/** What both the pages of a fee and those of a sign-up ask for. */
export const ApplicationService = {
  /** Takes an application back, with or without a reason. */
  cancelApply: (partJobApplyId: Id, reason = "") => cancelApply({ partJobApplyId: String(partJobApplyId), reason }),
};

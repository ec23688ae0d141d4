import { post } from "#http/endpoint";

export const BusinessMessageService = {
  /** Takes `partJobApplyIds` and `userRemark`. */
  submitMessage: post("/jobApplyCenter/applyUserApp/addUserRemark"),
};

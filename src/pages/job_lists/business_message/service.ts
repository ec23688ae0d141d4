import { change } from "#http/endpoint";

export const BusinessMessageService = {
  /** Takes `partJobApplyIds` and `userRemark`. */
  submitMessage: change("/jobApplyCenter/applyUserApp/addUserRemark"),
};

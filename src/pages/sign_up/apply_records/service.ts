/*
 * Binds the list request to its path and answer type.
 */
import { post } from "#http/endpoint";
import { JobApplyRecordsListData } from "./records";

export const JobApplyService = {
  fetchListData: post("/jobApplyCenter/applyUserApp/userApplyList", JobApplyRecordsListData),
};

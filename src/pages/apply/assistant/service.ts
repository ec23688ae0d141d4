import { change, post } from "#http/endpoint";
import { ApplyHelperEntity } from "./records";

/** The form that an employer wants filled in after an application. */
export const HelperService = {
  getHelperList: post("/jobApplyCenter/applyUserApp/v2/apply/resume/assistant/query", ApplyHelperEntity),
  saveHelperList: change("/jobApplyCenter/applyUserApp/v2/apply/resume/saveAssistant"),
};

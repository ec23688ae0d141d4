/*
 * Links the job list requests to their sample data; a remark by the user is answered with null and
 * not stored.
 */
import type { Feature } from "../answer";
import { categoryJobs, filterDefinitions, subClasses } from "./samples/job_category";
import { welfare } from "./samples/welfare";

export const jobLists: Feature = {
  groups: { 1104: subClasses, 1105: () => filterDefinitions, 1042: categoryJobs },
  paths: {
    "/resourceCenter/userApp/resource/business/native/travel": () => welfare,
    "/jobApplyCenter/applyUserApp/addUserRemark": () => null,
  },
};

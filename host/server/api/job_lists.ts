import type { Feature } from "../answer";
import { welfare } from "./samples/welfare";

export const jobLists: Feature = {
  paths: {
    "/resourceCenter/userApp/resource/business/native/travel": () => welfare,
    "/jobApplyCenter/applyUserApp/addUserRemark": () => null,
  },
};

import type { Answers } from "../answer";
import { activity } from "./activity";
import { collections } from "./collections";
import { jobDetail } from "./job_detail/index";
import { jobPreference } from "./job_preference";
import { moduleGroups } from "./module_groups";
import { resume } from "./resume";
import { systemNotices } from "./system_notices";

/** The whole API: one line for each feature. */
export const answers: Answers = {
  ...moduleGroups,
  ...collections,
  ...activity,
  ...jobDetail,
  ...resume,
  ...jobPreference,
  ...systemNotices,
};

import type { Answers, Feature } from "../answer";
import { activity } from "./activity";
import { applying } from "./applying";
import { coinMall } from "./coin_mall";
import { earlyCheckIn } from "./early_check_in";
import { employerForms } from "./employer_forms";
import { feeOrders } from "./fee_orders";
import { invitations } from "./invitations";
import { jobDetail } from "./job_detail/index";
import { jobLists } from "./job_lists";
import { jobPreference } from "./job_preference";
import { jobSquare } from "./job_square/index";
import { mine } from "./mine";
import { moduleAnswers } from "./modules";
import { money } from "./money";
import { prizes } from "./prizes";
import { rankings } from "./rankings";
import { resume } from "./resume";
import { savedJobs } from "./saved_jobs";
import { signUp } from "./sign_up/index";
import { systemNotices } from "./system_notices";

/** The whole sample API: one line for each feature. */
const features: Feature[] = [
  activity,
  applying,
  coinMall,
  earlyCheckIn,
  employerForms,
  feeOrders,
  invitations,
  jobDetail,
  jobLists,
  jobPreference,
  jobSquare,
  mine,
  money,
  prizes,
  rankings,
  resume,
  savedJobs,
  signUp,
  systemNotices,
];

const joined = <K extends keyof Feature>(key: K) => Object.assign({}, ...features.map((feature) => feature[key]));

export const answers: Answers = { ...joined("paths"), ...moduleAnswers(joined("groups"), joined("modules")) };

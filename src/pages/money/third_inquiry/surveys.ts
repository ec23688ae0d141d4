import { observeLogout } from "#bridge/login_events";
import { YYSwitchPlugin } from "#bridge/settings_plugins";
import { RequestError } from "#http/request_error";
import { Known } from "#kit/known";
import { isLogin } from "#kit/login";
import { SurveysBean } from "../records";
import { MakeMoneyService } from "../service";

/** The operator's switch for surveys. */
const surveySwitch = "144";

/** What surveys are like, for those who can't have any before they log in. */
const samples = [
  { loi: 8, payout: "6.67" },
  { loi: 16, payout: "12.10" },
  { loi: 11, payout: "5.58" },
  { loi: 5, payout: "2.93" },
].map((survey) => new SurveysBean(survey));

/** Paid surveys of an outside provider. They come on their own: nothing else waits for them, and no task changes them. */
export const surveys = new Known(findSurveys, { isOfUser: false });
observeLogout(() => surveys.forget());

/** None when the server refuses; a lost request leaves what is shown. */
async function findSurveys(): Promise<readonly SurveysBean[]> {
  if (!(await YYSwitchPlugin.getBoolSwitch(surveySwitch))) return surveys.value ?? [];
  if (!(await isLogin())) return samples;
  try {
    return (await MakeMoneyService.getThirdInquiryList())?.surveys ?? [];
  } catch (error) {
    if (error instanceof RequestError && error.isRefusal) return [];
    throw error;
  }
}

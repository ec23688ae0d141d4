import { observeLogin } from "#bridge/login_events";
import { MrvPageRouter } from "#bridge/mrv_page_router";
import { YYSwitchPlugin } from "#bridge/settings_plugins";
import { RequestError } from "#http/request_error";
import { Known } from "#kit/known";
import { isLogin } from "#kit/login";
import { HostTrackerPlugin } from "#tracking/host_tracker_plugin";
import { MoneyComponent } from "../money_component";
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

/** Paid surveys of an outside provider. They come on their own: nothing else waits for them. */
export class ThirdInquiryComponent extends MoneyComponent {
  readonly surveys = new Known(findSurveys, { isOfUser: false }); // a logout makes this component anew

  override init(): void {
    this.addRemover(this.surveys.follow(this.provider.page));
    this.addRemover(() => this.surveys.dispose());
    this.addRemover(observeLogin(() => void this.surveys.refresh()));
  }

  async openThirdInquiry({ href_new: targetUrl }: SurveysBean): Promise<void> {
    if (!(await isLogin())) {
      HostTrackerPlugin.addClick({ positionId: "828020751842" });
      return this.provider.toLogin();
    }
    if (!targetUrl) return;
    HostTrackerPlugin.addClick({ positionId: "828020751843" });
    await MrvPageRouter.open(this.provider.page, "USER_STATIC_PAGE", { targetUrl, canZoom: false });
  }
}

async function findSurveys(): Promise<readonly SurveysBean[]> {
  if (!(await YYSwitchPlugin.getBoolSwitch(surveySwitch))) return [];
  return (await isLogin()) ? fetchSurveys() : samples;
}

/** None when the server refuses; a lost request leaves what is shown. */
async function fetchSurveys(): Promise<SurveysBean[]> {
  try {
    return (await MakeMoneyService.getThirdInquiryList())?.surveys ?? [];
  } catch (error) {
    if (error instanceof RequestError && error.isRefusal) return [];
    throw error;
  }
}

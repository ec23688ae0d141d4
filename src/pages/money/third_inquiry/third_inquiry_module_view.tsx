import { MrvPageRouter } from "#bridge/mrv_page_router";
import surveyPicture from "#images/activity/third_inquiry/bg_third_inquiry_item.svg?inline";
import { assetUrl } from "#kit/asset_image";
import { isLogin } from "#kit/login";
import { usePlaceAbove } from "#kit/page/place_above";
import { useOpening } from "#kit/single_action";
import { useNotifier } from "#platform/change_notifier";
import { useProvided } from "#platform/provide";
import { HostTrackerPlugin } from "#tracking/host_tracker_plugin";
import { TrackerContainer } from "#tracking/tracker_container";
import { MakeMoneyProvider } from "../make_money_provider";
import type { SurveysBean } from "../records";
import { surveys } from "./surveys";
import css from "./third_inquiry.module.css";

const mostSurveys = 5;

const ground = { backgroundImage: `url("${assetUrl("images/activity/third_inquiry/bg_third_inquiry_module.webp")}")` };
const surveyGround = { backgroundImage: `url("${surveyPicture}")` };

/** Paid surveys, side by side. */
export function ThirdInquiryModuleView() {
  const provider = useProvided(MakeMoneyProvider);
  const { value = [], hasFailed } = useNotifier(surveys);
  const place = usePlaceAbove(surveys.value || hasFailed ? value.length > 0 : null);
  const open = useOpening((survey: SurveysBean) => openThirdInquiry(survey, provider));
  const visibility = value.length > 0 ? undefined : "hidden";
  return place.around(
    <TrackerContainer event={{ positionId: "828020750000" }} class={css.card} style={{ ...ground, visibility }}>
      <div class={css.surveys}>
        {value.slice(0, mostSurveys).map((survey, index) => (
          <div key={index} class={css.survey} style={surveyGround} onClick={() => open(survey)} data-tap="">
            <b>问券{index + 1}</b>
            <span>预计{survey.loi}分钟</span>
            <strong>领{survey.payout}元</strong>
          </div>
        ))}
      </div>
    </TrackerContainer>,
  );
}

async function openThirdInquiry({ href_new: targetUrl }: SurveysBean, provider: MakeMoneyProvider): Promise<void> {
  if (!(await isLogin())) {
    HostTrackerPlugin.addClick({ positionId: "828020751842" });
    return provider.toLogin();
  }
  if (!targetUrl) return;
  HostTrackerPlugin.addClick({ positionId: "828020751843" });
  await MrvPageRouter.open(provider.page, "USER_STATIC_PAGE", { targetUrl, canZoom: false });
}

import { AdDetailBean } from "#bridge/ad_detail";
import { change, post } from "#http/endpoint";
import { isAndroid } from "#platform/device";
import { NewerSignInEntity, ThirdInquiryEntity } from "./records";

const newcomerSignIn = isAndroid()
  ? "/activityCenter/zelvo/app/newComer/sign"
  : "/activityCenter/zelvo/app/ios/newComer/sign";

export const MakeMoneyService = {
  /** The advertisement to show for a paid video. */
  getVideo: post("/taskThird/ad/config/sigmob", AdDetailBean),
  /** Pays for a task of the day, named by its type. */
  finishTask: change("/activityCenter/coin/activity/task/finish", undefined, { isRepeatable: true }),
  riskCheck: post("/activityCenter/zelvo/risk/control/riskCheck"),
  doNewComerSign: change(newcomerSignIn, NewerSignInEntity),
  getThirdInquiryList: post("/taskThird/make/cpx/list", ThirdInquiryEntity),
};

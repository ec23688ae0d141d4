import { appResources, mobileWeb, staticPages, webPages } from "#bridge/operator_addresses";
import { isIOS } from "#platform/device";

const antiFraudKey = import.meta.env.VITE_ANTI_FRAUD_KEY ?? "7f1c9d40";

/** Some lists differ by system, as the app uses other partners there. */
const bySystem = (android: string, ios: string) => `${webPages}/${isIOS() ? ios : android}`;

/** Addresses of the operator's notices, opened as "USER_STATIC_PAGE". */
export const webPageAddresses = {
  userAgreement: () => `${staticPages}/agreement/ruleAndUserAgreement.html`,
  privacyPolicy: () => `${appResources}/agreement/main-privacy-tem.html`,
  partnerSoftware: () => bySystem("main_tripartite_sdk_list.html", "main_tripartite_sdk_list_ios_v1.html"),
  collectedData: () => bySystem("main_user_info_collect_list.html", "main_user_info_collect_list_ios.html"),
  sharedData: () => bySystem("main_user_info_share_list.html", "main_user_info_share_list_ios_v2.html"),
  antiFraudGuide: () => `${mobileWeb}/app/talvor/4ccbce79?authorizedKey=${encodeURIComponent(antiFraudKey)}`,
  licences: () => `${mobileWeb}/app/talvor/cb96d023?authorizedKey=`,
  logoffNotice: () => `${webPages}/writeOff.html`,
};

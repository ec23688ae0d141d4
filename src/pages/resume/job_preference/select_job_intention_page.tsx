import { useEffect } from "preact/hooks";
import { NotificationCenter } from "../../../bridge/notification_center";
import { StatusBarUtil } from "../../../kit/status_bar_util";
import { MineJobPreferenceAlertView } from "./mine_job_preference_alert_view";

const tellOthers = () => NotificationCenter.sendEvent("editJobIntentionSuccess");

export function SelectJobIntentionPage() {
  useEffect(() => StatusBarUtil.setDarkStyle(), []);
  return <MineJobPreferenceAlertView onSuccess={tellOthers} />;
}

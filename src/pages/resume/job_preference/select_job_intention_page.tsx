import { NotificationCenter } from "#bridge/notification_center";
import { MineJobPreferenceAlertView } from "./mine_job_preference_alert_view";

const tellOthers = () => NotificationCenter.sendEvent("editJobIntentionSuccess");

export function SelectJobIntentionPage() {
  return <MineJobPreferenceAlertView onSuccess={tellOthers} />;
}

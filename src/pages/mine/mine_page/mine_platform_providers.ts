import { assetsModule } from "#activity/modules";
import { NotificationCenter } from "#bridge/notification_center";
import { HostMineInfoPlugin } from "#bridge/page_plugins";
import { HostPushMsgManagerPlugin } from "#bridge/permission_plugins";
import { fetchModule } from "#http/module_api";
import { isIOS } from "#platform/device";
import { reportError } from "#platform/errors";
import type { PageContext } from "#platform/page_context";
import { findPersonalizedSwitch } from "../push_msg_manager/records";
import { PlatformMsgService, sendPushState } from "../push_msg_manager/service";
import { MineBaseProvider, untilAnswered } from "./mine_base_provider";

export function createMineProvider(page: PageContext): MineBaseProvider {
  return isIOS() ? new MineIOSProvider(page) : new MineAndroidProvider(page);
}

class MineAndroidProvider extends MineBaseProvider {
  readonly #checkServiceSwitch = untilAnswered(async () => {
    this.hasRecruiterSide = await HostMineInfoPlugin.switchToBusiness();
    this.safetyNotifyListeners();
  });

  override init(): void {
    super.init();
    this.addRemover(
      NotificationCenter.addEventListener("push_switch_notification", (_, { systemPush, personalizedPush }) => {
        this.isShowPushRed = !systemPush || !personalizedPush;
        this.safetyNotifyListeners();
      }),
    );
    void tellPushState();
  }

  override async refreshInfo(): Promise<void> {
    void this.load("assets", () => fetchModule(assetsModule));
    await Promise.all([super.refreshInfo(), this.#checkServiceSwitch()]);
  }
}

class MineIOSProvider extends MineBaseProvider {
  override hasRecruiterSide = true;

  override init(): void {
    super.init();
    this.addRemover(
      NotificationCenter.addEventListener("showLeadNotifiRedDot", (_, { showRed }) => {
        this.isShowPushRed = showRed;
        this.safetyNotifyListeners();
      }),
    );
  }
}

/** Finds out which notices reach the user, and tells everybody; while the server can't be asked, chosen ones don't. */
async function tellPushState(): Promise<void> {
  const state = await HostPushMsgManagerPlugin.getAppPushState();
  if (!state) return;
  try {
    const personalized = findPersonalizedSwitch(await PlatformMsgService.fetchGroups("1", state));
    if (personalized) sendPushState(state.isOn, personalized.value === true);
  } catch (error) {
    reportError(error);
    sendPushState(state.isOn, false);
  }
}

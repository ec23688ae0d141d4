import { NotificationCenter } from "#bridge/notification_center";
import { type AppPushState, HostPushMsgManagerPlugin } from "#bridge/push_plugins";
import { change, post } from "#http/endpoint";
import { listData } from "#http/readers";
import { unansweredChanges } from "#http/server_state";
import { reportError } from "#platform/errors";
import { findPersonalizedSwitch, MsgDataNet } from "./records";

const switchConfigMultiple = post("/nerith/public/message/switchConfigDetail/multiple", listData(MsgDataNet));
const updatePath = "/nerith/public/message/configUpdate";
const configUpdate = change(updatePath);

/** What every request about the settings says of the device. */
const deviceFields = ({ isOn, token }: AppPushState) => ({ userType: 0, globalSwitch: isOn ? 1 : 0, uid: token });

/** The user's message settings. */
export const PlatformMsgService = {
  /** Groups by their kinds: "1,3". What is being saved is waited for: older settings would take its place. */
  async fetchGroups(configType: string, state: AppPushState): Promise<MsgDataNet[] | null> {
    await unansweredChanges(updatePath);
    return switchConfigMultiple({ configType, ...deviceFields(state) });
  },

  saveGroup: ({ configType, content }: MsgDataNet, state: AppPushState) =>
    configUpdate({ configType: configType ?? 1, ...deviceFields(state), config: JSON.stringify(content) }),

  closeWechatNotice: change("/mrvWeChat/wechatNotice/close"),
};

/** Tells host and pages which notices reach the user. */
export function sendPushState(systemPush: boolean, personalizedPush: boolean): void {
  NotificationCenter.sendEvent("push_switch_notification", { systemPush, personalizedPush });
}

/** Finds out which notices reach the user, and tells everybody; while the server can't be asked, chosen ones don't. */
export async function tellPushState(): Promise<void> {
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

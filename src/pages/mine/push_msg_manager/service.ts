import { NotificationCenter } from "#bridge/notification_center";
import type { AppPushState } from "#bridge/permission_plugins";
import { change, post } from "#http/endpoint";
import { listData } from "#http/readers";
import { MsgDataNet } from "./records";

const switchConfigMultiple = post("/nerith/public/message/switchConfigDetail/multiple", listData(MsgDataNet));
const configUpdate = change("/nerith/public/message/configUpdate");

/** What every request about the settings says of the device. */
const deviceFields = ({ isOn, token }: AppPushState) => ({ userType: 0, globalSwitch: isOn ? 1 : 0, uid: token });

/** The user's message settings. */
export const PlatformMsgService = {
  /** Groups by their kinds: "1,3". */
  fetchGroups: (configType: string, state: AppPushState) =>
    switchConfigMultiple({ configType, ...deviceFields(state) }),

  saveGroup: ({ configType, content }: MsgDataNet, state: AppPushState) =>
    configUpdate({ configType: configType ?? 1, ...deviceFields(state), config: JSON.stringify(content) }),

  closeWechatNotice: change("/mrvWeChat/wechatNotice/close"),
};

/** Tells host and pages which notices reach the user. */
export function sendPushState(systemPush: boolean, personalizedPush: boolean): void {
  NotificationCenter.sendEvent("push_switch_notification", { systemPush, personalizedPush });
}

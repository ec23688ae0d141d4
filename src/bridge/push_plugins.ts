import { jsonToBool, jsonToMapWithStringKeyNullable, jsonToString } from "#json/json_safety";
import type { Opener } from "#platform/page_context";
import { hostModule, member, waitsForUser } from "./host_bridge_plugin";

const pushSwitch = hostModule("pushSwitch");
const pushMsgManager = hostModule("pushMsgManager");

/** When to ask the user to allow push notices; the host decides by the key of the place. */
export const HostPushSwitchPlugin = {
  /** Null when the host refuses to say, undefined for an answer that says nothing. */
  getPushTipsVisible: (guideKey: string) =>
    pushSwitch.ask(
      "getPushTipsVisible",
      member("visible", (value) => (typeof value === "boolean" ? value : undefined)),
      guideKey,
    ),
  /** The banner's text. */
  getAcmContent: (contentKey: string) =>
    pushSwitch.ask(
      "getAcmContent",
      member("content", (value) => (typeof value === "string" ? value : null)),
      contentKey,
    ),
  getPushStepVisible: (stepKey: string) => pushSwitch.ask("getPushStepVisible", member("visible", jsonToBool), stepKey),
  /** Notes that a prompt was closed or shown. */
  close: (key: string) => pushSwitch.tell("close", key),
  /** Leads to the notification settings; answers when the user is back. */
  goPushSetting: (opener: Opener) => pushSwitch.run("goPushSetting", undefined, waitsForUser(opener)),
};

export interface AppPushState {
  /** Whether the system lets the app show notices. */
  isOn: boolean;
  /** By which the server knows the device; "" when it has none. */
  token: string;
}

function readPushState(data: unknown) {
  const state = jsonToMapWithStringKeyNullable(data);
  if (!state || Object.keys(state).length === 0) return null;
  const { app_push_state: isOn, app_push_token: token } = state;
  // Nobody is asked to switch on what may be on; the server is told only of what is.
  return { isOn: isOn === true, mayBeOn: jsonToBool(isOn), token: jsonToString(token) };
}

export const HostPushMsgManagerPlugin = {
  /** Null when the host doesn't tell. */
  getAppPushState: () => pushMsgManager.ask("app_push_state", readPushState),
  goAppPushSet: (opener: Opener) => pushMsgManager.run("go_app_push_set", undefined, waitsForUser(opener)),
};

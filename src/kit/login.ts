import { NotificationCenter } from "#bridge/notification_center";
import { HostLoginPlugin, HostUserInfoPlugin } from "#bridge/user_plugins";
import { jsonToBool } from "#json/json_safety";
import type { Remover } from "#platform/change_notifier";
import { isAndroid } from "#platform/device";
import { reportError } from "#platform/errors";
import { ChannelError } from "#platform/method_channel";

/** Posted by Android hosts at login and logout, by iOS hosts at login. */
const loginEvent = "MRVLoginNotfication";
/** Posted by iOS hosts. */
const logoutEvent = "MRVLoginOutNotfication";

/** Whether a user is logged in. Fails when the host gives no clear answer. */
export async function isLogin(): Promise<boolean> {
  const isLoggedIn = await HostUserInfoPlugin.getLoginState();
  if (isLoggedIn === null) throw new ChannelError("misshapen", "The host doesn't say whether a user is logged in");
  return isLoggedIn;
}

/** So long a second tap counts as the first one: the host's login needs a moment to cover the page. */
const sameTapTime = 1000;
let lastLogin: { time: number; outcome: Promise<boolean> } | null = null;

/** Shows the host's login and tells whether a user is logged in afterwards. */
export function toLogin(): Promise<boolean> {
  const time = Date.now();
  if (!lastLogin || time - lastLogin.time > sameTapTime) lastLogin = { time, outcome: login() };
  return lastLogin.outcome;
}

async function login(): Promise<boolean> {
  try {
    return await HostLoginPlugin.login();
  } catch (error) {
    reportError(error);
    return false;
  }
}

export function observeLogin(observer: () => void): Remover {
  return NotificationCenter.addEventListener(loginEvent, (_, params) => {
    if (!isAndroid() || jsonToBool(params.isLogin)) observer();
  });
}

export function observeLogout(observer: () => void): Remover {
  if (!isAndroid()) return NotificationCenter.addEventListener(logoutEvent, observer);
  return NotificationCenter.addEventListener(loginEvent, (_, params) => {
    if (!jsonToBool(params.isLogin)) observer();
  });
}

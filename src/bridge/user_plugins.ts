import type { AccountInfo } from "./account_info";
import { HostBridgePlugin, hostModule, waitsForUser } from "./host_bridge_plugin";

const userInfo = hostModule("userInfo");

export const HostUserInfoPlugin = {
  /** Data: whether a user is logged in (a bool). */
  getLoginState: () => userInfo("isLogin"),

  /** Data: the user id as text. */
  getUserId: () => userInfo("getUserId"),

  /** Keeps the host's copy of the account in step; only the fields that a page has just changed are filled. */
  saveUserInfo: (account: AccountInfo) => userInfo("saveUserInfo", account.toJson()),
};

export const HostLoginPlugin = {
  /** Shows the host's login and answers when it has ended: code 0 when the user is logged in now. */
  login: () => HostBridgePlugin.invokeMethod("login", undefined, waitsForUser),
};

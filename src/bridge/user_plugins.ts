import type { Opener } from "#platform/page_context";
import type { AccountInfo } from "./account_info";
import { HostBridgePlugin, hostModule, waitsForUser } from "./host_bridge_plugin";

const userInfo = hostModule("userInfo");

export const HostUserInfoPlugin = {
  /** Whether a user is logged in; null when the host gives no clear answer. */
  getLoginState: () => userInfo.ask("isLogin", (data) => (typeof data === "boolean" ? data : null)),

  getUserId: () => userInfo.ask("getUserId", (data) => (typeof data === "string" ? data : null)),

  /** Keeps the host's copy of the account in step; only the fields that a page has just changed are filled. */
  saveUserInfo: (account: AccountInfo) => userInfo.tell("saveUserInfo", account.toJson()),
};

export const HostLoginPlugin = {
  /** Shows the host's login, and tells once it has ended whether the user is logged in now. */
  login: async (opener: Opener) =>
    (await HostBridgePlugin.invokeMethod("login", undefined, waitsForUser(opener))).isSuccess,
};

import type { Opener } from "#platform/page_context";
import { atMost, wait } from "#platform/time";
import type { AccountInfo } from "./account_info";
import { HostBridgePlugin, hostModule, waitsForUser } from "./host_bridge_plugin";

const userInfo = hostModule("userInfo");

/** How long the host's own state may take to follow its word, and how often it is looked up meanwhile, in ms. */
const timeToFollow = 2000;
const lookTime = 50;

const askLoginState = () => userInfo.ask("isLogin", (data) => (typeof data === "boolean" ? data : null));

let following: Promise<void> | null = null;

/**
 * Asks once the host itself agrees with the last login or logout that it has told of, or has had its time. Until then it
 * would answer, and sign requests, for whoever was there before.
 */
export const onceHostFollows = <T>(ask: () => Promise<T>): Promise<T> => (following ? following.then(ask) : ask());

/** To be called when the host tells of a login or logout. */
export function letHostFollow(isLoggedIn: boolean): void {
  const end = Date.now() + timeToFollow;
  const lookUp = () => atMost(end - Date.now(), askLoginState()).catch(() => null);
  const newest = onceHostFollows(async () => {
    while (Date.now() < end && (await lookUp()) === !isLoggedIn) await wait(lookTime);
    if (following === newest) following = null;
  });
  following = newest;
}

export const HostUserInfoPlugin = {
  /** Whether a user is logged in; null when the host gives no clear answer. */
  getLoginState: () => onceHostFollows(askLoginState),

  getUserId: () => onceHostFollows(() => userInfo.ask("getUserId", (data) => (typeof data === "string" ? data : null))),

  /** Keeps the host's copy of the account in step; only the fields that a page has just changed are filled. */
  saveUserInfo: (account: AccountInfo) => userInfo.tell("saveUserInfo", account.toJson()),
};

export const HostLoginPlugin = {
  /** Shows the host's login, and tells once it has ended whether the user is logged in now. */
  login: async (opener: Opener) =>
    (await onceHostFollows(() => HostBridgePlugin.invokeMethod("login", undefined, waitsForUser(opener)))).isSuccess,
};

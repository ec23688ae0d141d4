import { jsonToBool } from "#json/json_safety";
import { ChangeNotifier, type Remover } from "#platform/change_notifier";
import { isAndroid } from "#platform/device";
import { NotificationCenter } from "./notification_center";
import { letHostFollow } from "./user_plugins";

const logins = new ChangeNotifier();
const logouts = new ChangeNotifier();

export const observeLogin = (observer: () => void): Remover => logins.addListener(observer);
export const observeLogout = (observer: () => void): Remover => logouts.addListener(observer);

/** Tells later whether the user who is here now hasn't logged out since. */
export const watchUser = (): (() => boolean) => logouts.watch();

function tell(isLoggedIn: boolean): void {
  letHostFollow(isLoggedIn);
  (isLoggedIn ? logins : logouts).notifyListeners();
}

/** Posted by Android hosts at login and logout, by iOS hosts at login. */
NotificationCenter.addEventListener("MRVLoginNotfication", (_, { isLogin }) =>
  tell(!isAndroid() || jsonToBool(isLogin)),
);

/** Posted by iOS hosts at logout. */
NotificationCenter.addEventListener("MRVLoginOutNotfication", () => {
  if (!isAndroid()) tell(false);
});

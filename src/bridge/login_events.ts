import { jsonToBool } from "#json/json_safety";
import type { Remover } from "#platform/change_notifier";
import { isAndroid } from "#platform/device";
import { reportError } from "#platform/errors";
import { NotificationCenter } from "./notification_center";

type Observer = () => void;

/** Told in the order in which they came: requests end before pages begin new ones for the next user. */
const loginObservers = new Set<Observer>();
const logoutObservers = new Set<Observer>();

function tell(observers: ReadonlySet<Observer>): void {
  for (const observer of [...observers]) {
    try {
      if (observers.has(observer)) observer();
    } catch (error) {
      reportError(error);
    }
  }
}

function observe(observers: Set<Observer>, observer: Observer): Remover {
  const own = () => observer(); // the same function may observe twice
  observers.add(own);
  return () => observers.delete(own);
}

export const observeLogin = (observer: Observer): Remover => observe(loginObservers, observer);
export const observeLogout = (observer: Observer): Remover => observe(logoutObservers, observer);

/** Posted by Android hosts at login and logout, by iOS hosts at login. */
NotificationCenter.addEventListener("MRVLoginNotfication", (_, { isLogin }) =>
  tell(!isAndroid() || jsonToBool(isLogin) ? loginObservers : logoutObservers),
);

/** Posted by iOS hosts at logout. */
NotificationCenter.addEventListener("MRVLoginOutNotfication", () => {
  if (!isAndroid()) tell(logoutObservers);
});

import { observeLogin, observeLogout } from "#bridge/login_events";
import { HostLoginPlugin, HostUserInfoPlugin } from "#bridge/user_plugins";
import { Dropped, reportError } from "#platform/errors";
import { ChannelError } from "#platform/method_channel";
import type { Opener } from "#platform/page_context";
import { Known } from "./known";

let question: Promise<boolean | null> | null = null;

/** Many facts depend on it: who asks at the same moment shares the answer. A later one may be another after a logout. */
function askHost(): Promise<boolean | null> {
  if (!question) {
    question = HostUserInfoPlugin.getLoginState();
    queueMicrotask(() => {
      question = null;
    });
  }
  return question;
}

/** Whether a user is logged in, for views that show it. What depends on it asks `isLogin`. */
export const loginState = new Known(
  async () => {
    const isLoggedIn = await askHost();
    if (isLoggedIn === null) throw new ChannelError("misshapen", "The host doesn't say whether a user is logged in");
    return isLoggedIn;
  },
  { isOfUser: false },
);
observeLogin(() => loginState.set(true));
observeLogout(() => loginState.set(false));

/** Whether a user is logged in. Fails when the host gives no clear answer. */
export const isLogin = () => loginState.load();

/** For a fact that only those have who are logged in: of nobody it is unknown, and nothing is asked. */
export const ofUser =
  <T>(ask: () => Promise<T>) =>
  async (): Promise<T | undefined> =>
    (await isLogin()) ? ask() : undefined;

/** Shows the host's login over a page and tells whether a user is logged in afterwards. */
export async function toLogin(opener: Opener): Promise<boolean> {
  try {
    return await HostLoginPlugin.login(opener);
  } catch (error) {
    if (error instanceof Dropped) throw error;
    reportError(error);
    return false;
  }
}

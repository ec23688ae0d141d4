import { ask } from "../cards";
import { sampleUser } from "../sample_user";
import { type Method, Refusal } from "./answer";

export const userInfo: Record<string, Method> = {
  isLogin: (_params, host) => host.settings.isLoggedIn,
  getUserId: (_params, host) => (host.settings.isLoggedIn ? String(sampleUser.userId) : ""),
  saveUserInfo: () => null,
};

interface HostEvent {
  event_name: string;
  event_params?: Record<string, unknown>;
}

/** Events of the module that change something in the host. */
export const hearEvent: Method = ({ event_name, event_params }: HostEvent, host) => {
  if (event_name === "MRVLoginOutNotfication") void host.setLoggedIn(false);
  if (event_name === "noJobInView") host.pages.setJobInView(event_params?.uniqueId, null);
  if (event_name === "jobDetailRefreshFromModule") {
    host.pages.setJobInView(event_params?.uniqueId, JSON.parse(String(event_params?.jobDetail)));
  }
};

export const login: Method = async (_params, host) => {
  if (host.settings.isLoggedIn) return null;
  const choice = await ask("Login", `as ${sampleUser.name}, ${sampleUser.mobile}`, ["Log in", "Cancel"]);
  if (choice === "Cancel") return new Refusal("cancelled");
  await host.setLoggedIn(true);
  return null;
};

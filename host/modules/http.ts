import { sampleUser } from "../sample_user";
import type { Method } from "./answer";

let lastRequest = 0;

/** Without an argument: where requests go and what all of them carry. With a request: its signed headers. */
export const requestHttpInfo: Method = (request: unknown, host) => {
  const headers: Record<string, string> = {
    middle: `${host.session}-${++lastRequest}`,
    "x-platform": host.settings.platform,
  };
  if (host.settings.isLoggedIn) headers.token = sampleUser.token;
  return {
    host: { api: host.apiAddress },
    requestParams: { appKey: "morvi_student", version: "5.28.0" },
    requestHeader: request ? headers : {},
  };
};

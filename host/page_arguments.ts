import { withFileAddresses } from "./file_addresses";
import { tellServer } from "./modules/server";
import type { Parameters } from "./page_stack";
import type { StandInHost } from "./stand_in_host";

type Addition = (given: Parameters, host: StandInHost) => Parameters | Promise<Parameters>;

/** What the host itself brings along when it opens a page. */
const additions: Record<string, Addition> = {
  "mine/page": (_given, { settings }) => ({ statusBarHeight: settings.size.statusBarHeight }),
  /** The page itself takes no arguments: they say whom the sample API takes the user for. */
  "activity/make_money": async ({ sampleUser }, host) => {
    await tellServer(host, "/sample/user", { isNewcomer: String(sampleUser === "newcomer") });
    return {};
  },
  "job/work_detail": async ({ partJobId, workDetailData }, host) => {
    const bizParam = JSON.stringify({ partJobId, displayType: 3 });
    const load = () => host.request("/plate/general/flow/job_detail", { bizParam });
    // Without an answer the page opens all the same, and says so.
    const data = workDetailData ?? (await load().then(JSON.stringify, () => null));
    return { statusBarHeight: host.settings.size.statusBarHeight, workDetailData: data };
  },
};

export async function completeArguments(host: StandInHost, name: string, given: unknown): Promise<unknown> {
  const addition = additions[name];
  const complete = addition
    ? { ...(await addition((given ?? {}) as Parameters, host)), ...(given as Parameters) }
    : given;
  return JSON.parse(withFileAddresses(complete ?? null, host.apiAddress));
}

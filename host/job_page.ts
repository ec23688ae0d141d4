import { ask } from "./cards";
import { find, make } from "./dom";
import { tellServer } from "./modules/server";
import type { OpenPage, Parameters } from "./page_stack";
import { pages } from "./pages";
import type { StandInHost } from "./stand_in_host";

const jobPage = "job/work_detail";
const secondsForReward = 10;

/** What the host adds to the page of a job: the bar to apply with, and the reward for reading it. */
export function accompanyJobPage(host: StandInHost): void {
  const bar = find("#apply-bar");
  bar.append(make("button", { textContent: "立即报名", onclick: () => void apply(host) }));
  host.pages.onChange = () => {
    const { top } = host.pages;
    const hasJob = top?.name === jobPage && (top.arguments as Parameters).workDetailData !== null;
    bar.hidden = !hasJob || top.jobInView === null;
  };
  host.pages.onClosed = (page) => {
    if (page.name === jobPage) void payForReading(host, page);
  };
}

async function apply(host: StandInHost): Promise<void> {
  const { top } = host.pages;
  const partJobId = top?.jobInView ?? (top?.arguments as Parameters | undefined)?.partJobId;
  const choice = await ask("Apply", `job ${partJobId}`, ["Accepted", "Refused", "Cancel"]);
  if (choice === "Cancel") return;
  if (choice === "Refused") {
    await host.post("apply_partJob_fail_notification", { partJobId, errorMsg: "名额已满" });
    await host.open("apply/applyFailure", {
      ...(pages.Applying?.["apply/applyFailure"]?.[0]?.arguments as Parameters),
      partJobId,
    });
    return;
  }
  await host.post("apply_partJob_success_notification", { partJobId });
  await host.open("partJob/apply_result", pages.Applying?.["partJob/apply_result"]?.[0]?.arguments);
}

/** A job that was opened from a list of tasks ("actId") is a task itself: reading it for some seconds. */
async function payForReading(host: StandInHost, { arguments: pageArguments, openedAt }: OpenPage): Promise<void> {
  const { actId, partJobId } = pageArguments as Parameters;
  if (!actId) return;
  if (Date.now() - openedAt < secondsForReward * 1000) return;
  await tellServer(host, "/sample/browsed", { partJobId: String(partJobId) });
  void host.post("kMRVBrowserJobFinishedNotifi", { partJobId, actId });
}

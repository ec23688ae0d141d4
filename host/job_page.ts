import { applyFor } from "./applying";
import { find, make } from "./dom";
import { readParameters } from "./jump_keys";
import { tellServer } from "./modules/server";
import type { OpenPage, Parameters } from "./page_stack";
import type { StandInHost } from "./stand_in_host";

const jobPage = "job/work_detail";
const secondsForReward = 10;

/** What the host adds to the page of a job: the bar to apply with, and the reward for reading it. */
export function accompanyJobPage(host: StandInHost): void {
  const button = make("button");
  const bar = find("#apply-bar");
  bar.append(button);
  host.pages.onChange = () => {
    const job = jobInView(host.pages.top);
    bar.hidden = job === null;
    if (!job) return;
    const { partJobId, partJobApplyId } = job;
    button.textContent = partJobApplyId ? "已报名，查看进度" : "立即报名";
    button.onclick = () =>
      void (partJobApplyId ? host.open("mine/sign_detail", { partJobApplyId }) : applyFor(host, partJobId));
  };
  host.pages.onClosed = (page) => {
    if (page.name === jobPage) void payForReading(host, page);
  };
}

/** The data of the job that the user looks at: what the module has told last, else what the page was opened with. */
function jobInView(page: OpenPage | undefined): Parameters | null {
  if (page?.name !== jobPage) return null;
  if (page.jobInView !== undefined) return page.jobInView;
  const { partJobId, workDetailData } = page.arguments as Parameters;
  return workDetailData === null ? null : { partJobId, ...(readParameters(workDetailData).globalData as Parameters) };
}

/** A job that was opened from a list of tasks ("actId") is a task itself: reading it for some seconds. */
async function payForReading(host: StandInHost, { arguments: pageArguments, openedAt }: OpenPage): Promise<void> {
  const { actId, partJobId } = pageArguments as Parameters;
  if (!actId) return;
  if (Date.now() - openedAt < secondsForReward * 1000) return;
  await tellServer(host, "/sample/browsed", { partJobId: String(partJobId) });
  void host.post("kMRVBrowserJobFinishedNotifi", { partJobId, actId });
}

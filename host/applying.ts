import { ask, showToast } from "./cards";
import { login } from "./modules/user";
import type { StandInHost } from "./stand_in_host";

/** An application as the host hands it to the page that tells what came of it. */
interface Application {
  mainPartJobApplyId: string;
  mainPartJobId: string;
}

/** The user applies for a job, which may cost a fee, and sees what comes of it. */
export async function applyFor(host: StandInHost, partJobId: unknown): Promise<void> {
  if (!host.settings.isLoggedIn) await login(null as never, host);
  if (!host.settings.isLoggedIn) return;
  const choice = await ask("Apply", `job ${partJobId}`, ["Accepted", "Fee to pay", "Refused", "Cancel"]);
  if (choice === "Cancel") return;
  if (choice === "Refused") {
    await refuse(host, partJobId);
    await host.open("apply/applyFailure", { partJobId, failureMsg: "名额已满" });
    return;
  }
  const hasFee = choice === "Fee to pay";
  const application = await send(host, partJobId, hasFee);
  if (!application) return;
  const paramJson = JSON.stringify(hasFee ? { applyId: application.mainPartJobApplyId } : application);
  await host.open(hasFee ? "partJob/apply_pay" : "partJob/apply_result", { paramJson });
}

/** The same without a page that tells of the outcome. */
export async function applyWithoutResultPage(host: StandInHost, partJobId: unknown): Promise<void> {
  const choice = await ask("Application without a result page", `job ${partJobId}`, ["Accepted", "Refused"]);
  if (choice === "Accepted") await send(host, partJobId);
  else await refuse(host, partJobId);
}

async function send(host: StandInHost, partJobId: unknown, hasFee = false): Promise<Application | null> {
  try {
    const form = { partJobId: String(partJobId), hasFee: String(hasFee) };
    const application = (await host.request("/sample/apply", form)) as Application;
    await host.post(hasFee ? "jobDetailRefresh" : "apply_partJob_success_notification", { partJobId });
    return application;
  } catch {
    showToast("报名失败，请检查网络");
    return null;
  }
}

const refuse = (host: StandInHost, partJobId: unknown) =>
  host.post("apply_partJob_fail_notification", { partJobId, errorMsg: "名额已满" });

import { applyWithoutResultPage } from "../applying";
import { ask } from "../cards";
import { sampleUser } from "../sample_user";
import type { StandInHost } from "../stand_in_host";
import { type Method, Refusal } from "./answer";
import { tellServer } from "./server";

const showCard =
  (title: string): Method =>
  (params: unknown) => {
    void ask(title, params ?? "", ["Close"]);
  };

export const navigation: Record<string, Method> = {
  removeIndex: () => null,
  popPage: async (_params, { pages }) => {
    for (let count = 0; count < 2 && pages.top; count++) await pages.close(pages.top.uniqueId);
  },
  popRoot: ({ tabIndex }: { tabIndex: number }, { pages }) => pages.showTab(tabIndex),
};

export const openShareBottomWindow: Record<string, Method> = { detail_share: showCard("Share sheet") };

export const jobDetailJumpPlugin: Record<string, Method> = { showHealthy: showCard("About health certificates") };

/** The user has reached the employer: the list of applications no longer points at it. */
const tellContacted = (partJobApplyId: string, host: StandInHost) =>
  tellServer(host, "/sample/contacted", { partJobApplyId });

const contact =
  (title: string): Method =>
  (result: string, host) => {
    void ask(title, result, ["Close"]);
    void tellContacted(JSON.parse(result).mainPartJobApplyId, host);
  };

export const applyResultPage: Record<string, Method> = {
  goHome: (_params, { pages }) => pages.showTab(0),
  imOnline: contact("Chat with the employer"),
  copyContactNo: contact("Contact number"),
  goUploadImg: showCard("Picture upload of the application"),
};

export const applyJob: Record<string, Method> = {
  showJobApplyRecordsActionSheet: async (application: { partJobApplyId: string }, host) => {
    const choice = await ask("Contact sheet", application, ["Contact", "Cancel"]);
    if (choice === "Cancel") return new Refusal("cancelled");
    return tellContacted(application.partJobApplyId, host);
  },
};

/** Applies for a job; the outcome comes as an event. */
export const applyFromModule: Method = ({ partJobId }: { partJobId: unknown }, host) =>
  void applyWithoutResultPage(host, partJobId);

export const applyPay: Method = async ({ payWay, applyId }: { payWay: number; applyId: number }, host) => {
  const choice = await ask(payWay === 1 ? "WeChat Pay" : "Alipay", { applyId }, ["Pay", "Cancel", "Never answer"]);
  if (choice === "Never answer") return new Promise(() => {});
  if (choice === "Cancel") return new Refusal("not paid");
  await tellServer(host, "/jobApplyCenter/applyUserApp/apply/paid", { applyId: `${applyId}`, payWay: `${payWay}` });
  return null;
};

/** iOS opens this page by a method of its own, with the route among the arguments. */
export const baseInfoDialog: Method = ({ moduleUrl, ...pageArguments }: { moduleUrl: string }, host) =>
  void host.open(moduleUrl, pageArguments);

export const jobSquarePlugin: Record<string, Method> = {
  getAddress: () => ({ address: sampleUser.address }),
  request_calendar: async (reminder: string) => {
    const choice = await ask("Calendar reminder", reminder, ["Allow", "Deny"]);
    return choice === "Allow" ? null : new Refusal("no calendar permission");
  },
};

export const minePage: Record<string, Method> = {
  switchToBusiness: () => true,
  changeToRecruiter: showCard("The recruiter side"),
  openServiceCenter: showCard("Customer service"),
  smallTaskUrl: () => "https://example.com/small-tasks",
  velqUrl: () => "https://example.com/wallet",
  velqWithdrawUrl: () => "https://example.com/wallet/withdraw",
  velqBaseUrl: () => "https://example.com/wallet/",
};

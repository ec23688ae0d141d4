import { type JsonMap, jsonToMapWithStringKeyNullable, jsonToStringNullable } from "#json/json_safety";
import type { Opener } from "#platform/page_context";
import { HostBridgePlugin, hostModule, waitsForUser } from "./host_bridge_plugin";

const navigation = hostModule("navigation");
const share = hostModule("openShareBottomWindow");
const jobDetailJump = hostModule("jobDetailJumpPlugin");
const applyResultPage = hostModule("applyResultPage");
const applyJob = hostModule("applyJob");
const jobSquare = hostModule("jobSquarePlugin");
const minePage = hostModule("minePage");

const textOrNull = (data: unknown) => (typeof data === "string" ? data : null);

/** The host's own page stack. */
export const HostNavigationPlugin = {
  removeIndex: (index: number) => navigation.run("removeIndex", { index }),
  /** Closes the two top pages. */
  popPage: () => navigation.run("popPage", { animated: true, count: 2 }),
  /** Returns to the "mine" tab of the host's root. */
  popRoot: () => navigation.run("popRoot", { animated: true, tabIndex: 3 }),
};

export const HostSharePlugin = {
  /** Shows the share sheet for a job, given its global data as JSON text. */
  detailShare: (opener: Opener, jobData: string) => share.run("detail_share", jobData, waitsForUser(opener)),
};

export const HostJobDetailJumpPlugin = {
  /** Explains the health certificate. */
  showHealthy: (opener: Opener) => jobDetailJump.run("showHealthy", undefined, waitsForUser(opener)),
};

/** Actions of the result and order pages; each takes the page's data as JSON text. */
export const HostApplyResultPagePlugin = {
  goHome: () => applyResultPage.run("goHome", ""),
  /** Opens the chat with the employer. */
  imOnline: (opener: Opener, result: string) => applyResultPage.run("imOnline", result, waitsForUser(opener)),
  /** Offers the employer's contact number. */
  copyContactNo: (opener: Opener, resultOrOrder: string) =>
    applyResultPage.run("copyContactNo", resultOrOrder, waitsForUser(opener)),
  goUploadImg: (opener: Opener, pageData: string) => applyResultPage.run("goUploadImg", pageData, waitsForUser(opener)),
};

interface ContactSheet {
  partJobContactWay: string;
  partJobContactNo: string;
  partJobId: string;
  partJobApplyId: string;
  /** The tracking position of the view that asks. */
  positionId: string;
  enterpriseWechat: string;
  jobWeChatIcon: string;
}

export const ApplyJobPlugin = {
  /** Shows how to contact the employer of one application. */
  showJobApplyRecordsActionSheet: (opener: Opener, sheet: ContactSheet) =>
    applyJob.run("showJobApplyRecordsActionSheet", sheet, waitsForUser(opener)),

  /** Hands over an application for which the module shows no result page. */
  applyJobNoResultPage: (opener: Opener, application: JsonMap) =>
    HostBridgePlugin.invokeMethod("apply_partJob_no_result_page", application, waitsForUser(opener)),
};

interface CalendarReminder {
  recordTitle: string;
  /** Milliseconds since the epoch. */
  recordTime: number;
  permissionDialogKey?: string;
}

export const HostJobSquarePlugin = {
  /** Whether the reminder stands in the user's calendar. */
  requestCalendar: (opener: Opener, reminder: CalendarReminder) =>
    jobSquare.run("request_calendar", JSON.stringify(reminder), waitsForUser(opener)),
  /** The user's home address. */
  getAddress: () =>
    jobSquare.ask("getAddress", (data) => jsonToStringNullable(jsonToMapWithStringKeyNullable(data)?.address), ""),
};

export const HostMineInfoPlugin = {
  /** Whether the host offers the recruiter side. */
  switchToBusiness: async () => (await minePage.ask("switchToBusiness", (data) => data === true)) === true,
  changeToRecruiter: () => minePage.run("changeToRecruiter"),
  openServiceCenter: () => minePage.run("openServiceCenter"),
  /** An address to open, as are those of the next three; null when the host has none. */
  getSmallTaskUrl: () => minePage.ask("smallTaskUrl", textOrNull),
  getVelqUrl: () => minePage.ask("velqUrl", textOrNull),
  getVelqWithdrawUrl: () => minePage.ask("velqWithdrawUrl", textOrNull),
  getVelqBaseUrl: () => minePage.ask("velqBaseUrl", textOrNull),
};

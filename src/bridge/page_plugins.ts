import type { JsonMap } from "#json/json_safety";
import { HostBridgePlugin, hostModule, waitsForUser } from "./host_bridge_plugin";

const navigation = hostModule("navigation");
const share = hostModule("openShareBottomWindow");
const jobDetailJump = hostModule("jobDetailJumpPlugin");
const applyResultPage = hostModule("applyResultPage");
const applyJob = hostModule("applyJob");
const jobSquare = hostModule("jobSquarePlugin");
const minePage = hostModule("minePage");

/** The host's own page stack. */
export const HostNavigationPlugin = {
  removeIndex: (index: number) => navigation("removeIndex", { index }),
  /** Closes the two top pages. */
  popPage: () => navigation("popPage", { animated: true, count: 2 }),
  /** Returns to the "mine" tab of the host's root. */
  popRoot: () => navigation("popRoot", { animated: true, tabIndex: 3 }),
};

export const HostSharePlugin = {
  /** Shows the share sheet for a job, given its global data as JSON text. */
  detailShare: (jobData: string) => share("detail_share", jobData, waitsForUser),
};

export const HostJobDetailJumpPlugin = {
  /** Explains the health certificate. */
  showHealthy: () => jobDetailJump("showHealthy", undefined, waitsForUser),
};

/** Actions of the result and order pages; each takes the page's data as JSON text. */
export const HostApplyResultPagePlugin = {
  goHome: () => applyResultPage("goHome", ""),
  /** Opens the chat with the employer. */
  imOnline: (result: string) => applyResultPage("imOnline", result, waitsForUser),
  /** Offers the employer's contact number. */
  copyContactNo: (resultOrOrder: string) => applyResultPage("copyContactNo", resultOrOrder, waitsForUser),
  goUploadImg: (pageData: string) => applyResultPage("goUploadImg", pageData, waitsForUser),
};

export interface ContactSheet {
  partJobContactWay: string;
  partJobContactNo: string;
  partJobId: string;
  partJobApplyId: string;
  /** The tracking position of the view that asks. */
  positionId: string;
  enterpriseWechat?: string | null;
  jobWeChatIcon?: string | null;
}

export const ApplyJobPlugin = {
  /** Shows how to contact the employer of one application. */
  showJobApplyRecordsActionSheet: (sheet: ContactSheet) =>
    applyJob(
      "showJobApplyRecordsActionSheet",
      {
        partJobContactWay: sheet.partJobContactWay,
        partJobContactNo: sheet.partJobContactNo,
        partJobId: sheet.partJobId,
        partJobApplyId: sheet.partJobApplyId,
        positionId: sheet.positionId,
        enterpriseWechat: sheet.enterpriseWechat ?? "",
        jobWeChatIcon: sheet.jobWeChatIcon ?? "",
      },
      waitsForUser,
    ),

  /** Hands over an application for which the module shows no result page. */
  applyJobNoResultPage: (application: JsonMap) =>
    HostBridgePlugin.invokeMethod("apply_partJob_no_result_page", application, waitsForUser),
};

export interface CalendarReminder {
  recordTitle: string;
  /** Milliseconds since the epoch. */
  recordTime: number;
  permissionDialogKey?: string;
}

export const HostJobSquarePlugin = {
  /** Code 0 when the reminder stands in the user's calendar. */
  requestCalendar: (reminder: CalendarReminder) =>
    jobSquare("request_calendar", JSON.stringify(reminder), waitsForUser),
  /** Data: {address}, the user's home address. */
  getAddress: () => jobSquare("getAddress", ""),
};

export const HostMineInfoPlugin = {
  /** Data: true when the host offers the recruiter side. */
  switchToBusiness: () => minePage("switchToBusiness"),
  changeToRecruiter: () => minePage("changeToRecruiter"),
  openServiceCenter: () => minePage("openServiceCenter"),
  /** Data: an address to open, as are those of the next three. */
  getSmallTaskUrl: () => minePage("smallTaskUrl"),
  getVelqUrl: () => minePage("velqUrl"),
  getVelqWithdrawUrl: () => minePage("velqWithdrawUrl"),
  getVelqBaseUrl: () => minePage("velqBaseUrl"),
};

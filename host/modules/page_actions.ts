import { ask } from "../cards";
import { sampleUser } from "../sample_user";
import { type Method, Refusal } from "./answer";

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
  popRoot: (_params, { pages }) => pages.closeAll(),
};

export const openShareBottomWindow: Record<string, Method> = { detail_share: showCard("Share sheet") };

export const jobDetailJumpPlugin: Record<string, Method> = { showHealthy: showCard("About health certificates") };

export const applyResultPage: Record<string, Method> = {
  goHome: (_params, { pages }) => pages.closeAll(),
  imOnline: showCard("Chat with the employer"),
  copyContactNo: showCard("Contact number"),
  goUploadImg: showCard("Picture upload of the application"),
};

export const applyJob: Record<string, Method> = { showJobApplyRecordsActionSheet: showCard("Contact sheet") };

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

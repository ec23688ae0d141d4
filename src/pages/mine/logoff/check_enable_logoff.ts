import { MrvPageRouter } from "#bridge/mrv_page_router";
import { ToastErrorException, userMessageOf } from "#http/request_error";
import { UKLoadingHUD } from "#kit/loading_hud";
import { UKToast } from "#kit/toast";
import { reportError } from "#platform/errors";
import type { PageContext } from "#platform/page_context";
import { wait } from "#platform/time";
import { showLogoffReasonDialog } from "./logoff_reason_dialog";
import { LogoffService } from "./service";

/** The one code of an account that may be cancelled. */
const mayLogOff = 4000;
/** How long the sheet needs to leave before the next page comes, in ms. */
const leaveTime = 200;

/** Asks whether the account may go, then for the reasons, and leads on to the next page. */
export async function checkEnableLogoff(phoneNum: string | null, page: PageContext): Promise<void> {
  if (!phoneNum) return UKToast.show("手机号不能为空", page);
  const check = () => checkAccount(phoneNum, page);
  try {
    await UKLoadingHUD.during(page, check, (goOn) => goOn());
  } catch (error) {
    reportError(error);
    UKToast.show(userMessageOf(error, "请稍后再试～"), page);
  }
}

/** Gives what comes next: why the account can't go, or the reasons to choose from. */
async function checkAccount(phoneNum: string, page: PageContext): Promise<() => Promise<unknown>> {
  const { code, msg: failMsg } = await LogoffService.checkEnableLogoff.envelope();
  if (code !== mayLogOff) {
    return () => MrvPageRouter.open(page, "MINE_LOGOFF_RESULT_PAGE", { isLogoffSuccess: false, failMsg });
  }
  const reasons = await LogoffService.getReasonList();
  if (!reasons) throw new ToastErrorException();
  return async () => {
    const logoffReason = await showLogoffReasonDialog(reasons, page);
    if (!logoffReason) return;
    await wait(leaveTime);
    await MrvPageRouter.open(page, "MINE_LOGOFF_VERIFY_PAGE", { phoneNum, logoffReason });
  };
}

import { MrvPageRouter } from "#bridge/mrv_page_router";
import { AppUtil } from "#bridge/settings_plugins";
import { Known } from "#kit/known";
import { isLogin } from "#kit/login";
import { UKToast } from "#kit/toast";
import { Dropped, reportError } from "#platform/errors";
import type { PageContext } from "#platform/page_context";
import { MineService } from "./mine_service";

/** The mini program in which a user binds the WeChat account that gets notices. */
const miniProgramId = import.meta.env.VITE_MINI_PROGRAM_ID ?? "gh_000000000000";

/** Whether notices reach the user by WeChat: none do as long as nobody is logged in. Where the host can't tell, the server can. */
export const wechatBinding: Known<boolean> = new Known(async () => {
  const mayBeBound = (await isLogin().catch(() => true)) || wechatBinding.value === true;
  return mayBeBound && (await MineService.queryBindInfo()) === true;
});

/** Leads the user into WeChat to bind it; whether it was bound can be asked once the page is back in view. */
export async function openWechatNotification(page: PageContext): Promise<void> {
  try {
    if (!(await AppUtil.isWechatInstalled())) {
      UKToast.show("请安装微信", page);
      return;
    }
    const code = await MineService.getQrcode();
    if (!code?.qrCodeUrl) throw new TypeError("The server gives no code to bind WeChat with");
    const path = `sundry/QRCode/index?qrUrl=${code.qrCodeUrl}`; // the mini program takes it unencoded
    void MrvPageRouter.open(page, "USER_CLIENT_OPEN_MINI_APP", { userName: miniProgramId, path });
  } catch (error) {
    if (error instanceof Dropped) throw error;
    reportError(error);
    UKToast.show("微信通知开启失败，请稍后重试", page);
  }
}

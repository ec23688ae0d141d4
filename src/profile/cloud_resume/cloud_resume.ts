import { observeLogout } from "#bridge/login_events";
import { MrvPageRouter } from "#bridge/mrv_page_router";
import { AuthorizePlugin } from "#bridge/permission_plugins";
import { AppUtil } from "#bridge/settings_plugins";
import { HostUserInfoPlugin } from "#bridge/user_plugins";
import { UKToast } from "#kit/toast";
import { UKDialog } from "#kit/uk_dialog";
import { Dropped } from "#platform/errors";
import type { PageContext } from "#platform/page_context";
import type { DiffInfoEntity } from "../records";
import { ResumeService } from "../service";

/** Whether the user has authorised the cloud resume. It throws when the server can't be asked. */
export async function checkAuthorizeStatus(): Promise<boolean> {
  const userId = await HostUserInfoPlugin.getUserId();
  return userId !== null && (await ResumeService.checkAuthorizeStatus({ orderNo: userId })) === true;
}

/** The token of the authorisation that was started last, from whichever screen. */
let newestToken: string | null = null;

/** It is the last user's: what he has authorised isn't taken over for the next one. */
observeLogout(() => {
  newestToken = null;
});

/** The host runs one authorisation at a time: who has started an earlier one, which the user left, is no longer meant. */
export const isNewestToken = (onceToken: string | null): onceToken is string =>
  onceToken !== null && onceToken === newestToken;

/**
 * Starts the host's authorisation of the user's Alipay cloud resume; the scene names the screen that does. The event
 * "authorize_callback_notification" brings the outcome to all pages: only who holds the token that this gives may
 * act on it, as long as it is the newest. Null when nothing was started, also because the user has left the page.
 */
export async function startCloudResumeAuthorization(scene: number, page: PageContext): Promise<string | null> {
  if (await AppUtil.isAliPayInstalled()) return startAuthorization(scene, page);
  UKToast.show("您未安装支付宝，暂无法授权哦～", page);
  return null;
}

/** The same where the user is known to have Alipay. */
export async function startAuthorization(scene: number, page: PageContext): Promise<string | null> {
  const userId = await HostUserInfoPlugin.getUserId();
  if (userId === null || !(await page.comesBack())) return null;
  const onceToken = `${userId}${Date.now()}`;
  newestToken = onceToken;
  void AuthorizePlugin.startAuthorize(page, onceToken, scene);
  return onceToken;
}

/** The authorised cloud resume, compared with the resume. */
export async function getCloudResume(onceToken: string) {
  const userId = (await HostUserInfoPlugin.getUserId()) ?? "";
  if (!isNewestToken(onceToken)) throw new Dropped();
  return ResumeService.getCloudResume({ aliUserId: userId, encryptedData: onceToken, userId });
}

/** The cloud resume names another person: only real-name certification can change who the user is. */
export function showIdentityDialog({ authResidueTime, authResiduePrompt }: DiffInfoEntity, page: PageContext): void {
  UKDialog.show(
    {
      title: "身份信息确认",
      message: "云简历身份信息与简历身份信息不同，请通过平台实名认证修改个人简历",
      confirmTitle: "实名认证",
      cancelTitle: "取消",
      onConfirm: () =>
        authResidueTime === 0 ? UKToast.show(authResiduePrompt, page) : openCertificationToModifyBaseInfo(page),
    },
    page,
  );
}

export function openCertificationToModifyBaseInfo(page: PageContext): void {
  void MrvPageRouter.open(page, "USER_CERTIFICATION", { isModifyBaseInfo: true });
}

import { observeLogout } from "#bridge/login_events";
import { MrvPageRouter } from "#bridge/mrv_page_router";
import { NotificationCenter } from "#bridge/notification_center";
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

/** The host's authorisation that was started last, from whichever screen. The starter is to act on its outcome. */
let newest: { onceToken: string; starter: object | null; isUnderWay: boolean } | null = null;

/** It is the last user's: what he has authorised isn't taken over for the next one. */
observeLogout(() => {
  newest = null;
});

NotificationCenter.addEventListener("authorize_callback_notification", () => {
  if (newest) newest.isUnderWay = false;
});

/**
 * Gives the token to whoever has started the newest authorisation, once. All pages hear of the outcome, and the host runs
 * one authorisation at a time: who has started an earlier one, which the user left, is no longer meant.
 */
export function takeToken(starter: object): string | null {
  if (newest?.starter !== starter) return null;
  newest.starter = null;
  return newest.onceToken;
}

/**
 * Starts the host's authorisation of the user's Alipay cloud resume; the scene names the screen that does. The event
 * "authorize_callback_notification" brings the outcome to all pages: the starter takes the token then.
 */
export async function startCloudResumeAuthorization(scene: number, page: PageContext, starter: object): Promise<void> {
  const isInstalled = newest?.isUnderWay || (await AppUtil.isAliPayInstalled());
  if (isInstalled) return startAuthorization(scene, page, starter);
  UKToast.show("您未安装支付宝，暂无法授权哦～", page);
}

/**
 * The same where the user is known to have Alipay. It takes seconds to open, and the server keeps the resume by the token:
 * whoever taps again meanwhile asks for the same authorisation, or what he authorises would be lost.
 */
export async function startAuthorization(scene: number, page: PageContext, starter: object): Promise<void> {
  const onceToken = newest?.isUnderWay ? newest.onceToken : await makeToken();
  if (onceToken === null || !(await page.comesBack())) return; // whoever has left may have started another one
  newest = { onceToken, starter, isUnderWay: true };
  void AuthorizePlugin.startAuthorize(page, onceToken, scene);
}

async function makeToken(): Promise<string | null> {
  const userId = await HostUserInfoPlugin.getUserId();
  return userId !== null ? `${userId}${Date.now()}` : null;
}

/** The authorised cloud resume, compared with the resume. */
export async function getCloudResume(onceToken: string) {
  const userId = (await HostUserInfoPlugin.getUserId()) ?? "";
  if (newest?.onceToken !== onceToken) throw new Dropped();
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

import { MrvPageRouter } from "#bridge/mrv_page_router";
import { NotificationCenter } from "#bridge/notification_center";
import { HostMineInfoPlugin } from "#bridge/page_plugins";
import { change } from "#http/endpoint";
import { RequestError, serverErrorText, userMessageOf } from "#http/request_error";
import { UKLoadingHUD } from "#kit/loading_hud";
import { UKSafeChangeNotifier } from "#kit/safe_change_notifier";
import { UKToast } from "#kit/toast";
import { reportError } from "#platform/errors";
import type { PageContext } from "#platform/page_context";

const requestCertification = change("/accountCenter/authenticate/certify");

/** The server's word that the wallet has to change the identity first. */
const needsIdentityChange = 7004;

/** Who the user claims to be. */
export class CertificationNotifier extends UKSafeChangeNotifier {
  name = "";
  identityCardNO = "";

  constructor(private readonly page: PageContext) {
    super();
  }

  change(fields: Partial<Pick<CertificationNotifier, "name" | "identityCardNO">>): void {
    Object.assign(this, fields);
    this.safetyNotifyListeners();
  }

  async certification(): Promise<void> {
    const { name, identityCardNO, page } = this;
    if (!name) return UKToast.show("请输入真实姓名", page);
    if (!identityCardNO) return UKToast.show("请输入身份证号", page);
    try {
      await UKLoadingHUD.during(page, () => requestCertification({ name, identityCardNO }));
    } catch (error) {
      reportError(error);
      if (!page.isAlive) return;
      if (error instanceof RequestError && error.code === needsIdentityChange) return this.#openIdentityChange();
      return UKToast.show(userMessageOf(error), page);
    }
    NotificationCenter.sendEvent("userResumeInfoDidChange");
    UKToast.show("已完成实名认证", page);
    NotificationCenter.sendEvent("realNameAuthSuccess");
  }

  /** The wallet's page takes name and number from its address: they may only travel encrypted. */
  async #openIdentityChange(): Promise<void> {
    const base = await HostMineInfoPlugin.getVelqBaseUrl().catch(reportError);
    if (!base?.startsWith("https://")) return UKToast.show(serverErrorText, this.page);
    const fields = Object.entries({ identityCardNO: this.identityCardNO, name: this.name, needBack: "true" });
    const query = fields.map(([key, value]) => `${key}=${encodeURIComponent(value)}`).join("&");
    const targetUrl = `${base.replace(/\/+$/, "")}/app/idCardChange?${query}`;
    MrvPageRouter.open(this.page, "USER_STATIC_PAGE", { targetUrl }).catch(reportError);
  }
}

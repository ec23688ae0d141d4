/*
 * Holds the name and identity number that the user types and submits them for certification. A
 * submission first checks that both are filled in, then sends them. Success is announced by
 * events, one of which closes the certification page. A refusal ends in a toast, except for the
 * one code that leads to the wallet's page for changing the identity. Logging out empties both
 * fields.
 */
import { observeLogout } from "#bridge/login_events";
import { MrvPageRouter } from "#bridge/mrv_page_router";
import { NotificationCenter } from "#bridge/notification_center";
import { HostMineInfoPlugin } from "#bridge/page_plugins";
import { change } from "#http/endpoint";
import { serverErrorText } from "#http/request_error";
import { saveAndTell } from "#kit/form/save_and_tell";
import { UKSafeChangeNotifier } from "#kit/safe_change_notifier";
import { UKToast } from "#kit/toast";
import { reportError } from "#platform/errors";
import { anywhere, type PageContext } from "#platform/page_context";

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

  /**
   * Until this has run, a logout leaves the typed identity in place. The remover is registered
   * with the notifier so that the subscription can end along with it.
   */
  init(): void {
    this.addRemover(observeLogout(() => this.change({ name: "", identityCardNO: "" })));
  }

  /**
   * Overwrites only the fields it is given: `change({ name })` leaves the number as it was.
   * Listeners are told after the assignment, so they read the new values.
   */
  change(fields: Partial<Pick<CertificationNotifier, "name" | "identityCardNO">>): void {
    Object.assign(this, fields);
    this.safetyNotifyListeners();
  }

  async certification(): Promise<void> {
    // Copied before anything is awaited, so later typing or a logout can't alter the identity that
    // is sent, or the one passed on to the wallet's page.
    const { name, identityCardNO, page } = this;
    if (!name) return UKToast.show("请输入真实姓名", page);
    if (!identityCardNO) return UKToast.show("请输入身份证号", page);
    const identity = { name, identityCardNO };
    const certify = async () => {
      // A refusal throws here, so neither the events nor the success toast follow it.
      await requestCertification(identity);
      NotificationCenter.sendEvent("userResumeInfoDidChange");
      UKToast.show("已完成实名认证", anywhere); // this page is about to close
      NotificationCenter.sendEvent("realNameAuthSuccess");
    };
    // A `code` of null counts as an ordinary refusal and shows its message. Code 7004 shows no
    // message here and goes on to the wallet's page with the same identity.
    const showRefusal = (message: string, code: number | null) => {
      if (code === needsIdentityChange) void this.#openIdentityChange(identity);
      else UKToast.show(message, page);
    };
    await saveAndTell(certify, page, { done: "", refused: serverErrorText, showRefusal, isCovered: true });
  }

  /** The wallet's page takes name and number from its address: they may only travel encrypted. */
  async #openIdentityChange(identity: { name: string; identityCardNO: string }): Promise<void> {
    // A failed lookup is reported and leaves no address. The next line treats that like an address
    // without https: the user gets the general error text and no page opens.
    const base = await HostMineInfoPlugin.getVelqBaseUrl().catch(reportError);
    if (!base?.startsWith("https://")) return UKToast.show(serverErrorText, this.page);
    const fields = Object.entries({ identityCardNO: identity.identityCardNO, name: identity.name, needBack: "true" });
    // Each value is encoded, so that characters with a meaning in a query can't split it: a name
    // "A&B" becomes `name=A%26B`.
    const query = fields.map(([key, value]) => `${key}=${encodeURIComponent(value)}`).join("&");
    // Slashes at the end of the base are cut off first, so a base ending in "/" or "//" still
    // gives a single slash before `app`.
    const targetUrl = `${base.replace(/\/+$/, "")}/app/idCardChange?${query}`;
    await MrvPageRouter.open(this.page, "USER_STATIC_PAGE", { targetUrl });
  }
}

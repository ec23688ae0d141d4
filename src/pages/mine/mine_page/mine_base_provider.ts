import { assets, newcomer } from "#activity/accounts";
import type { AccountInfo } from "#bridge/account_info";
import { NotificationCenter } from "#bridge/notification_center";
import { noteChange } from "#http/server_state";
import { type Known, useFact } from "#kit/known";
import { loginState, toLogin } from "#kit/login";
import { UKSafeChangeNotifier } from "#kit/safe_change_notifier";
import { UKToast } from "#kit/toast";
import { useNotifier } from "#platform/change_notifier";
import { isIOS } from "#platform/device";
import type { PageContext } from "#platform/page_context";
import { useProvided } from "#platform/provide";
import { aMoment, atMost } from "#platform/time";
import { authorization } from "#profile/cloud_resume/authorization";
import { openWechatNotification, wechatBinding } from "#profile/wechat_notices";
import { tellPushState } from "../push_msg_manager/service";
import { isBaseInfoComplete } from "./account_texts";
import type { CloudResumeOffer } from "./cloud_resume_offer";
import { account, banners, earnings, recruiterSide, switches, videoTask } from "./facts";

/** The sections below the user's own depend on these, and wait for them at most a moment. */
const layoutFacts = [switches, banners, account];
const otherFacts = [loginState, earnings, wechatBinding, videoTask, newcomer];
const androidFacts = [assets, recruiterSide];

/** Keeps what the "mine" tab shows true while the user sees it, and leads on from there. */
export class MineBaseProvider extends UKSafeChangeNotifier {
  /** Whether the sections below the user's own can be drawn, or have been waited for long enough. */
  isLaidOut = layoutFacts.every(({ value }) => value !== undefined);
  /** Whether the settings have a red dot: they hold something that the user should switch on. */
  isShowPushRed = false;
  readonly #facts = [...layoutFacts, ...otherFacts, ...(isIOS() ? [] : androidFacts)];
  #cloudResume: CloudResumeOffer | null = null;

  constructor(readonly page: PageContext) {
    super();
  }

  init(): void {
    void this.#layOut(layoutFacts.map((fact) => fact.refresh()));
    for (const fact of this.#facts) this.addRemover(fact.follow(this.page));
    this.addRemover(NotificationCenter.addEventListener("editJobIntentionSuccess", noteChange));
    this.#followNotices();
  }

  /** For a user who misses something: whatever the tab shows may have been lost with it. */
  loadAgain(): Promise<void> {
    if (!isIOS()) void tellPushState();
    return this.#layOut(this.#facts.map((fact) => fact.refresh()));
  }

  async #layOut(awaited: Promise<unknown>[]): Promise<void> {
    await atMost(aMoment, Promise.allSettled(awaited));
    this.isLaidOut = true;
    this.safetyNotifyListeners();
  }

  /** iOS hosts say themselves whether there is something to switch on. */
  #followNotices(): void {
    const show = (isShowPushRed: boolean) => {
      this.isShowPushRed = isShowPushRed;
      this.safetyNotifyListeners();
    };
    if (isIOS()) {
      this.addRemover(
        NotificationCenter.addEventListener("showLeadNotifiRedDot", (_, { showRed }) => show(showRed === true)),
      );
      return;
    }
    this.addRemover(
      NotificationCenter.addEventListener("push_switch_notification", (_, { systemPush, personalizedPush }) =>
        show(!systemPush || !personalizedPush),
      ),
    );
    void tellPushState();
  }

  /** Runs the action for a user who is logged in, and leads any other to the login. */
  checkLogin(action: () => unknown): unknown {
    return loginState.value === false ? toLogin(this.page) : action();
  }

  async openWechatNotification(): Promise<void> {
    if (wechatBinding.value) UKToast.show("微信通知已开启", this.page);
    else await openWechatNotification(this.page);
  }

  /** Offers the cloud resume to a user of whom employers know too little. */
  async requestAuthorize(user: AccountInfo): Promise<void> {
    const cloudResume = await this.#loadCloudResume();
    await authorization.refresh();
    const isWanted = () => authorization.value === false && account.value === user && !isBaseInfoComplete(user);
    if (isWanted()) await cloudResume.show(isWanted);
  }

  /** It brings much code along, for which the tab doesn't wait. */
  async #loadCloudResume(): Promise<CloudResumeOffer> {
    const { CloudResumeOffer } = await import("./cloud_resume_offer");
    if (!this.#cloudResume) {
      const cloudResume = new CloudResumeOffer(this.page, () => account.refresh());
      this.#cloudResume = cloudResume;
      cloudResume.init();
      this.addRemover(() => cloudResume.dispose());
    }
    return this.#cloudResume;
  }
}

/** A value of the tab around the calling view, which is drawn again when another one takes its place. */
export function useMine<T>(select: (tab: MineBaseProvider) => T): T {
  return useNotifier(useProvided(MineBaseProvider), select);
}

/** A figure of the user's own: "0" for nobody and for nothing, a dash as long as it isn't known. */
export function useFigure<T>(fact: Known<T>, read: (value: NonNullable<T>) => string | null | undefined): string {
  const isLoggedIn = useFact(loginState);
  const value = useFact(fact);
  if (isLoggedIn === false) return "0";
  return value === undefined ? "–" : (value && read(value)) || "0";
}

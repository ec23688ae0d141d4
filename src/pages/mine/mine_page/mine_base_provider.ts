import { type MineAssetsModel, type MineNewComerModel, MineTaskModel } from "#activity/asset_records";
import { newcomerModule } from "#activity/modules";
import { AccountInfo } from "#bridge/account_info";
import { observeLogin, observeLogout } from "#bridge/login_events";
import { YYSwitchPlugin } from "#bridge/settings_plugins";
import { HostUserInfoPlugin } from "#bridge/user_plugins";
import { fetchModule, ModuleParam } from "#http/module_api";
import { listData } from "#http/readers";
import { BannerEntity } from "#jobs/banner_entity";
import { toLogin } from "#kit/login";
import { UKSafeChangeNotifier } from "#kit/safe_change_notifier";
import { UKToast } from "#kit/toast";
import { useNotifier } from "#platform/change_notifier";
import { isAndroid } from "#platform/device";
import { reportError } from "#platform/errors";
import type { PageContext } from "#platform/page_context";
import { useProvided } from "#platform/provide";
import { aMoment, atMost } from "#platform/time";
import { MineService } from "#profile/mine_service";
import { openWechatNotification } from "#profile/wechat_notices";
import { isBaseInfoComplete } from "./account_texts";
import type { CloudResumeOffer } from "./cloud_resume_offer";

const accountModule = new ModuleParam(1196, AccountInfo);
const taskModule = new ModuleParam(1141, MineTaskModel);
const bannerModule = new ModuleParam(1074, listData(BannerEntity));

/** What the server tells the tab, by the request that brings it; missing until then. */
interface MineData {
  account: AccountInfo;
  /** The account once more, with its applications counted and its earnings added up. */
  earnings: AccountInfo;
  assets: MineAssetsModel;
  isWechatBound: boolean;
  task: MineTaskModel;
  newcomer: MineNewComerModel;
  banners: BannerEntity[];
}

const shownUserData = ["account", "earnings", "assets"] as const;

/** What must not be left for the next user of the phone. */
const userData = [...shownUserData, "isWechatBound"] as const;

/** All that the "mine" tab shows. What loads lies side by side: each answer changes its own part. */
export abstract class MineBaseProvider extends UKSafeChangeNotifier {
  data: Partial<MineData> = {};
  /** What the last refresh couldn't bring. */
  readonly #failed = new Set<keyof MineData>();
  /** Null until the host has said whether a user is logged in. */
  isLoginState: boolean | null = null;
  /**
   * Whether it is known which sections the tab has, or it has waited for that long enough. Until then those below the
   * user's own aren't drawn: they would move under his finger.
   */
  isLaidOut = false;
  /** Whether there is a place for the banners. Those that come too late get it when the user comes back. */
  hasBanners = false;
  /** Whether the user has authorised the cloud resume. */
  isAuthorize = false;
  /** Whether the settings have a red dot: they hold something that the user should switch on. */
  isShowPushRed = false;
  /** Whether the host offers to change to the recruiter side. */
  hasRecruiterSide = false;
  /** Which ways to earn the operator shows. */
  switches = { hasAssets: false, hasVideoTask: false, hasCashTask: false };
  #cloudResume: CloudResumeOffer | null = null;
  readonly #readSwitches = untilAnswered(() => this.#getSwitchInfo());

  constructor(readonly page: PageContext) {
    super();
  }

  init(): void {
    this.addRemover(
      observeLogin(() => {
        this.#setLoginState(true);
        if (this.page.isShown) this.refreshInfo();
      }),
    );
    this.addRemover(observeLogout(() => this.#setLoginState(false)));
  }

  /** Whether something of the user's own is missing because it couldn't be loaded. */
  get lacksUser(): boolean {
    return this.isLoginState === true && shownUserData.some((key) => this.#failed.has(key) && !(key in this.data));
  }

  /** The user sees the tab, for the first time or again. */
  async appear(): Promise<void> {
    this.hasBanners = Boolean(this.data.banners?.length);
    const refreshed = this.refreshInfo();
    if (this.isLaidOut) return;
    await atMost(aMoment, refreshed);
    this.isLaidOut = true;
    this.hasBanners = Boolean(this.data.banners?.length);
    this.safetyNotifyListeners();
  }

  /** Loads everything anew, while the tab goes on showing what it has. */
  async refreshInfo(): Promise<void> {
    this.#failed.clear();
    this.safetyNotifyListeners();
    await Promise.all([
      this.#readSwitches(),
      this.#refreshUser().catch(reportError),
      this.load("task", () => fetchModule(taskModule)),
      this.load("newcomer", () => fetchModule(newcomerModule)),
      this.load("banners", async () => (await fetchModule(bannerModule)) ?? []),
    ]);
  }

  /** Runs the action for a user who is logged in, and leads any other to the login. */
  checkLogin(action: () => unknown): unknown {
    return this.isLoginState === false ? toLogin(this.page) : action();
  }

  async openWechatNotification(): Promise<void> {
    if (this.data.isWechatBound) UKToast.show("微信通知已开启", this.page);
    else await openWechatNotification(this.page);
  }

  async requestUserData(): Promise<void> {
    const isNew = await this.load("account", () => fetchModule(accountModule));
    if (isNew && this.isLoginState) void this.#requestAuthorize();
  }

  /** Tells whether the answer is now shown: a failed or empty one, or one that came too late, changes nothing. */
  protected async load<K extends keyof MineData>(key: K, request: () => Promise<MineData[K] | null>): Promise<boolean> {
    const isNewest = this.beginLoad(key);
    try {
      const answer = await request();
      if (answer === null || !isNewest()) return false;
      this.data[key] = answer;
      this.safetyNotifyListeners();
      return true;
    } catch (error) {
      reportError(error);
      if (isNewest()) this.#failed.add(key);
      this.safetyNotifyListeners();
      return false;
    }
  }

  async #refreshUser(): Promise<void> {
    const isNewest = this.beginLoad("login");
    const isLoggedIn = await HostUserInfoPlugin.getLoginState();
    if (isLoggedIn === null || !isNewest()) return;
    this.#setLoginState(isLoggedIn);
    if (!isLoggedIn) return;
    void this.load("isWechatBound", MineService.queryBindInfo);
    await Promise.all([this.load("earnings", MineService.userRefreshInfo), this.requestUserData()]);
  }

  #setLoginState(isLoggedIn: boolean): void {
    this.beginLoad("login");
    this.isLoginState = isLoggedIn;
    if (!isLoggedIn) this.#forgetUser();
    this.safetyNotifyListeners();
  }

  #forgetUser(): void {
    this.beginLoad("authorize");
    this.isAuthorize = false;
    this.#failed.clear();
    for (const key of userData) {
      this.beginLoad(key);
      delete this.data[key];
    }
  }

  async #requestAuthorize(): Promise<void> {
    const isNewest = this.beginLoad("authorize");
    const cloudResume = await this.#loadCloudResume();
    const isAuthorize = await cloudResume.getStatus();
    if (!isNewest()) return;
    this.isAuthorize = isAuthorize;
    this.safetyNotifyListeners();
    if (!isAuthorize && !isBaseInfoComplete(this.data.account)) await cloudResume.show(isNewest);
  }

  /** It brings much code along, for which the tab doesn't wait. */
  async #loadCloudResume(): Promise<CloudResumeOffer> {
    const { CloudResumeOffer } = await import("./cloud_resume_offer");
    if (!this.#cloudResume) {
      const cloudResume = new CloudResumeOffer(this.page, () => this.requestUserData());
      this.#cloudResume = cloudResume;
      cloudResume.init();
      this.addRemover(() => cloudResume.dispose());
    }
    return this.#cloudResume;
  }

  async #getSwitchInfo(): Promise<void> {
    const hasAssets = await YYSwitchPlugin.getBoolSwitch("11");
    this.switches = {
      hasAssets,
      hasVideoTask: hasAssets && (await YYSwitchPlugin.getBoolSwitch("87")),
      hasCashTask: hasAssets && isAndroid() && (await YYSwitchPlugin.getBoolSwitch("66")),
    };
    this.safetyNotifyListeners();
  }
}

/** A question to the host that is asked again, at the next call, only as long as it has found no answer. */
export function untilAnswered(ask: () => Promise<void>): () => Promise<void> {
  let answered: Promise<void> | null = null;
  return () => {
    answered ??= ask().catch((error) => {
      answered = null;
      reportError(error);
    });
    return answered;
  };
}

/** A value of the tab around the calling view, which is drawn again when another one takes its place. */
export function useMine<T>(select: (tab: MineBaseProvider) => T): T {
  return useNotifier(useProvided(MineBaseProvider), select);
}

/** A figure of the user's own: "0" for nobody and for nothing, a dash as long as it isn't known. */
export function useFigure<K extends "earnings" | "assets">(
  key: K,
  read: (data: MineData[K]) => string | null | undefined,
): string {
  return useMine(({ isLoginState, data }) => {
    const known = data[key] as MineData[K] | undefined;
    if (isLoginState === false) return "0";
    return known ? read(known) || "0" : "–";
  });
}

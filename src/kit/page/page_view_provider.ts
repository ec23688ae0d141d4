import { ownWordsOf, userMessageOf } from "#http/request_error";
import { hasConnection } from "#platform/device";
import { reportError } from "#platform/errors";
import type { PageContext } from "#platform/page_context";
import type { UKEmptyPageModel } from "../empty_page";
import { isLogin, observeLogin, observeLogout, toLogin } from "../login";
import { UKSafeChangeNotifier } from "../safe_change_notifier";
import { UKToast } from "../toast";
import { UKRefreshListStateViewPresenter } from "./state_view_presenter";

type UKBasePageViewState = "onLoading" | "onNormal" | "onEmpty" | "onServiceError" | "onNetWorkError" | "toLogin";

/** Why a page loads. Only a first load (or its retry) puts the loading view in place of the content. */
export const RefreshType = { first: 0, silent: 1, pullDown: 2, loadMore: 3 } as const;
export type RefreshType = (typeof RefreshType)[keyof typeof RefreshType];

/** Keeps the page's loads apart from those that its provider counts for itself. */
const pageLoad = "page";

/**
 * Loads a page's data and keeps its load state. A page says how to fetch; the rest is done here: the first load,
 * retries, login, the notices, and that only the answer of the newest load counts.
 */
export abstract class UKPageViewProvider<D, Answer = D | null> extends UKSafeChangeNotifier {
  data: D | null = null;
  refreshType: RefreshType = RefreshType.first;
  stateViewPresenter = new UKRefreshListStateViewPresenter();
  /** Whether the page is only for users who are logged in. */
  needsLogin = false;
  /** Whether to tell `observedLogin` and `observedLogout` of logins and logouts while the page is open. */
  observeLogin = false;
  observeLogout = false;
  #state: UKBasePageViewState = "onLoading";

  constructor(readonly page: PageContext) {
    super();
  }

  /** Fetches the data; null when there is none. Whatever an endpoint throws may pass: the page says what is wrong. */
  protected abstract onRequest(refreshType: RefreshType): Promise<Answer>;

  /** Starts the provider once its fields stand. An override adds its own listeners after this. */
  init(): void {
    this.emptyPageModel.noNetworkInfo.action = () => this.beginLoading();
    this.emptyPageModel.serviceErrorInfo.action = () => this.beginLoading();
    this.emptyPageModel.toLoginInfo.action = () => this.toLogin();
    this.beginLoading();
    this.addRemover(
      observeLogin(() => {
        if (this.observeLogin) this.observedLogin();
        if (this.state === "toLogin") this.beginLoading();
      }),
    );
    if (this.observeLogout) this.addRemover(observeLogout(() => this.observedLogout()));
  }

  get emptyPageModel(): UKEmptyPageModel {
    return this.stateViewPresenter.emptyPageModel;
  }

  get state(): UKBasePageViewState {
    return this.#state;
  }

  set state(state: UKBasePageViewState) {
    if (state === this.#state) return;
    this.#state = state;
    this.safetyNotifyListeners();
  }

  /** Loads with the loading view in place of the content. */
  async beginLoading(): Promise<void> {
    this.state = "onLoading";
    if (this.needsLogin && !(await this.#mayLoad())) return;
    await this.load(RefreshType.first);
  }

  /** Loads while the page keeps showing what it shows. */
  onlyRequest(): Promise<void> {
    return this.load(RefreshType.silent);
  }

  protected async load(refreshType: RefreshType): Promise<void> {
    this.refreshType = refreshType;
    const isNewest = this.beginLoad(pageLoad);
    try {
      const answer = await this.onRequest(refreshType);
      if (isNewest()) this.onPageSuccess(answer);
    } catch (error) {
      if (isNewest()) await this.onError(error);
    }
  }

  protected onPageSuccess(answer: Answer): void {
    this.showData(answer as D | null);
  }

  /** Puts data on the screen, newly loaded or changed; null shows that there is none. */
  protected showData(data: D | null): void {
    this.replaceData(data);
    const state = data === null ? "onEmpty" : "onNormal";
    if (state === this.state) this.safetyNotifyListeners();
    else this.state = state;
  }

  /** Says what went wrong. Content that is on the screen stays there, unless a first load was to replace it. */
  protected async onError(error: unknown): Promise<void> {
    this.toastMsg(this.messageOf(error));
    reportError(error);
    const showsContent = this.state === "onNormal" || this.state === "onEmpty";
    if (showsContent) return;
    this.replaceData(null);
    await this.setErrorTypeState();
  }

  /** Every change of the data passes here, so that an override can take leave of the old. */
  protected replaceData(data: D | null): void {
    this.data = data;
  }

  /**
   * What to tell the user about a failed load; nothing for an empty text. The error page speaks for itself, so only
   * the server's own words are added to it; nobody asked for a silent reload, but a pull would leave no trace.
   */
  protected messageOf(error: unknown): string {
    if (this.refreshType === RefreshType.silent) return "";
    return this.refreshType === RefreshType.pullDown ? userMessageOf(error) : ownWordsOf(error);
  }

  protected async setErrorTypeState(): Promise<void> {
    const isConnected = await hasConnection().catch(() => true);
    this.state = isConnected ? "onServiceError" : "onNetWorkError";
  }

  /** Draws the views again after a change of the provider's own. */
  reloadData(): void {
    this.safetyNotifyListeners();
  }

  toastMsg(message: string | null | undefined): void {
    if (message) UKToast.show(message, this.page);
  }

  /** Shows the host's login. A page that waits for it loads as soon as the user is logged in. */
  async toLogin(): Promise<void> {
    const isLoggedIn = await toLogin();
    if (isLoggedIn && this.state === "toLogin") this.beginLoading();
    if (isLoggedIn) this.loginSuccessCallback();
    else this.loginFailedCallback();
  }

  /** Runs the action for a user who is logged in, and leads any other to the login. */
  async afterLoginDoAction(action: () => unknown): Promise<void> {
    if (await isLogin()) await action();
    else await this.toLogin();
  }

  protected loginSuccessCallback(): void {}
  protected loginFailedCallback(): void {}

  protected observedLogin(): void {}

  protected observedLogout(): void {}

  /** A login state that can't be learnt must not keep the user out: the server will tell. */
  async #mayLoad(): Promise<boolean> {
    const isNewest = this.beginLoad(pageLoad);
    const isLoggedIn = await isLogin().catch((error) => {
      reportError(error);
      return true;
    });
    if (!isNewest()) return false;
    if (!isLoggedIn) this.state = "toLogin";
    return isLoggedIn;
  }
}

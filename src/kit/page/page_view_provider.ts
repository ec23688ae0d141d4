import { observeLogin, observeLogout, watchUser } from "#bridge/login_events";
import { ownWordsOf, userMessageOf } from "#http/request_error";
import { noteChange, unansweredChanges, watchChanges } from "#http/server_state";
import type { Remover } from "#platform/change_notifier";
import { hasConnection, isIOS } from "#platform/device";
import { Dropped, reportError } from "#platform/errors";
import type { PageContext } from "#platform/page_context";
import { plainDay } from "../day_notes";
import type { UKEmptyPageModel } from "../empty_page";
import { type SaveOutcome, type SaveTexts, saveAndTell } from "../form/save_and_tell";
import { isLogin, toLogin } from "../login";
import { UKSafeChangeNotifier } from "../safe_change_notifier";
import { UKToast } from "../toast";
import { UKRefreshListStateViewPresenter } from "./state_view_presenter";

type UKBasePageViewState = "onLoading" | "onNormal" | "onEmpty" | "onServiceError" | "onNetWorkError" | "toLogin";

/**
 * Why a page loads. Only a first load (or its retry) puts the loading view in place of the content. A choice is what the
 * user wants to see instead, such as another category.
 */
export const RefreshType = { first: 0, silent: 1, pullDown: 2, loadMore: 3, choice: 4 } as const;
export type RefreshType = (typeof RefreshType)[keyof typeof RefreshType];

/** By how much the server's clock may be behind the phone's, in ms: asked too early it tells of the day before. */
const clockDifference = 5000;

/** Keeps the page's loads apart from those that its provider counts for itself. */
const pageLoad = "page";

/**
 * Loads a page's data and keeps its load state. A page says how to fetch; the rest is done here: the first load,
 * retries, login, the notices, that only the answer of the newest load counts, and that the user who comes back finds
 * what is true now.
 */
export abstract class UKPageViewProvider<D, Answer = D | null> extends UKSafeChangeNotifier {
  data: D | null = null;
  refreshType: RefreshType = RefreshType.first;
  stateViewPresenter = new UKRefreshListStateViewPresenter();
  /** Whether the page is only for users who are logged in. */
  needsLogin = false;
  /** Whether the page has figures of the day, such as a sign-in: on another day the user gets new ones. */
  isOfTheDay = false;
  /** Whether what the user does elsewhere changes the page so often that it loads anew each time he is back. */
  isOfTheVisit = false;
  /** Whether the user hears why the server has refused what he hasn't asked for himself. */
  tellsRefusals = false;
  #state: UKBasePageViewState = "onLoading";
  #dayLoaded = "";
  #stopWaitingForTurn: Remover = () => {};
  /** Whether the page waits to be seen before it loads anew. */
  #isOutdated = false;
  /** Whether what the page shows is known to be wrong by now, until a load has brought the truth. */
  #hasChanged = false;
  #isCurrent = () => false;
  #loading: Promise<void> | null = null;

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
    this.addRemover(observeLogin(() => (this.state === "toLogin" ? this.beginLoading() : this.observedLogin())));
    this.addRemover(observeLogout(() => this.observedLogout()));
    const onPageShow = () => this.onReturn();
    // Android's pages are shown anew with the app.
    const onForeground = () => isIOS() && this.page.isShown && this.onReturn();
    this.addRemover(this.page.observe({ onPageShow, onForeground }));
  }

  /** The user is back on the page, be it with the whole app. */
  protected onReturn(): void {
    const isOfAnotherDay = this.isOfTheDay && this.#dayLoaded !== "" && this.#dayLoaded !== plainDay(Date.now());
    const isOfAnotherVisit = this.isOfTheVisit && this.state !== "onLoading";
    if (this.#isOutdated || isOfAnotherDay || isOfAnotherVisit) this.renew();
  }

  /**
   * Whether the page shows how things stand, as far as the module knows: it isn't being loaded anew, and the server was
   * told of no change since.
   */
  get isCurrent(): boolean {
    return this.#isCurrent();
  }

  /** Loads the page if need be, before something is paid or added that the server may have already. False when it can't. */
  async makeCurrent(): Promise<boolean> {
    const isSameUser = watchUser();
    await unansweredChanges();
    if (!this.isCurrent) await this.onlyRequest();
    if (!isSameUser()) throw new Dropped();
    return this.isCurrent;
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

  /** Loads while the page keeps showing what it shows, and settles when the newest load has ended: that one counts. */
  async onlyRequest(): Promise<void> {
    await this.load(RefreshType.silent);
    while (this.#loading) await this.#loading;
  }

  /**
   * Loads anew because something has changed elsewhere: behind what is on the screen, if there is anything, and only once
   * the user sees the page.
   */
  renew(): void {
    this.#isOutdated = !this.page.isInView;
    const showsAnswer = this.state === "onNormal" || this.state === "onEmpty";
    if (!this.#isOutdated) void (showsAnswer ? this.onlyRequest() : this.beginLoading());
  }

  protected async load(refreshType: RefreshType): Promise<void> {
    const loading = this.#load(refreshType);
    this.#loading = loading;
    await loading;
    if (this.#loading === loading) this.#loading = null;
  }

  async #load(refreshType: RefreshType): Promise<void> {
    if (!this.page.isAlive) return; // a change may have closed it
    this.refreshType = refreshType;
    const isNewest = this.beginLoad(pageLoad);
    const askedAt = Date.now() - clockDifference; // by the server's clock
    this.#isCurrent = () => false;
    try {
      const answer = await this.onRequest(refreshType);
      if (!isNewest()) return;
      this.#isCurrent = watchChanges();
      this.#hasChanged = false;
      this.#dayLoaded = plainDay(askedAt);
      this.onPageSuccess(answer);
      this.#waitForTurn(askedAt);
      // The server may have answered before it has done what is still under way.
      void unansweredChanges()?.then(() => isNewest() && this.renew());
    } catch (error) {
      if (!isNewest()) return;
      this.#isOutdated ||= refreshType === RefreshType.silent; // the user who comes back isn't to find the old state
      await this.onError(error);
    }
  }

  /** When the server has something else to tell although nobody has done anything, in ms since the epoch; else null. */
  protected nextTurn(since: number): number | null {
    return this.isOfTheDay ? new Date(since).setHours(24, 0, 0, 0) : null;
  }

  #waitForTurn(since: number): void {
    this.#stopWaitingForTurn();
    const turn = this.nextTurn(since);
    if (turn === null) return;
    const takeTurn = () => {
      noteChange(); // what stands beside the page's data has turned, too
      this.renew();
      this.#waitForTurn(Date.now()); // should this answer be lost, the next turn comes all the same
    };
    this.#stopWaitingForTurn = this.addTimeout(takeTurn, turn - Date.now() + clockDifference);
  }

  /**
   * Has the server change what the page shows. The page is covered until it shows what has come of it, also when the
   * answer was lost: the server may have done it, and nothing is offered again before that is known.
   */
  async changeAndReload(request: () => Promise<unknown>, texts: SaveTexts = {}): Promise<SaveOutcome> {
    const changeAndLoad = async () => {
      try {
        await request();
      } finally {
        await this.reloadChanged();
      }
    };
    return saveAndTell(changeAndLoad, this.page, { done: "", ...texts, isCovered: true });
  }

  /** Loads what is known to have changed. When that fails, the old state goes: it would go on offering what it did. */
  reloadChanged(): Promise<void> {
    this.#hasChanged = true;
    return this.onlyRequest();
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

  /**
   * Says what went wrong. Content that is on the screen stays there, unless a first load was to replace it; that there is
   * none can't be said any more.
   */
  protected async onError(error: unknown): Promise<void> {
    this.toastMsg(this.messageOf(error));
    reportError(error);
    if (this.state === "onNormal" && !this.#hasChanged) return;
    this.replaceData(null);
    this.state = hasConnection() ? "onServiceError" : "onNetWorkError";
  }

  /** Every change of the data passes here, so that an override can take leave of the old. */
  protected replaceData(data: D | null): void {
    this.data = data;
  }

  /**
   * What to tell the user about a failed load; nothing for an empty text. The error page, the end of the list or the rows
   * that stay say enough; but a pull or a choice would leave no trace.
   */
  protected messageOf(error: unknown): string {
    const isAskedFor = this.refreshType === RefreshType.pullDown || this.refreshType === RefreshType.choice;
    if (isAskedFor) return userMessageOf(error);
    return this.tellsRefusals ? ownWordsOf(error) : "";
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
    const isLoggedIn = await toLogin(this.page);
    if (isLoggedIn && this.state === "toLogin") this.beginLoading();
  }

  /** Runs the action for a user who is logged in, and leads any other to the login. */
  async afterLoginDoAction(action: () => unknown): Promise<void> {
    if (await isLogin()) await action();
    else await this.toLogin();
  }

  /** Another user is here, or the first one: some of what the page shows may be his. */
  protected observedLogin(): void {
    if (this.state !== "onLoading") this.renew();
  }

  /** Nothing of the last user stays to be seen. */
  protected observedLogout(): void {
    this.replaceData(null);
    this.state = "onLoading";
    this.renew();
  }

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

import { createContext } from "preact";
import { useContext, useEffect, useRef } from "preact/hooks";
import type { Remover } from "./change_notifier";
import { isAndroid } from "./device";
import { reportError } from "./errors";
import { MethodChannel } from "./method_channel";
import { Overlay } from "./overlay";

export const pageContainerChannel = new MethodChannel("page_container");

/** A host that hasn't closed a page by then never will: the user can ask again. */
const popTime = 5000;

/** A host that hasn't covered the page by then with what was asked for never will, in ms. */
const coverTime = 4000;
const untilAnswered = Number.POSITIVE_INFINITY;

/** What happens to a page from outside; each part is optional. */
interface PageObserver {
  onPageShow?(): void;
  onPageHide?(): void;
  onForeground?(): void;
  onBackground?(): void;
}

/**
 * From where something is opened: a screen of the host, a page, a dialog, a notice. It comes only while its opener is in
 * view, since whoever has left has gone on. A screen that the host lays over the page for the page's own sake isn't a
 * way to leave it: the user comes back, and what he waits for comes then.
 */
export interface Opener {
  readonly isInView: boolean;
  /** Whether the user is on such a screen; settles when he is back, or never will be. */
  comesBack(): Promise<boolean>;
  /**
   * Asks the host for something that covers the page, in the words of `what`. Slow phones need seconds for it: until the
   * page is covered, whoever asks for the same shares the answer. `isForPage` tells of such a screen. The host may answer
   * for it before it comes, or once the user is back.
   */
  askOnce<T>(what: string, ask: () => Promise<T>, options?: { isForPage: boolean }): Promise<T>;
}

/**
 * In place of the page, for what the user has asked for beyond his visit and finds wherever he is by then: the page after
 * a payment, or that something he has written could not be saved.
 */
export const anywhere: Opener = {
  isInView: true,
  comesBack: async () => true,
  askOnce: (_, ask) => ask(),
};

/** Everything around one opened page. Who holds it can tell whether the page still lives, and put layers over it. */
export class PageContext implements Opener {
  readonly overlay = new Overlay();
  isAlive = true;
  isShown = true;
  /** Until when a screen of the host may cover the page for its own sake, in ms since 1970. */
  #coverIsDueUntil = 0;
  #returnCount = 0;
  #isAway = false;
  #isLeftWithApp = false;
  #returnWaiters: ((isBack: boolean) => void)[] = [];
  readonly #observers = new Set<PageObserver>();
  readonly #backHandlers = new Set<() => boolean>();
  #popping: Promise<boolean> | null = null;
  /** What the host was asked to cover the page with, and hasn't yet. */
  readonly #asked = new Map<string, Promise<unknown>>();

  constructor(
    readonly uniqueId: string,
    readonly name: string,
    readonly pageArguments: unknown,
  ) {}

  observe(observer: PageObserver): Remover {
    this.#observers.add(observer);
    return () => this.#observers.delete(observer);
  }

  get isInView(): boolean {
    return this.isAlive && this.isShown;
  }

  comesBack(): Promise<boolean> {
    if (!this.#isAway) return Promise.resolve(this.isInView);
    return new Promise((resolve) => this.#returnWaiters.push(resolve));
  }

  askOnce<T>(what: string, ask: () => Promise<T>, { isForPage = false } = {}): Promise<T> {
    const earlier = this.#asked.get(what);
    if (earlier) return earlier as Promise<T>;
    const countBefore = this.#returnCount;
    this.#coverIsDueUntil = isForPage ? untilAnswered : 0; // what is asked for last covers the page
    const answer = ask();
    this.#asked.set(what, answer);
    const end = () => {
      if (this.#asked.get(what) === answer) this.#asked.delete(what);
    };
    const endScreen = () => {
      end();
      const isBack = this.#returnCount > countBefore;
      if (this.#coverIsDueUntil === untilAnswered) this.#coverIsDueUntil = isBack ? 0 : Date.now() + coverTime;
    };
    if (isForPage) answer.then(endScreen, endScreen);
    else answer.catch(end);
    setTimeout(end, coverTime);
    return answer;
  }

  /** The page is gone, with all that lies over it. */
  end(): void {
    this.isAlive = false;
    this.#endAbsence();
    this.overlay.closeAll();
  }

  #endAbsence(): void {
    this.#isAway = false;
    this.#returnCount++;
    if (this.#coverIsDueUntil !== untilAnswered) this.#coverIsDueUntil = 0;
    for (const resolve of this.#returnWaiters.splice(0)) resolve(this.isInView);
  }

  tell(event: keyof PageObserver): void {
    if (event === "onPageHide") {
      this.isShown = false;
      this.#asked.clear();
      this.#isAway = Date.now() < this.#coverIsDueUntil;
    }
    if (event === "onPageShow") {
      this.isShown = true;
      this.#endAbsence();
    }
    this.#tellObservers(event);
    this.#followApp(event);
  }

  /**
   * To an Android page the app's return is its own: it is shown again, once. Hosts tell of it by `foreground`, and some
   * by `show` as well.
   */
  #followApp(event: keyof PageObserver): void {
    const wasLeftWithApp = this.#isLeftWithApp;
    this.#isLeftWithApp = event === "onBackground" && this.isShown;
    if (this.#isLeftWithApp) this.#asked.clear(); // another app covers the page
    if (event !== "onForeground" || !wasLeftWithApp) return;
    if (isAndroid()) this.tell("onPageShow");
    else this.#endAbsence();
  }

  #tellObservers(event: keyof PageObserver): void {
    for (const observer of [...this.#observers]) {
      try {
        observer[event]?.();
      } catch (error) {
        reportError(error);
      }
    }
  }

  /** Lets a page take the system's back action: the handler answers whether it did. The latest is asked first. */
  handleBack(handler: () => boolean): Remover {
    this.#backHandlers.add(handler);
    return () => this.#backHandlers.delete(handler);
  }

  /** The system's back action: a layer takes it, else the page, else the page closes. */
  back(): void {
    if (this.overlay.back()) return;
    if ([...this.#backHandlers].reverse().some(takesBack)) return;
    void this.pop();
  }

  /** Whether the page itself has something to say when the user goes back. */
  get takesBack(): boolean {
    return this.#backHandlers.size > 0;
  }

  /**
   * Asks the host to close this page; the arguments are its result for whoever opened it. While the host is at it,
   * further calls ask for nothing.
   */
  pop(pageResult: Record<string, unknown> = {}): Promise<boolean> {
    if (!this.isAlive) return Promise.resolve(true); // a host might close the page that is on top now
    this.#popping ??= pageContainerChannel
      .invoke("pop", { uniqueId: this.uniqueId, arguments: { animated: true, ...pageResult } }, { timeout: popTime })
      .then((isClosed) => isClosed === true)
      .finally(() => {
        this.#popping = null;
      });
    return this.#popping;
  }
}

/** A page whose handler fails can still be left. */
function takesBack(handler: () => boolean): boolean {
  try {
    return handler();
  } catch (error) {
    reportError(error);
    return false;
  }
}

const Context = createContext<PageContext | null>(null);
export const PageContextProvider = Context.Provider;

export function usePageContext(): PageContext {
  const context = useContext(Context);
  if (!context) throw new Error("There is no page around this view");
  return context;
}

/** Follows the page's visibility for the life of the calling view; the latest observer, if there is one, is told. */
export function usePageObserver(observer?: PageObserver | null): void {
  const page = usePageContext();
  const latest = useRef<PageObserver>({}).current;
  Object.assign(latest, observer);
  const isObserving = Boolean(observer);
  useEffect(() => (isObserving ? page.observe(latest) : undefined), [page, isObserving]);
}

/** Takes the system's back action for the life of the calling view. */
export function useBackHandler(handler: () => boolean): void {
  const page = usePageContext();
  const latest = useRef(handler);
  latest.current = handler;
  useEffect(() => page.handleBack(() => latest.current()), [page]);
}

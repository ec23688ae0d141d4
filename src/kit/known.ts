import { observeLogout } from "#bridge/login_events";
import { observeChanges, watchChanges } from "#http/server_state";
import { type Remover, useNotifier } from "#platform/change_notifier";
import { isIOS } from "#platform/device";
import { Dropped, reportError } from "#platform/errors";
import type { PageContext } from "#platform/page_context";
import { useOwned } from "#platform/provide";
import { aMoment } from "#platform/time";
import { UKSafeChangeNotifier } from "./safe_change_notifier";

/** How often a fact whose answer was lost is asked for again by itself; each further time waits four times as long. */
const mostRetries = 3;

/**
 * A fact that server or host tells, and that is shown beside a page's main content: coins, settings, whether a user is
 * logged in. It is known once for all that show it, so that a page which opens has it at once. The newest answer counts, a
 * lost one is asked for again, and a logout ends it.
 */
export class Known<T> extends UKSafeChangeNotifier {
  /** Undefined until it is known. */
  value: T | undefined;
  /** Whether it isn't known because the last answer was lost, or refused. */
  hasFailed = false;
  #lastQuestion = 0;
  #lastAnswer = 0;
  #isCurrent = () => false;
  #asking: Promise<T> | null = null;
  #stopWaiting: Remover = () => {};
  /** The pages that show it, each as often as it does. */
  readonly #pages: PageContext[] = [];
  readonly #isLasting: boolean;

  /**
   * One that isn't the user's outlasts him, and what the module changes for him. A lasting one is the same until the module
   * itself changes it.
   */
  constructor(
    private readonly ask: () => Promise<T>,
    { isOfUser = true, isLasting = false } = {},
  ) {
    super();
    this.#isLasting = isLasting;
    if (!isOfUser) return;
    const renew = () => this.#refreshIn(0); // one change may be told several times in a row
    const begin = () => {
      this.forget();
      renew();
    };
    for (const remover of [observeLogout(begin), observeChanges(renew)]) this.addRemover(remover);
  }

  /**
   * Asks now, in any case: before something is refused because of it, or because a larger request brings it along. Throws
   * when that can't be known; it is asked for again while a page shows it.
   */
  load(ask = this.ask, retry = 0): Promise<T> {
    this.#stopWaiting();
    const asking = this.#ask(ask, retry).finally(() => {
      if (this.#asking === asking) this.#asking = null;
    });
    this.#asking = asking;
    return asking;
  }

  async #ask(ask: () => Promise<T>, retry: number): Promise<T> {
    const take = this.expect();
    const question = this.#lastQuestion;
    try {
      const value = await ask();
      take(value);
      return this.value === undefined ? value : this.value; // somebody may know better
    } catch (error) {
      const isLost = !(error instanceof Dropped);
      if (question === this.#lastQuestion) this.#setFailed(isLost);
      if (isLost && retry < mostRetries) this.#refreshIn(aMoment * 4 ** retry, retry + 1);
      throw error;
    }
  }

  /** What holds as far as the module knows: asks only if the server was told of a change since the last answer. */
  async current(): Promise<T> {
    if (this.#asking) return this.#asking;
    return this.value === undefined || !this.#isCurrent() ? this.load() : this.value;
  }

  /** Asks behind what is known. Settles when the answer is there, or lost. */
  refresh(retry = 0): Promise<unknown> {
    return this.load(this.ask, retry).catch(reportError);
  }

  #refreshIn(milliseconds: number, retry = 0): void {
    this.#stopWaiting();
    this.#stopWaiting = this.addTimeout(() => this.#isWanted && this.refresh(retry), milliseconds);
  }

  /**
   * For whoever learns it in another way, such as by a larger request. To be called before that is sent; the function takes
   * the answer, unless somebody knows better by then.
   */
  expect(): (value: T) => void {
    const question = ++this.#lastQuestion;
    return (value) => {
      if (question < this.#lastAnswer || this.isDisposed) return;
      this.#lastAnswer = question;
      this.value = value;
      this.#isCurrent = watchChanges();
      this.#setFailed(false);
    };
  }

  /** Takes what has just become true. */
  set(value: T): void {
    this.expect()(value);
  }

  forget(): void {
    this.#lastAnswer = ++this.#lastQuestion;
    this.#asking = null;
    this.value = undefined;
    this.#setFailed(false);
  }

  /**
   * Keeps it true while a page shows it: whatever may have changed it, it is asked for once the user sees the page. At
   * first the page may have asked for it already, by a larger request.
   */
  follow(page: PageContext, { isAsked = this.#asking !== null } = {}): Remover {
    this.#pages.push(page);
    if (!isAsked) void this.refresh();
    const onPageShow = () => this.#isWanted && this.refresh();
    const onForeground = () => isIOS() && onPageShow(); // Android's pages are shown anew with the app
    const stopObserving = page.observe({ onPageShow, onForeground });
    return () => {
      stopObserving();
      this.#pages.splice(this.#pages.indexOf(page), 1);
    };
  }

  /** Whether a page is seen that shows it, and it may be another one by now. */
  get #isWanted(): boolean {
    const isSettled = this.#isLasting && this.value !== undefined && this.#lastAnswer === this.#lastQuestion;
    return !isSettled && this.#pages.some(({ isInView }) => isInView);
  }

  #setFailed(hasFailed: boolean): void {
    this.hasFailed = hasFailed && this.value === undefined;
    this.safetyNotifyListeners();
  }
}

/** Shows a fact, and keeps it true for as long as the calling view is there. */
export function useKnown<T>(known: Known<T>): Known<T> {
  useOwned((page) => ({ dispose: known.follow(page) }));
  return useNotifier(known);
}

/** Shows a fact that the page follows. */
export function useFact<T>(known: Known<T>): T | undefined {
  return useNotifier(known, ({ value }) => value);
}

/** Whether something is so, for views to which what can't be learnt is a no. Undefined until there is an answer. */
export function useAnswer<T extends boolean | undefined>(known: Known<T>): boolean | undefined {
  const { value, hasFailed } = useNotifier(known);
  return value ?? (hasFailed ? false : undefined);
}

/** For an answer that may say nothing of a fact: then what is known stays, and nobody asks again for it. */
export async function told<T>(answer: Promise<T | null>): Promise<T> {
  const value = await answer;
  if (value === null) throw new Dropped();
  return value;
}

import { observeLogout } from "#bridge/login_events";
import { RequestError } from "#http/request_error";
import { changeForSure, watchUser } from "#http/server_state";
import type { Known } from "#kit/known";
import type { Remover } from "#platform/change_notifier";
import { Dropped, reportError } from "#platform/errors";
import type { PageContext } from "#platform/page_context";

interface VideoTask {
  /** How many of today's videos have paid. */
  finishCnt: number | null;
}

interface Payment<Task> {
  /** Has the server pay for a video; the coins that it names, if it does. */
  claim: () => Promise<number | null>;
  /** The coins for each video, as far as the task itself tells. */
  rewardOf: (task: Task) => number;
}

/** How often a claim is sent of which the server says that it didn't count. */
const tries = 3;

/**
 * Has the server pay for the watched videos of a task, whichever page has shown them. Each video is a claim of its own,
 * and they go out in turn. While nobody can tell whether one has counted it stays due: once the user is back on a page
 * that shows the task it is looked up, and made again if need be.
 */
export class VideoClaims<T, Task extends VideoTask> {
  /** The claims that are under way, or were lost: who watches a further video waits for his own. */
  #due = 0;
  /** How many videos had paid before the claim that is under way, or in doubt. */
  #countBefore: number | null = null;
  #last: Promise<unknown> = Promise.resolve();

  constructor(
    private readonly known: Known<T>,
    private readonly taskIn: (value: T) => Task | null,
    private readonly payment: Payment<Task>,
  ) {
    observeLogout(() => {
      this.#due = 0;
      this.#countBefore = null;
    });
  }

  /** Claims what is still due, now and whenever the user is back on the page. */
  follow(page: PageContext, onPaid: (coins: number) => unknown): Remover {
    const claimAgain = () => {
      if (this.#due === 0 || !page.isInView) return;
      this.#claimInTurn(0).then((coins) => coins !== null && onPaid(coins), reportError);
    };
    claimAgain();
    return page.observe({ onPageShow: claimAgain, onForeground: claimAgain });
  }

  /** For a video that was just watched to its end. Gives the coins that it has brought, with those of earlier ones. */
  claim(): Promise<number | null> {
    return this.#claimInTurn(1);
  }

  #claimInTurn(watched: number): Promise<number | null> {
    const isSameUser = watchUser();
    const work = this.#last.then(() => {
      if (!isSameUser()) throw new Dropped();
      this.#due += watched;
      return this.#claimAll();
    });
    this.#last = work.catch(() => {});
    return work;
  }

  async #claimAll(): Promise<number | null> {
    let coins: number | null = null;
    while (this.#due > 0) {
      try {
        coins = (await this.#claimNext()) + (coins ?? 0);
      } catch (error) {
        if (coins === null) throw error;
        reportError(error);
        break; // the user hears of what he has got
      }
    }
    return coins;
  }

  async #claimNext(): Promise<number> {
    const isInDoubt = this.#countBefore !== null;
    this.#countBefore ??= this.#count;
    const hasCounted = async () => {
      await this.known.load();
      return this.#count !== this.#countBefore;
    };
    const claim = () =>
      this.payment.claim().catch((error) => {
        if (error instanceof RequestError && error.isRefusal) this.#end();
        throw error;
      });
    const coins = isInDoubt && (await hasCounted()) ? null : await changeForSure(claim, hasCounted, { tries });
    const task = this.#task;
    if (task && this.#count === this.#countBefore) task.finishCnt = this.#count + 1; // until the server's own count is there
    this.#end();
    this.known.safetyNotifyListeners();
    return coins ?? (task ? this.payment.rewardOf(task) : 0);
  }

  #end(): void {
    this.#due--;
    this.#countBefore = null;
  }

  get #task(): Task | null {
    return this.known.value === undefined ? null : this.taskIn(this.known.value);
  }

  get #count(): number {
    return this.#task?.finishCnt ?? 0;
  }
}

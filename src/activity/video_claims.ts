import { observeLogout, watchUser } from "#bridge/login_events";
import { RequestError } from "#http/request_error";
import { changeForSure } from "#http/server_state";
import type { Known } from "#kit/known";
import type { Remover } from "#platform/change_notifier";
import { Dropped, reportError } from "#platform/errors";
import type { PageContext } from "#platform/page_context";

interface VideoTask {
  /** Tells of today's videos. */
  known: Pick<Known<unknown>, "load" | "safetyNotifyListeners">;
  /** Finds how many of them have paid in what is known. */
  counts: () => { finishCnt: number | null } | null | undefined;
  /** Has the server pay for a video; the coins that it names, if it does. */
  claim: () => Promise<number | null>;
  /** The coins for each video, as far as is known. */
  reward: () => number;
}

/** How often a claim is sent of which the server says that it didn't count. */
const tries = 3;

/**
 * Has the server pay for the watched videos of a task, whichever page has shown them. Each video is a claim of its own,
 * and they go out in turn. While nobody can tell whether one has counted it stays due: once the user is back on a page
 * that shows the task it is looked up, and made again if need be.
 */
export class VideoClaims {
  /** The claims that are under way, or were lost: who watches a further video waits for his own. */
  #due = 0;
  /** How many videos had paid before the claim that is under way, or in doubt. */
  #countBefore: number | null = null;
  #last: Promise<unknown> = Promise.resolve();

  constructor(private readonly task: VideoTask) {
    observeLogout(() => {
      this.#due = 0;
      this.#countBefore = null;
    });
  }

  /** Claims what is still due, now and whenever the user is back on the page. */
  follow(page: PageContext, onPaid: (coins: number) => unknown): Remover {
    const claimAgain = () => {
      if (this.#due === 0 || !page.isInView) return;
      this.claim(0).then((coins) => coins !== null && onPaid(coins), reportError);
    };
    claimAgain();
    return page.observe({ onPageShow: claimAgain, onForeground: claimAgain });
  }

  /** For a video that was just watched to its end. Gives the coins that it has brought, with those of earlier ones. */
  claim(watched = 1): Promise<number | null> {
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
    if (this.#due === 0) return null;
    const coins = await this.#claimNext();
    const more = await this.#claimAll().catch(reportError); // else the user wouldn't hear of what he has got
    return coins + (more ?? 0);
  }

  async #claimNext(): Promise<number> {
    const { known, counts, claim, reward } = this.task;
    const count = () => counts()?.finishCnt ?? 0;
    const isInDoubt = this.#countBefore !== null;
    this.#countBefore ??= count();
    const hasCounted = async () => {
      await known.load();
      if (this.#countBefore === null) throw new Dropped(); // by a logout
      // A new day has begun. What it has counted can only be a claim that has just gone out.
      if (count() < this.#countBefore) this.#countBefore = isInDoubt ? count() : 0;
      return count() > this.#countBefore;
    };
    const send = () =>
      claim().catch((error) => {
        if (error instanceof RequestError && error.isRefusal) this.#end();
        throw error;
      });
    const coins = isInDoubt && (await hasCounted()) ? null : await changeForSure(send, hasCounted, { tries });
    const shown = counts();
    if (shown && count() === this.#countBefore) shown.finishCnt = count() + 1; // until the server's own count is there
    this.#end();
    known.safetyNotifyListeners();
    return coins ?? reward();
  }

  #end(): void {
    this.#due--;
    this.#countBefore = null;
  }
}

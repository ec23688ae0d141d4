import type { AdDetailBean } from "#bridge/ad_detail";
import { AdManager } from "#bridge/media_plugins";
import type { PageContext } from "#platform/page_context";

/** An advertisement that hasn't covered the page by then never will, in ms. */
const startTime = 30_000;
/** How long the host has for its answer once the user is back, in ms. */
const answerTime = 3000;

/** Shows on the page that the work is under way. Gives nothing to a user who doesn't wait for it. */
type Cover = <T>(work: () => Promise<T>) => Promise<T | undefined>;

/** Shows a page's paid videos, one at a time. */
export class PaidVideoPlayer {
  #isBusy = false;

  constructor(
    private readonly page: PageContext,
    private readonly cover: Cover,
  ) {}

  /**
   * Whether the user watched the video to its end, else perhaps why not. It counts however late the host says so, but a
   * host that says nothing keeps nobody from the next video. Null when one is on its way already, or no longer wanted.
   */
  async play(fetchAd: () => Promise<AdDetailBean>): Promise<{ isWatched: boolean; msg: string } | null> {
    if (this.#isBusy) return null;
    this.#isBusy = true;
    const end = () => {
      this.#isBusy = false;
    };
    const ad = await this.cover(fetchAd).catch((error) => {
      end();
      throw error;
    });
    if (!ad) {
      end();
      return null;
    }
    const outcome = AdManager.starVideoTask(this.page, ad);
    const isOver = Promise.race([outcome, hostGivesUp(this.page)]).then(end, end);
    void this.cover(() => isOver); // whoever leaves it gets the video nevertheless
    return outcome;
  }
}

/** Settles when the host will hardly answer any more. */
function hostGivesUp(page: PageContext): Promise<void> {
  return new Promise((resolve) => {
    const settle = () => {
      stopObserving();
      resolve();
    };
    let timer = setTimeout(settle, startTime);
    const stopObserving = page.observe({
      onPageHide: () => clearTimeout(timer),
      onPageShow: () => {
        clearTimeout(timer);
        timer = setTimeout(settle, answerTime);
      },
    });
  });
}

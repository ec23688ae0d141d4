import { AdManager } from "#bridge/media_plugins";
import type { AdDetailBean } from "#json/shared_records";
import type { PageContext } from "#platform/page_context";
import { AdLoadingHUD } from "./ad_loading_hud";

/** No advertisement is that long: a host that hasn't answered by then leaves the way free for another one. */
const longestVideo = 120_000;

/** Shows the page's paid videos, one at a time. */
export class VideoPlayer {
  #playing: symbol | null = null;

  constructor(private readonly page: PageContext) {}

  /**
   * Whether the user watched the video to its end, else perhaps why not. Null when none was shown: another one is on
   * its way, or the user has left the page before it came.
   */
  async play(fetchAd: () => Promise<AdDetailBean>): Promise<{ isWatched: boolean; msg: string } | null> {
    if (this.#playing) return null;
    const video = Symbol();
    this.#playing = video;
    const hud = AdLoadingHUD.show(this.page);
    const end = () => {
      hud.close();
      if (this.#playing === video) this.#playing = null;
    };
    const timer = setTimeout(end, longestVideo);
    try {
      const ad = await fetchAd();
      return this.page.isAlive ? await AdManager.starVideoTask(this.page, ad) : null;
    } finally {
      clearTimeout(timer);
      end();
    }
  }
}

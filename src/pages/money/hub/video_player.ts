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

  /** Whether the user watched the video to its end, else perhaps why not. Null when another one is on its way. */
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
      return await AdManager.starVideoTask(await fetchAd());
    } finally {
      clearTimeout(timer);
      end();
    }
  }
}

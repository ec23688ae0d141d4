import type { Layer } from "#platform/overlay";
import type { PageContext } from "#platform/page_context";
import { AssetImage } from "./asset_image";
import { UKBaseConfig } from "./config";
import css from "./loading_hud.module.css";

/** The latest box of the module. A newer one takes its place, so that one is seen at a time. */
let latest: Cover | null = null;

/** A box over a page while something is under way there. */
class Cover {
  #layer: Layer | null = null;

  constructor(private readonly page: PageContext | null | undefined) {
    if (page?.isAlive) this.show();
  }

  show(): void {
    if (latest) latest.#hide();
    latest = this;
    this.#layer = this.page?.overlay.open(() => <LoadingBox />, { back: "close" }) ?? null;
  }

  /** Whether the user has gone back out of it: what comes then isn't waited for. */
  get isLeft(): boolean {
    return this.#layer?.isOpen === false;
  }

  #hide(): void {
    if (this.isLeft) return; // and stays so
    const layer = this.#layer;
    this.#layer = null;
    layer?.close();
  }

  end = (): void => {
    this.#hide();
    if (latest === this) latest = null;
  };

  comeBack(): void {
    if (this.isLeft && this.page?.isInView) this.show();
  }
}

/** Covers the page while a request runs. There is one box at a time in the whole module. */
export const UKLoadingHUD = {
  /**
   * The returned function takes it away, and leaves one alone that others have shown since. It has no time limit:
   * call that function however the request ends. The user can leave it by going back; the request goes on.
   */
  show(page: PageContext | null | undefined): () => void {
    return new Cover(page).end;
  },

  /**
   * Covers the page until the work has settled. What it has brought goes to `next`, which shows, opens or pays for what
   * somebody who waits has asked for: it runs only for a user who is still there. Whoever has left the box gets undefined.
   * All that the data need, such as loading them anew, is part of the work.
   */
  async during<T, R>(
    page: PageContext,
    work: () => Promise<T>,
    next: (result: T) => R,
  ): Promise<Awaited<R> | undefined> {
    const cover = new Cover(page);
    const result = await page.overlay.during(work).finally(cover.end);
    return cover.isLeft ? undefined : await next(result);
  },

  /** For a second tap on what is still under way: the box that the user has left covers the page again. */
  bringBack(): void {
    latest?.comeBack();
  },
};

function LoadingBox() {
  return (
    <div class={css.center}>
      <div class={css.box} style={{ backgroundImage: `url("${UKBaseConfig.hudLoadingBackgroundImage}")` }}>
        <AssetImage name={UKBaseConfig.hudLoadingImage} />
      </div>
    </div>
  );
}

import type { Layer } from "#platform/overlay";
import type { PageContext } from "#platform/page_context";
import { AssetImage, assetUrl } from "./asset_image";
import { UKBaseConfig } from "./config";
import css from "./loading_hud.module.css";

let shown: Layer | null = null;

/** Covers the page while a request runs. There is one at a time in the whole module. */
export const UKLoadingHUD = {
  /**
   * The returned function takes it away, and leaves one alone that others have shown since. It has no time limit:
   * call that function however the request ends. The user can leave it by going back; the request goes on.
   */
  show(page: PageContext | null | undefined): () => void {
    shown?.close();
    const layer = page?.isAlive ? page.overlay.open(() => <LoadingBox />, { back: "close" }) : null;
    shown = layer;
    return () => layer?.close();
  },

  /** Covers the page until the work has settled. */
  async during<T>(page: PageContext | null | undefined, work: () => Promise<T>): Promise<T> {
    const hide = UKLoadingHUD.show(page);
    try {
      return await work();
    } finally {
      hide();
    }
  },
};

function LoadingBox() {
  return (
    <div class={css.center}>
      <div class={css.box} style={{ backgroundImage: `url("${assetUrl(UKBaseConfig.hudLoadingBackgroundImage)}")` }}>
        <AssetImage name={UKBaseConfig.hudLoadingImage} />
      </div>
    </div>
  );
}

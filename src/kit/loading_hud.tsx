import type { Layer } from "../platform/overlay";
import type { PageContext } from "../platform/page_context";
import { AssetImage, assetUrl } from "./asset_image";
import { UKBaseConfig } from "./config";
import css from "./loading_hud.module.css";

let shown: Layer | null = null;

/**
 * Covers the page while a request runs. There is one at a time in the whole module, and it has no time limit:
 * whoever shows it dismisses it, however the request ends.
 */
export const UKLoadingHUD = {
  show(page: PageContext | null | undefined): void {
    this.dismiss();
    if (page?.isAlive) shown = page.overlay.open(() => <LoadingBox />);
  },

  dismiss(): void {
    shown?.close();
    shown = null;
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

import { AssetImage } from "#kit/asset_image";
import type { Layer } from "#platform/overlay";
import type { PageContext } from "#platform/page_context";
import css from "./ad_loading_hud.module.css";

/** Says that a paid video is about to come; the page around it stays usable. */
export const AdLoadingHUD = {
  show: (page: PageContext): Layer =>
    page.overlay.open(
      () => (
        <div class={css.center}>
          <div class={css.box}>
            <AssetImage name="images/makeMoney/common_gold_spin.gif" class={css.coin} />
            观看完整视频，领取奖励
          </div>
        </div>
      ),
      { takesTaps: false },
    ),
};

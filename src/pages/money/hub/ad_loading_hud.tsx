import { AssetImage } from "#kit/asset_image";
import type { PageContext } from "#platform/page_context";
import css from "./ad_loading_hud.module.css";

export const AdLoadingHUD = {
  /** Says that a paid video is about to come, until the work has settled. The page around it stays usable. */
  async during<T>(page: PageContext, work: () => Promise<T>): Promise<T> {
    const layer = page.overlay.open(
      () => (
        <div class={css.center}>
          <div class={css.box}>
            <AssetImage name="images/makeMoney/common_gold_spin.gif" class={css.coin} />
            观看完整视频，领取奖励
          </div>
        </div>
      ),
      { takesTaps: false },
    );
    try {
      return await work();
    } finally {
      layer.close();
    }
  },
};

import { MrvPageRouter } from "#bridge/mrv_page_router";
import closeGlyph from "#images/iconfont/58921_close.svg?raw";
import { AssetImage } from "#kit/asset_image";
import { useClose } from "#kit/dialog_util";
import { CustomIcon } from "#kit/icon";
import { du } from "#kit/screen_util";
import { usePageContext } from "#platform/page_context";
import css from "./raffle_dialogs.module.css";

/** Tells that a draw costs more coins than the user has, and leads to where they are earned. */
export function CoinNotEnoughDialog() {
  const page = usePageContext();
  const close = useClose();
  const earnCoins = () => {
    void MrvPageRouter.open(page, "USER_ZELVO_PAGE");
    close();
  };
  return (
    <section class={css.notEnough}>
      <AssetImage name="images/coin_mall/coin_not_enough_dialog_top_icon.webp" class={css.mascot} />
      <div class={css.card}>
        <button type="button" class={css.close} aria-label="关闭" onClick={() => close()}>
          <CustomIcon glyph={closeGlyph} size={du(16)} color="black" />
        </button>
        <h2>啊哦，金币不足</h2>
        <button type="button" class={css.button} onClick={earnCoins}>
          去赚金币
        </button>
      </div>
    </section>
  );
}

import type { ComponentChildren } from "preact";
import buttonPicture from "#images/makeMoney/make_money_pop_sign_success_btn_bg.svg?inline";
import ribbonPicture from "#images/makeMoney/make_money_pop_sign_success_coin_new.svg?inline";
import { AssetImage } from "#kit/asset_image";
import { BtnAnimateTypeCWidget } from "#kit/btn_animate_type_c_widget";
import { useClose } from "#kit/dialog_util";
import { isIOS } from "#platform/device";
import { TrackerContainer } from "#tracking/tracker_container";
import type { TrackerEventOptions } from "#tracking/tracker_event";
import { CloseButton } from "./close_button";
import css from "./common_success_dialog.module.css";

interface Props {
  title: string;
  buttonText: string;
  buttonEvent?: TrackerEventOptions;
  closeEvent?: TrackerEventOptions;
  /** What the dialog closes with at a tap on its button. */
  result?: unknown;
  children: ComponentChildren;
}

const buttonGround = { backgroundImage: `url("${buttonPicture}")` };
const ribbonGround = { backgroundImage: `url("${ribbonPicture}")` };

/** The frame of all notices of coins that the user has just got. */
export function CommonSuccessDialog({ title, buttonText, buttonEvent, closeEvent, result, children }: Props) {
  const close = useClose();
  return (
    <div class={css.dialog}>
      <AssetImage name="images/makeMoney/make_money_pop_watch_video_success_top_bg.png" class={css.rays} />
      <div class={css.card}>
        <CloseButton place="inside" event={closeEvent} />
        {children}
        <BtnAnimateTypeCWidget>
          <TrackerContainer event={buttonEvent} onTap={() => close(result)} class={css.button} style={buttonGround}>
            {buttonText}
          </TrackerContainer>
        </BtnAnimateTypeCWidget>
        <p class={css.hint}>
          {!isIOS() && <AssetImage name="images/makeMoney/make_money_icon_wechat_pay.png" />}
          <AssetImage name="images/makeMoney/make_money_icon_alipay.png" />
          可提现至{isIOS() ? "银行卡" : "微信"}/支付宝
        </p>
      </div>
      <h2 class={css.ribbon} style={ribbonGround}>
        {title}
      </h2>
    </div>
  );
}

/** "恭喜你获得 30 金币" */
export function CoinNotice({ coins }: { coins: string | number | null }) {
  return (
    <>
      恭喜你获得
      <p class={css.coins}>
        <AssetImage name="images/makeMoney/make_money_pop_watch_video_success_coin.png" />
        <b>{coins}</b>金币
      </p>
    </>
  );
}

import bagPicture from "#images/makeMoney/make_money_newer_welfare_lottery_bag_bg.svg?inline";
import { AssetImage } from "#kit/asset_image";
import { BtnAnimateTypeCWidget } from "#kit/btn_animate_type_c_widget";
import { useClose } from "#kit/dialog_util";
import { RollText } from "#kit/roll_text";
import { du } from "#kit/screen_util";
import { TrackerContainer } from "#tracking/tracker_container";
import { CloseButton } from "./close_button";
import css from "./newcomer_dialogs.module.css";

const rollTime = 2000;

const bag = { backgroundImage: `url("${bagPicture}")` };

/** Offers a newcomer a red packet. It closes with true when the user takes it. */
export function NewerWelfareSignInPromptDialog({ amount }: { amount: string }) {
  const close = useClose();
  return (
    <div class={css.prompt}>
      <CloseButton place="above" event={{ positionId: "828019941759" }} />
      <AssetImage
        name="images/makeMoney/make_money_newer_welfare_sign_in_prompt_pop_top_bg.png"
        alt="恭喜获得新人红包"
        class={css.heading}
      />
      <div class={css.bag} style={{ ...bag, "--figures": amount.length }}>
        <RollText text={amount} rollTime={rollTime} width="var(--column)" height={du(46)} class={css.money} />元
      </div>
      <BtnAnimateTypeCWidget>
        <TrackerContainer event={{ positionId: "828019941758" }} onTap={() => close(true)} class={css.take}>
          收下红包
        </TrackerContainer>
      </BtnAnimateTypeCWidget>
    </div>
  );
}

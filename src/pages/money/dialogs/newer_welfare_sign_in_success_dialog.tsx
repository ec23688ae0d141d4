import bagPicture from "#images/makeMoney/make_money_newer_welfare_money_bag_bg.svg?inline";
import tipPicture from "#images/makeMoney/make_money_newer_welfare_money_tips_bg.svg?inline";
import cardPicture from "#images/makeMoney/make_money_newer_welfare_reward_bg.svg?inline";
import { jsonToDouble } from "#json/json_safety";
import { useClose } from "#kit/dialog_util";
import { CloseButton } from "./close_button";
import { GoldButton } from "./gold_button";
import css from "./newcomer_dialogs.module.css";

interface Props {
  /** What the sign-in has paid, in yuan. */
  money: string;
  /** From how much on the user can have it paid out. */
  targetMoney: string;
}

const backgroundOf = (picture: string) => ({ backgroundImage: `url("${picture}")` });

/** Tells a newcomer of the red packet. It closes with true when the user wants to earn the rest. */
export function NewerWelfareSignInSuccessDialog({ money, targetMoney }: Props) {
  const close = useClose();
  const balance = (jsonToDouble(targetMoney) - jsonToDouble(money)).toFixed(2);
  return (
    <div class={css.success} style={backgroundOf(cardPicture)}>
      <CloseButton place="above" />
      <h2>恭喜获得新人红包</h2>
      <p class={css.got}>
        <b>{money}</b>元
      </p>
      <div class={css.progress}>
        <div class={css.way}>
          <span class={css.tip} style={backgroundOf(tipPicture)}>
            再赚{balance}元 ，满{targetMoney}元可提现
          </span>
          <i />
        </div>
        <span class={css.money_bag} style={backgroundOf(bagPicture)}>
          {targetMoney}元
        </span>
      </div>
      <GoldButton onTap={() => close(true)} class={css.earn}>
        立即赚钱
      </GoldButton>
    </div>
  );
}

import type { ComponentChildren } from "preact";
import buttonPicture from "#images/makeMoney/make_money_bt_bg.svg?inline";
import { BtnAnimateTypeCWidget } from "#kit/btn_animate_type_c_widget";
import { UKBaseButton } from "#kit/button";
import css from "./dialogs.module.css";

interface Props {
  onTap: () => void;
  class?: string;
  children: ComponentChildren;
}

const ground = { backgroundImage: `url("${buttonPicture}")` };

/** The breathing yellow button of the page's pop-ups. */
export function GoldButton({ onTap, class: extra = "", children }: Props) {
  return (
    <BtnAnimateTypeCWidget class={extra}>
      <UKBaseButton onTap={onTap} class={css.gold_button} style={ground}>
        {children}
      </UKBaseButton>
    </BtnAnimateTypeCWidget>
  );
}

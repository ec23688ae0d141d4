import bubblePicture from "#images/apply/apply_result_success_tips_bg.svg?inline";
import { AssetImage } from "#kit/asset_image";
import { BtnAnimateTypeCWidget } from "#kit/btn_animate_type_c_widget";
import { useOpening } from "#kit/single_action";
import { useNotifier } from "#platform/change_notifier";
import { TrackedButton } from "#tracking/tracker_container";
import type { TrackerEventOptions } from "#tracking/tracker_event";
import type { ApplyResultTitleVm } from "./apply_result_title_vm";
import css from "./contact_button.module.css";

interface Props {
  title: ApplyResultTitleVm;
  event: TrackerEventOptions;
}

/** Leads to the employer in one tap. A hand beats on it, and a bubble says what the user gets by it. */
export function ContactButton({ title, event }: Props) {
  const { contact } = title;
  useNotifier(title);
  useNotifier(contact);
  const open = useOpening(() => contact.copyContactNo());
  const { button, tip } = title.texts;
  return (
    <TrackedButton event={event} onTap={open} class={css.contact}>
      {button}
      <BtnAnimateTypeCWidget class={css.hand}>
        <AssetImage name="images/apply/apply_result_gesture_icon.png" />
      </BtnAnimateTypeCWidget>
      {tip && (
        <span class={css.tip}>
          <i style={bubble} />
          {tip}
        </span>
      )}
    </TrackedButton>
  );
}

const bubble = { borderImageSource: `url("${bubblePicture}")` };

import { AssetImage } from "#kit/asset_image";
import { TrackedButton, TrackerContainer } from "#tracking/tracker_container";
import css from "./push_guide_view.module.css";
import type { GuideStep } from "./push_guides";

interface Props {
  step: GuideStep;
  /** Where the switch is that the guide leaves bright. */
  hole: DOMRect;
  onSkip: () => void;
  onConfirm: () => void;
}

const looks = {
  system: {
    star: "images/permission/push_step1_star.png",
    picture: "images/permission/push_guide_step1.png",
    text: "images/permission/push_guide_step1_desc.webp",
    description: "打开「接收消息通知」，面试、录取消息不错过",
    positionId: "815511861157",
    confirmPositionId: "",
  },
  personalized: {
    star: "images/permission/push_step2_star.png",
    picture: "images/permission/push_guide_step2.png",
    text: "images/permission/push_guide_step2_desc.webp",
    description: "打开「个性化开关」，合适的职位及时告诉你",
    positionId: "",
    confirmPositionId: "815511861158",
  },
};

/** Cards come with their words. A picture that is there is seen in any case. */
const untilLoaded = { visibility: "hidden" };

/** Darkens the page but for one switch, and says what it is good for. A tap beside the button skips it. */
export function PushGuideView({ step, hole, onSkip, onConfirm }: Props) {
  const { star, picture, text, description, positionId, confirmPositionId } = looks[step];
  const { left, top, width, height } = hole;
  return (
    <div class={css.guide} data-step={step} role="dialog" aria-label={description}>
      <div
        class={css.hole}
        style={{ left: `${left}px`, top: `${top}px`, width: `${width}px`, height: `${height}px` }}
      />
      <TrackerContainer
        class={css.content}
        style={{ paddingTop: `${top - 26}px` }}
        event={{ positionId }}
        onTap={onSkip}
      >
        <AssetImage class={css.star} name={star} />
        <AssetImage class={css.picture} name={picture} />
        <AssetImage class={css.text} name={text} alt={description} style={untilLoaded} />
        <TrackedButton
          event={{ positionId: confirmPositionId }}
          onTap={onConfirm}
          class={css.confirm}
          aria-label="立即开启"
        >
          <AssetImage name="images/permission/push_guide_step1_button.png" alt="立即开启" style={untilLoaded} />
        </TrackedButton>
      </TrackerContainer>
    </div>
  );
}

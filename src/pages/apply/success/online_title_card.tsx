/*
 * Stacks an optional hint, a countdown, a row of three steps and the contact button into one card.
 * Texts and contact come from the title object; the steps are fixed and don't follow the
 * application's state.
 */
import { AssetImage } from "#kit/asset_image";
import type { ApplyResultTitleVm } from "./apply_result_title_vm";
import { ContactButton } from "./contact_button";
import { ContactCountdown } from "./contact_countdown";
import css from "./online_title_card.module.css";
import { Ringing } from "./ringing";

/** Urges the user to contact the employer while an answer is likely. */
export function ApplyOnlineTitleNewUiWidget({ title }: { title: ApplyResultTitleVm }) {
  const { texts, contact } = title;
  return (
    <section class={css.card}>
      {texts.hint && <p class={css.hint}>{texts.hint}</p>}
      <ContactCountdown label={texts.countdown} countDowner={contact.countDowner} />
      <Steps />
      <ContactButton title={title} event={contact.getTrackerEvent()} />
    </section>
  );
}

/**
 * Drawn in this order. Each text also serves as the key of its row, so no two may be equal.
 * `isCurrent` picks the ringing picture and sets `aria-current`; where it is undefined, the
 * attribute is left out.
 */
const steps = [
  { text: "报名成功", image: "images/apply/apply_result_step_confirm_icon.png" },
  { text: "联系商家", image: "images/apply/apply_result_radia.gif", isCurrent: true },
  { text: "成功入职", image: "images/apply/apply_result_step_award_icon.png" },
];

function Steps() {
  return (
    <ol class={css.steps}>
      {steps.map(({ text, image, isCurrent }) => (
        <li key={text} aria-current={isCurrent && "step"}>
          {isCurrent ? <Ringing class={css.ringing} name={image} /> : <AssetImage name={image} />}
          {text}
        </li>
      ))}
    </ol>
  );
}

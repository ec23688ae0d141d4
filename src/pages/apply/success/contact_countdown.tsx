import { Countdown } from "#kit/countdown";
import type { CKTimeCountDowner } from "#kit/time_count_downer";
import css from "./contact_countdown.module.css";

interface Props {
  label: string;
  countDowner: CKTimeCountDowner;
}

/** Minutes, seconds and hundredths in a box each. */
export function ContactCountdown({ label, countDowner }: Props) {
  return (
    <p class={css.countdown}>
      {label}
      <Countdown of={countDowner} text={({ minute }) => minute} class={css.box} />：
      <Countdown of={countDowner} text={({ sec }) => sec} class={css.box} />：
      <Countdown of={countDowner} text={({ hundredth }) => hundredth} class={css.box} />
    </p>
  );
}

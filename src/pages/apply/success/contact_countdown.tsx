import { useState } from "preact/hooks";
import { Countdown } from "#kit/countdown";
import type { CKTimeCountDowner } from "#kit/time_count_downer";
import { useNotifier } from "#platform/change_notifier";
import css from "./contact_countdown.module.css";
import { contactStep } from "./merchant_contact";

interface Props {
  label: string;
  countDowner: CKTimeCountDowner;
}

/** Minutes, seconds and hundredths in a box each. */
export function ContactCountdown({ label, countDowner }: Props) {
  const isOver = useNotifier(countDowner, ({ isExpired }) => isExpired);
  return (
    <p class={css.countdown}>
      {label}
      <Countdown of={countDowner} text={({ minute }) => minute} class={css.box} />：
      <Countdown of={countDowner} text={({ sec }) => sec} class={css.box} />：
      <span class={css.box}>{isOver ? "00" : <RunningHundredths start={countDowner.hundredth} />}</span>
    </p>
  );
}

/** What the hundredths show, from one step of the countdown to the next, until it comes again. */
const values = Array.from({ length: 20 }, (_, index) =>
  String((300 - (index * contactStep) / 10) % 100).padStart(2, "0"),
);

/** A strip that moves behind its box: written anew, each value would have the whole page drawn. */
function RunningHundredths({ start }: { start: string }) {
  const [delay] = useState(() => -contactStep * values.indexOf(start));
  return (
    <i class={css.strip} style={{ animationDelay: `${delay}ms` }}>
      {values.join("\n")}
    </i>
  );
}

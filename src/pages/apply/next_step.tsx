import { useOpening } from "#kit/single_action";
import { TrackedButton } from "#tracking/tracker_container";
import type { TrackerEventOptions } from "#tracking/tracker_event";
import css from "./next_step.module.css";

interface Props {
  text: string;
  /** Lies at the button's corner. */
  tip?: string | null;
  event: TrackerEventOptions;
  open: () => unknown;
}

/** Leads to what is to be done now. */
export function NextStep({ text, tip, event, open }: Props) {
  const tap = useOpening(open);
  return (
    <TrackedButton event={event} onTap={tap} class={css.action}>
      {text}
      {tip && <span>{tip}</span>}
    </TrackedButton>
  );
}

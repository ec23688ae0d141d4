/*
 * Draws the tracked button that leads to the next step. The tap runs through `useOpening`, and the
 * caller's `distinctFields` go out with the button's tracking event. A tip that is null, missing
 * or empty adds no span.
 */
import type { JsonMap } from "#json/json_safety";
import { useOpening } from "#kit/single_action";
import { TrackedButton } from "#tracking/tracker_container";
import css from "./next_step.module.css";

interface Props {
  text: string;
  /** Lies at the button's corner. */
  tip?: string | null;
  distinctFields: JsonMap;
  open: () => unknown;
}

/** Leads to what the application waits for. */
export function NextStep({ text, tip, distinctFields, open }: Props) {
  const tap = useOpening(open);
  return (
    <TrackedButton event={{ positionId: "MRV110916850000", distinctFields }} onTap={tap} class={css.action}>
      {text}
      {tip && <span>{tip}</span>}
    </TrackedButton>
  );
}

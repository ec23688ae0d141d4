import { TrackedButton } from "#tracking/tracker_container";
import type { TrackerEventOptions } from "#tracking/tracker_event";
import { useSingleAction } from "./single_action";
import css from "./switch.module.css";

interface Props {
  /** Tells that the user sees and taps it. */
  event?: TrackerEventOptions;
  isOn: boolean;
  label: string;
  /** While its promise runs, further taps do nothing. The switch moves when `isOn` does. */
  onChange: (isOn: boolean) => unknown;
}

/** An on/off switch in the style of iOS, which shows what its owner says. */
export function UKSwitch({ event, isOn, label, onChange }: Props) {
  const { run: change } = useSingleAction(() => onChange(!isOn));
  return (
    <TrackedButton
      event={event}
      onTap={change}
      class={css.switch}
      role="switch"
      aria-checked={isOn}
      aria-label={label}
    />
  );
}

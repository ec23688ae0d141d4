import { useEffect, useState } from "preact/hooks";
import { TrackedButton } from "#tracking/tracker_container";
import { px } from "../screen_util";
import { useSingleAction } from "../single_action";
import css from "./customize_switch_button.module.css";

interface Props {
  /** The switch moves when this does, and ahead of it at a tap. */
  value: boolean;
  /** A promise of false puts the switch back: the change was refused. */
  onChanged: (isOn: boolean) => unknown;
  /** A CSS length. */
  height?: string;
  label: string;
}

/** An on/off switch. */
export function CustomizeSwitchButton({ value, onChanged, height = px(26), label }: Props) {
  const [isOn, setIsOn] = useState(value);
  useEffect(() => setIsOn(value), [value]);
  const { run: toggle } = useSingleAction(async () => {
    setIsOn(!isOn);
    if ((await onChanged(!isOn)) === false) setIsOn(isOn);
  });
  return (
    <TrackedButton
      event={{ positionId: "822316131436" }}
      onTap={toggle}
      class={css.track}
      style={{ height }}
      role="switch"
      aria-checked={isOn}
      aria-label={label}
    />
  );
}

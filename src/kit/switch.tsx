import { useSingleAction } from "./single_action";
import css from "./switch.module.css";

interface Props {
  isOn: boolean;
  label: string;
  /** While its promise runs, further taps do nothing. The switch moves when `isOn` does. */
  onChange: (isOn: boolean) => unknown;
}

/** An on/off switch in the style of iOS, which shows what its owner says. */
export function UKSwitch({ isOn, label, onChange }: Props) {
  const { run: change } = useSingleAction(() => onChange(!isOn));
  return (
    <button type="button" class={css.switch} role="switch" aria-checked={isOn} aria-label={label} onClick={change} />
  );
}

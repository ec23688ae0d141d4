import { useHostAction } from "#kit/single_action";
import { UKSwitch } from "#kit/switch";
import css from "./permissions.module.css";
import type { PermissionSetting } from "./records";

interface Props {
  setting: PermissionSetting;
  onChange: (isOn: boolean) => Promise<void>;
}

/** One of the app's settings; its switch moves once the host has changed it. */
export function AppPermissionItemView({ setting: { title, content, state }, onChange }: Props) {
  const { run: change } = useHostAction(onChange);
  return (
    <div class={css.row}>
      <div class={css.title}>
        {title}
        {content && <small>{content}</small>}
      </div>
      <UKSwitch isOn={state === true} label={title} onChange={change} />
    </div>
  );
}

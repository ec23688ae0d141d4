import type { ComponentChildren, CSSProperties } from "preact";
import { TrackedButton } from "#tracking/tracker_container";
import type { TrackerEventOptions } from "#tracking/tracker_event";
import css from "./button.module.css";
import { useSingleAction } from "./single_action";

interface Props {
  /** Tells that the user sees and taps it. */
  event?: TrackerEventOptions | null;
  /** While its promise runs, further taps do nothing. */
  onTap?: () => unknown;
  isEnabled?: boolean;
  /** Size, colours and corners; they win over the kit's own. */
  class?: string;
  style?: CSSProperties;
}

/** Texts and pictures side by side, centred in a box that the caller's class draws. */
export function UKBaseButton({
  onTap,
  isEnabled = true,
  class: extra = "",
  ...props
}: Props & { children: ComponentChildren }) {
  const { run } = useSingleAction(() => onTap?.());
  return <TrackedButton onTap={onTap && run} class={`${css.base} ${extra}`} disabled={!isEnabled} {...props} />;
}

/** The green action button. It is grey and takes no taps while it isn't enabled; `:disabled` restyles that. */
export function UKButton({ title, class: extra = "", ...props }: Props & { title: string }) {
  return (
    <UKBaseButton class={`${css.action} ${extra}`} {...props}>
      {title}
    </UKBaseButton>
  );
}

import type { ComponentChildren, CSSProperties } from "preact";
import css from "./button.module.css";
import { useSingleAction } from "./single_action";

interface Props {
  /** While its promise runs, further taps do nothing. */
  onPressed?: () => unknown;
  isEnabled?: boolean;
  /** Size, colours and corners; they win over the kit's own. */
  class?: string;
  style?: CSSProperties;
}

interface BaseProps extends Props {
  image?: ComponentChildren;
  align?: "leftImageRightText" | "leftTextRightImage" | "topImageBottomText" | "topTextBottomImage";
  children?: ComponentChildren;
}

/** A label with an optional picture beside it, centred in a box that the caller's class draws. */
export function UKBaseButton({
  image,
  align = "leftImageRightText",
  onPressed,
  isEnabled = true,
  class: extra = "",
  style,
  children,
}: BaseProps) {
  const { run } = useSingleAction(() => onPressed?.());
  return (
    <button
      type="button"
      class={`${css.base} ${css[align]} ${extra}`}
      style={style}
      disabled={!isEnabled}
      onClick={run}
    >
      {image}
      {children}
    </button>
  );
}

/** The green action button. It is grey and takes no taps while it isn't enabled; `:disabled` restyles that. */
export function UKButton({ title, class: extra = "", ...props }: Props & { title: string }) {
  return (
    <UKBaseButton class={`${css.action} ${extra}`} {...props}>
      {title}
    </UKBaseButton>
  );
}

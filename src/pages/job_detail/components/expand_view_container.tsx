import type { ComponentChildren } from "preact";
import { useState } from "preact/hooks";
import arrowDownGlyph from "#images/iconfont/58930_arrow_down.svg?raw";
import { UKBaseButton } from "#kit/button";
import { CustomIcon } from "#kit/icon";
import { px } from "#kit/screen_util";
import css from "./expand_view_container.module.css";

interface Props {
  expandText: string;
  /** Whether there is nothing to unfold. */
  isExpanded?: boolean;
  /** Gives the folded container its height. */
  foldedClass?: string;
  /** Colours the button, and the shade under which the content disappears. */
  buttonClass?: string;
  children: ComponentChildren;
}

/** Shows the upper part of its content until the user unfolds it. It doesn't fold again. */
export function JobDetailExpandViewContainer({
  expandText,
  isExpanded = false,
  foldedClass = "",
  buttonClass = "",
  children,
}: Props) {
  const [isUnfolded, setIsUnfolded] = useState(isExpanded);
  return (
    <div class={isUnfolded ? undefined : `${css.folded} ${foldedClass}`}>
      {children}
      {!isUnfolded && (
        <UKBaseButton class={`${css.button} ${buttonClass}`} onTap={() => setIsUnfolded(true)}>
          {expandText}
          <CustomIcon glyph={arrowDownGlyph} size={px(14)} />
        </UKBaseButton>
      )}
    </div>
  );
}

import type { ComponentChildren } from "preact";
import { px } from "#kit/screen_util";
import { SmallPicture } from "#kit/small_picture";
import css from "./require_item_view.module.css";

interface Props {
  icon: string;
  name: string;
  /** Whether the content runs under the icon too, and not only under the heading. */
  isWide?: boolean;
  children: ComponentChildren;
}

/** A condition of the job: an icon and a heading over whatever tells more. */
export function JobDetailRequireItemView({ icon, name, isWide, children }: Props) {
  return (
    <div class={css.item}>
      <div class={css.heading}>
        <SmallPicture url={icon} width={px(16)} height={px(16)} fit="fill" />
        {name}
      </div>
      <div class={isWide ? undefined : css.indented}>{children}</div>
    </div>
  );
}

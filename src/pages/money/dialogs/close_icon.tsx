import closeGlyph from "#images/iconfont/58894_close_circle.svg?raw";
import { useClose } from "#kit/dialog_util";
import { CustomIcon } from "#kit/icon";
import { px } from "#kit/screen_util";
import { TrackedButton } from "#tracking/tracker_container";
import css from "./dialogs.module.css";

/** The white cross above the right edge of a pop-up. */
export function CloseIcon({ positionId }: { positionId?: string }) {
  const close = useClose();
  return (
    <TrackedButton event={{ positionId }} onTap={() => close()} class={css.close} aria-label="关闭">
      <CustomIcon glyph={closeGlyph} size={px(24)} />
    </TrackedButton>
  );
}

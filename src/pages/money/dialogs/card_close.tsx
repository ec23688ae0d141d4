import closeGlyph from "#images/iconfont/58921_close.svg?raw";
import { useClose } from "#kit/dialog_util";
import { CustomIcon } from "#kit/icon";
import { px } from "#kit/screen_util";
import { TrackedButton } from "#tracking/tracker_container";
import type { TrackerEventOptions } from "#tracking/tracker_event";
import css from "./dialogs.module.css";

/** The cross in the upper right corner of a white card. */
export function CardClose({ event }: { event?: TrackerEventOptions }) {
  const close = useClose();
  return (
    <TrackedButton event={event} onTap={() => close()} class={css.card_close} aria-label="关闭">
      <CustomIcon glyph={closeGlyph} size={px(16)} />
    </TrackedButton>
  );
}

import circleGlyph from "#images/iconfont/58894_close_circle.svg?raw";
import closeGlyph from "#images/iconfont/58921_close.svg?raw";
import { useClose } from "#kit/dialog_util";
import { CustomIcon } from "#kit/icon";
import { px } from "#kit/screen_util";
import { TrackedButton } from "#tracking/tracker_container";
import type { TrackerEventOptions } from "#tracking/tracker_event";
import css from "./dialogs.module.css";

const crosses = {
  above: { glyph: circleGlyph, size: px(24) },
  inside: { glyph: closeGlyph, size: px(16) },
  corner: { glyph: circleGlyph, size: px(24) },
  below: { glyph: closeGlyph, size: px(20) },
};

/** The cross of a pop-up: white above its right edge, in the corner of a white or a red card, or round below it. */
export function CloseButton({ place, event }: { place: keyof typeof crosses; event?: TrackerEventOptions }) {
  const close = useClose();
  return (
    <TrackedButton event={event} onTap={() => close()} class={css[place]} aria-label="关闭">
      <CustomIcon {...crosses[place]} />
    </TrackedButton>
  );
}

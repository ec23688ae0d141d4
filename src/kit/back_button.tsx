import backGlyph from "#images/iconfont/58931_back.svg?raw";
import { usePageContext } from "#platform/page_context";
import { TrackedButton } from "#tracking/tracker_container";
import type { TrackerEventOptions } from "#tracking/tracker_event";
import css from "./back_button.module.css";
import { CustomIcon } from "./icon";
import { du } from "./screen_util";

interface Props {
  /** Tells that the user sees and taps it. */
  event?: TrackerEventOptions;
  /** In place of closing the page around the button. */
  onBack?: () => void;
  label?: string;
  class?: string;
}

/** The arrow at the left end of a bar, in the bar's text colour. */
export function BackButton({ event, onBack, label = "返回", class: extra = "" }: Props) {
  const page = usePageContext();
  const closePage = () => void page.pop();
  return (
    <TrackedButton event={event} onTap={onBack ?? closePage} class={`${css.back} ${extra}`} aria-label={label}>
      <CustomIcon glyph={backGlyph} size={du(16)} />
    </TrackedButton>
  );
}

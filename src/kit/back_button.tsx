import backGlyph from "#images/iconfont/58931_back.svg?raw";
import { reportError } from "#platform/errors";
import { usePageContext } from "#platform/page_context";
import css from "./back_button.module.css";
import { CustomIcon } from "./icon";
import { du } from "./screen_util";

interface Props {
  /** In place of closing the page around the button. */
  onBack?: () => void;
  label?: string;
  class?: string;
}

/** The arrow at the left end of a bar, in the bar's text colour. */
export function BackButton({ onBack, label = "返回", class: extra = "" }: Props) {
  const page = usePageContext();
  const closePage = () => void page.pop().catch(reportError);
  return (
    <button type="button" class={`${css.back} ${extra}`} aria-label={label} onClick={() => (onBack ?? closePage)()}>
      <CustomIcon glyph={backGlyph} size={du(16)} />
    </button>
  );
}

import { HostJobDetailJumpPlugin } from "#bridge/page_plugins";
import questionGlyph from "#images/iconfont/58902_question_circle.svg?raw";
import { CustomIcon } from "#kit/icon";
import { px } from "#kit/screen_util";
import { useOpening } from "#kit/single_action";
import { usePageContext } from "#platform/page_context";
import css from "./health_hint.module.css";

/** Stands behind the words about the health certificate and explains it. */
export function HealthHint() {
  const page = usePageContext();
  const explain = useOpening(() => HostJobDetailJumpPlugin.showHealthy(page));
  return (
    <button type="button" class={css.hint} aria-label="健康证说明" onClick={() => void explain()}>
      <CustomIcon glyph={questionGlyph} size={px(16)} />
    </button>
  );
}

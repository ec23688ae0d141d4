import closeGlyph from "#images/iconfont/58921_close.svg?raw";
import type { Layer } from "#platform/overlay";
import type { PageContext } from "#platform/page_context";
import type { TrackerEventOptions } from "#tracking/tracker_event";
import { UKButton } from "./button";
import { DialogUtil } from "./dialog_util";
import { CustomIcon } from "./icon";
import { px } from "./screen_util";
import css from "./uk_dialog.module.css";

interface UKDialogContent {
  title: string;
  message?: string | null;
  confirmTitle: string;
  /** Tells of the green button's exposure and tap. */
  confirmEvent?: TrackerEventOptions;
  /** Runs when the dialog is gone, so it may open the next page or dialog. */
  onConfirm?: () => void;
  /** There is a grey button only with a title. */
  cancelTitle?: string;
  cancelEvent?: TrackerEventOptions;
  onCancel?: () => void;
  showClose?: boolean;
}

const actionDelay = 200;

/** The standard alert: a title, a message, one or two buttons. */
export const UKDialog = {
  show: (content: UKDialogContent, page: PageContext | null | undefined): Promise<unknown> =>
    DialogUtil.showCenterDialog((layer) => <Alert content={content} layer={layer} />, page),
};

function Alert({ content, layer }: { content: UKDialogContent; layer: Layer }) {
  const close = (action?: () => void) => {
    layer.close();
    if (action) setTimeout(action, actionDelay);
  };
  const { title, message, cancelTitle, cancelEvent, onCancel, confirmTitle, confirmEvent, onConfirm } = content;
  return (
    <div class={css.dialog}>
      {content.showClose && (
        <button type="button" class={css.close} aria-label="关闭" onClick={() => close()}>
          <CustomIcon glyph={closeGlyph} size={px(16)} />
        </button>
      )}
      <h2 class={css.title}>{title}</h2>
      {message && <p class={css.message}>{message}</p>}
      <div class={css.buttons}>
        {cancelTitle && (
          <UKButton event={cancelEvent} class={css.cancel} title={cancelTitle} onTap={() => close(onCancel)} />
        )}
        <UKButton event={confirmEvent} class={css.confirm} title={confirmTitle} onTap={() => close(onConfirm)} />
      </div>
    </div>
  );
}

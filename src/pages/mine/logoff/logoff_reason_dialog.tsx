/*
 * Lets the user pick one or more reasons for leaving, and write one, in a sheet at the bottom.
 * Choices and text live in a notifier that each opened sheet makes for itself, so a reopened sheet
 * starts empty. Confirming closes the sheet with the joined reasons if the notifier has no
 * objection. The caller's promise settles with what was passed to `close`.
 */
import type { KeyValue } from "#json/key_value";
import { AssetImage } from "#kit/asset_image";
import { UKButton } from "#kit/button";
import { DialogUtil, useClose } from "#kit/dialog_util";
import { BoxedTextField } from "#kit/form/field_row";
import { SheetFrame } from "#kit/form/sheet_frame";
import { hideKeyboard } from "#kit/text_field";
import { UKToast } from "#kit/toast";
import { useNotifier } from "#platform/change_notifier";
import { type PageContext, usePageContext } from "#platform/page_context";
import { useOwned } from "#platform/provide";
import css from "./logoff_reason_dialog.module.css";
import { LogoffReasonNotifier, otherReason } from "./logoff_reason_notifier";

/** Asks why the user wants to go. Gives the reasons as one text; nothing when the user stays. */
export function showLogoffReasonDialog(reasons: KeyValue[], page: PageContext): Promise<string | undefined> {
  // The promise gives the string from `confirm`, or undefined after the button to stay, which
  // calls `close` with nothing.
  return DialogUtil.showBottomDialog<string>(() => <LogoffReasonDialog reasons={reasons} />, page);
}

function LogoffReasonDialog({ reasons }: { reasons: KeyValue[] }) {
  const page = usePageContext();
  const close = useClose();
  const notifier = useNotifier(useOwned(() => new LogoffReasonNotifier()));
  const confirm = () => {
    hideKeyboard(); // what an input method still composes becomes part of the reason
    // An objection is shown as a toast and the sheet stays open, so nothing chosen or written is
    // lost.
    if (notifier.objection) UKToast.show(notifier.objection, page);
    else close(notifier.reasonText);
  };
  const choose = (reason: KeyValue) => {
    // Has to come before the toggle. Text that is still being composed may reach
    // `setOtherReasonDes` at this moment, and that chooses reason "0" if it isn't chosen. Done
    // afterwards, it could choose "0" again right after the user has taken it back.
    hideKeyboard();
    notifier.choseReason(reason);
  };
  const footer = (
    <div class={css.buttons}>
      <UKButton event={{ positionId: "828920720000" }} onTap={confirm} class={css.confirm} title="确认注销" />
      <UKButton event={{ positionId: "828920730000" }} onTap={() => close()} class={css.stay} title="取消注销" />
    </div>
  );
  return (
    <SheetFrame title="请选择注销原因" closePositionId="828920740000" footer={footer}>
      {reasons.map((reason, index) => {
        // `choseReason` ignores a reason without a key, so such a row can never look chosen. Since
        // keys may be null, the rows are keyed by their index instead.
        const isChosen = reason.key !== null && notifier.chosen.has(reason.key);
        return (
          <button
            key={index}
            type="button"
            class={css.reason}
            role="checkbox"
            aria-checked={isChosen}
            onClick={() => choose(reason)}
          >
            <AssetImage name={`images/mine/icon_privacy_${isChosen ? "check" : "uncheck"}.png`} />
            {reason.value}
            {reason.key === otherReason && <small>原因必填</small>}
          </button>
        );
      })}
      <BoxedTextField
        value={notifier.otherReasonDes}
        onChange={(text) => notifier.setOtherReasonDes(text)}
        maxLength={100}
        isMultiline
        placeholder="请输入原因"
        label="请输入原因"
      />
    </SheetFrame>
  );
}

/*
 * Asks for the reason of a cancellation in a sheet at the bottom of the screen. The sheet keeps
 * the choice to itself until the user confirms, then closes with the reason's text. It cancels
 * nothing itself: that is up to whoever awaits the promise.
 */
import { useState } from "preact/hooks";
import checkGlyph from "#images/iconfont/58898_check.svg?raw";
import { UKButton } from "#kit/button";
import { DialogUtil } from "#kit/dialog_util";
import { CustomIcon } from "#kit/icon";
import { du } from "#kit/screen_util";
import type { PageContext } from "#platform/page_context";
import css from "./cancel_regist_dialog.module.css";

/** For applications that came without reasons: nobody could cancel them otherwise. */
const ownReason = "个人原因";

/** Asks why the user cancels. The promise brings the reason, or nothing when the application is to stay. */
export function askForCancelReason(reasons: readonly string[], page: PageContext): Promise<string | undefined> {
  return DialogUtil.showBottomDialog<string>(
    (layer) => <CancelRegistDialog reasons={reasons.length > 0 ? reasons : [ownReason]} close={layer.close} />,
    page,
  );
}

interface Props {
  reasons: readonly string[];
  /**
   * Called without a reason by 关闭, which leaves the application as it is.
   */
  close: (reason?: string) => void;
}

function CancelRegistDialog({ reasons, close }: Props) {
  // Holds the place in the list, not the text, so two equal reasons can't be marked together.
  // Place 0 is a valid choice, which is why the checks compare with null. Tapping the chosen
  // reason again clears it and disables the confirm button.
  const [chosen, setChosen] = useState<number | null>(null);
  return (
    <section class={css.sheet}>
      <header class={css.bar}>
        <h2>取消报名</h2>
        <button type="button" onClick={() => close()}>
          关闭
        </button>
      </header>
      <ul class={css.reasons} role="listbox">
        {reasons.map((reason, index) => (
          <li
            key={index}
            role="option"
            aria-selected={index === chosen}
            data-tap
            onClick={() => setChosen(index === chosen ? null : index)}
          >
            {reason}
            {index === chosen && <CustomIcon glyph={checkGlyph} size={du(25)} color="#00cf8a" />}
          </li>
        ))}
      </ul>
      <UKButton
        class={css.confirm}
        title="取消报名"
        isEnabled={chosen !== null}
        onTap={() => chosen !== null && close(reasons[chosen])}
      />
    </section>
  );
}

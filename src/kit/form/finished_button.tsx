import { TrackedButton } from "#tracking/tracker_container";
import { ActivityIndicator } from "../activity_indicator";
import { useClose } from "../dialog_util";
import { useSingleAction } from "../single_action";
import { hideKeyboard } from "../text_field";
import css from "./finished_button.module.css";

interface Props {
  text: string;
  isEnabled?: boolean;
  /** Closes the sheet or page around the button when not given. While its promise runs, no tap starts it again. */
  onTap?: () => unknown;
  positionId?: string;
}

/** The action at the end of a sheet: "保存", "完成", "一键确认". */
export function FinishedButton({ text, isEnabled = true, onTap, positionId }: Props) {
  const close = useClose();
  const { run, isRunning } = useSingleAction(() => {
    hideKeyboard(); // what an input method still composes becomes part of the text
    return onTap ? onTap() : close();
  });
  return (
    <TrackedButton
      event={{ positionId }}
      onTap={isEnabled ? run : undefined}
      class={css.button}
      aria-disabled={!isEnabled}
      aria-busy={isRunning}
    >
      {isRunning && (
        <i class={css.indicator}>
          <ActivityIndicator />
        </i>
      )}
      {text}
    </TrackedButton>
  );
}

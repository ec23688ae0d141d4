import { useClose } from "../../../kit/dialog_util";
import { useSingleAction } from "../../../kit/single_action";

/**
 * For sheets that save at their end: runs the action, which answers whether the sheet is done. Then whoever opened
 * the sheet is told, and it closes.
 */
export function useFinish(onSaved: () => void) {
  const close = useClose();
  const { run } = useSingleAction(async (action: () => Promise<boolean>) => {
    if (!(await action())) return;
    onSaved();
    close();
  });
  return run;
}

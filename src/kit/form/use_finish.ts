import { useClose } from "../dialog_util";
import { useSingleAction } from "../single_action";

/**
 * For sheets that save at their end: runs the action, which answers whether the sheet is done. Then the sheet closes,
 * but not before `onSaved` has brought the change to the page: opened anew it would show, and save, the old values.
 */
export function useFinish(onSaved: () => Promise<void>) {
  const close = useClose();
  const { run } = useSingleAction(async (action: () => Promise<boolean>) => {
    if (!(await action())) return;
    await onSaved();
    close();
  });
  return run;
}

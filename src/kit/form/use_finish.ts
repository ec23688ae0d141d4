import { useClose } from "../dialog_util";
import { useSingleAction } from "../single_action";

/** For sheets that save at their end: runs the action, which answers whether the sheet is done; then it closes. */
export function useFinish() {
  const close = useClose();
  const { run } = useSingleAction(async (action: () => Promise<boolean>) => {
    if (await action()) close();
  });
  return run;
}

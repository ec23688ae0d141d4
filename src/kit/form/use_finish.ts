import { usePageContext } from "#platform/page_context";
import { useClose } from "../dialog_util";
import { useSingleAction } from "../single_action";

/**
 * For sheets that save at their end: runs the action, which gives something once the sheet is done; then it closes, with
 * that as its result. Until then its fields rest, and a user who closes it earlier finds it as it was.
 */
export function useFinish() {
  const close = useClose();
  const { overlay } = usePageContext();
  const { run } = useSingleAction(async (action: () => Promise<unknown>) => {
    const result = await overlay.during(action);
    if (result) close(result);
  });
  return run;
}

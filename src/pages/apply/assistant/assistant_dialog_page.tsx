import { useEffect } from "preact/hooks";
import { bool, record, text } from "#json/record";
import { readPageArguments } from "#kit/page/page_arguments";
import { type PageContext, usePageContext } from "#platform/page_context";
import { wait } from "#platform/time";
import { ApplyFormDialog } from "./apply_form_dialog";

/** How the host's chat opens the form. */
class AssistantArguments extends record({ applyId: text, isManualOperation: bool }) {}

/** A transparent page that shows the employer's form over the host's chat, and closes with it. */
export function AssistantDialogPage() {
  const page = usePageContext();
  useEffect(() => {
    void showForm(page);
  }, [page]);
  return null;
}

async function showForm(page: PageContext): Promise<void> {
  const { applyId, isManualOperation } = readPageArguments(AssistantArguments, page);
  await wait(50);
  if (!page.isAlive) return;
  const { overlay } = page;
  // Whoever has gone back out of the loading box sees the chat again, and wants to use it.
  overlay.addListener(() => {
    if (overlay.isWorking && !overlay.takesBack) void page.pop({ animated: false });
  });
  await ApplyFormDialog.showDialog({ applyId, fromPage: "IM", isUserInitiated: isManualOperation }, page);
  await page.pop({ animated: false });
}

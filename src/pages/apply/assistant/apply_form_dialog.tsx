import { DialogUtil } from "#kit/dialog_util";
import type { Layer } from "#platform/overlay";
import type { PageContext } from "#platform/page_context";
import { ApplyFormDialogVm, type HelperFromPage } from "./apply_form_dialog_vm";
import { ApplyHelperWidget } from "./apply_helper_widget";

interface Options {
  applyId: string;
  fromPage: HelperFromPage;
  /** Whether the user asked for the form, and is told when there is nothing to fill in. */
  isUserInitiated: boolean;
}

export const ApplyFormDialog = {
  /** Shows what the employer wants to know, if anything. Settles once the form is gone, or when there is none. */
  async showDialog({ applyId, fromPage, isUserInitiated }: Options, page: PageContext): Promise<void> {
    const vm = new ApplyFormDialogVm(applyId, fromPage, page);
    if (!(await vm.getHelperEntity(isUserInitiated))) return;
    const sheet = (layer: Layer) => <ApplyHelperWidget vm={vm} layer={layer} />;
    await DialogUtil.showBottomDialog(sheet, page, { barrierDismissible: false, form: `application ${applyId}` });
  },
};

/*
 * Asks for confirmation in a dialog before an order is cancelled. The two buttons close the layer
 * with false or true, and `showConfirmDialog` resolves to that answer.
 */
import { UKButton } from "#kit/button";
import { DialogUtil } from "#kit/dialog_util";
import { CloseGlyph } from "#kit/form/sheet_frame";
import type { Layer } from "#platform/overlay";
import type { PageContext } from "#platform/page_context";
import css from "./fee_pages.module.css";

/** Whether the user really wants to give the order up. */
export async function showConfirmDialog(page: PageContext): Promise<boolean> {
  const view = (layer: Layer<boolean>) => <ApplyCancelPayDialog layer={layer} />;
  // Only an explicit true confirms. A dialog that ends without a result, as by a dismissal, counts
  // as a no, so the order is kept.
  return (await DialogUtil.showCenterDialog<boolean>(view, page)) === true;
}

function ApplyCancelPayDialog({ layer }: { layer: Layer<boolean> }) {
  return (
    <section class={css.dialog}>
      <CloseGlyph class={css.close} />
      <h2>确认取消订单?</h2>
      <div class={css.buttons}>
        <UKButton class={css.cancel} title="我再想想" onTap={() => layer.close(false)} />
        <UKButton class={css.pay} title="确认取消" onTap={() => layer.close(true)} />
      </div>
    </section>
  );
}

import closeGlyph from "#images/iconfont/58921_close.svg?raw";
import { AssetImage } from "#kit/asset_image";
import { UKDialogRoute } from "#kit/dialog_route";
import { CustomIcon } from "#kit/icon";
import { px } from "#kit/screen_util";
import type { PageContext } from "#platform/page_context";
import css from "./explain_dialog.module.css";
import type { GoodsData } from "./records";

/**
 * What is explained about the goods; the page itself lists the names. An empty text leaves its item out, a missing one
 * only its line.
 */
export function commentItemsOf(goods: GoodsData) {
  const { sendTimeDesc, newArrivalDesc, freightDesc, returnDesc } = goods;
  return [
    { desc: sendTimeDesc, icon: "images/goods/alert_send_time.png", title: "预计发货时间", name: "发货时间" },
    { desc: newArrivalDesc, icon: "images/goods/alert_update_time.png", title: "上新时间", name: "上新时间" },
    { desc: freightDesc, icon: "images/goods/alert_freight.png", title: "运费说明", name: "运费" },
    { desc: returnDesc, icon: "images/goods/alert_explain.png", title: "退换货说明", name: "退换货" },
  ].filter(({ desc }) => desc !== "");
}

/** Explains delivery and returns in a sheet that any tap closes. */
export function showExplanations(items: ReturnType<typeof commentItemsOf>, page: PageContext): void {
  void UKDialogRoute.show(
    () => (
      <section class={css.sheet}>
        <header class={css.header}>
          <h2>Nobnob说明</h2>
          <button type="button" aria-label="关闭">
            <CustomIcon glyph={closeGlyph} size={px(16)} color="var(--text-faint)" />
          </button>
        </header>
        {items.map(({ title, icon, desc }) => (
          <div key={title} class={css.item}>
            <AssetImage name={icon} />
            <h3>{title}</h3>
            <p>{desc}</p>
          </div>
        ))}
      </section>
    ),
    page,
  );
}

/*
 * Opens a panel with sort orders below the pinned categories and passes the chosen one to the
 * provider. The hook returns the function that the sort buttons call with their index. That index
 * lives in a controller which the open panel listens to, so one panel serves all the buttons.
 */
import { useEffect, useRef } from "preact/hooks";
import { AssetImage } from "#kit/asset_image";
import { UKScreenUtil } from "#kit/screen_util";
import { TabController } from "#kit/tabs/tab_controller";
import { useNotifier } from "#platform/change_notifier";
import type { Layer } from "#platform/overlay";
import { TrackedButton } from "#tracking/tracker_container";
import type { CoinMallContentProvider } from "./coin_mall_content_provider";
import { type FilterData, filterKinds } from "./filter_data";
import css from "./sort_panel.module.css";

/** From the top of the categories to the lower edge of the sort buttons. */
const buttonsEnd = 83;

/** Opens the orders of one of the sort buttons right below it. Buttons and tabs above the panel can still be tapped. */
export function useSortPanel(provider: CoinMallContentProvider): (button: number) => void {
  // Keeps the last layer even after it has closed, which is why `isOpen` is asked and not just
  // whether there is one.
  const panel = useRef<Layer | null>(null);
  const button = useRef(new TabController()).current;
  const tab = useNotifier(provider.tabs, ({ index }) => index);
  // The orders belong to the tab they were opened on, so a change of tab closes the panel.
  useEffect(() => panel.current?.close(), [tab]);

  return async (index) => {
    // Set before the check below: a tap on another button while the panel is open only swaps its
    // options.
    button.index = index;
    if (panel.current?.isOpen) return;
    const top = provider.pinCategories() + UKScreenUtil.relativeWidth(buttonsEnd);
    const layer = provider.page.overlay.open(
      (opened) => <SortPanel provider={provider} button={button} layer={opened} top={top} />,
      { back: "close", takesTaps: false },
    );
    panel.current = layer;
    const { scroller } = provider;
    if (scroller) scroller.style.overflowY = "hidden"; // the panel would stay where it is
    // Resolves however the panel was closed, by a choice, a tap beside it, the back key or a
    // change of tab, so scrolling comes back in each case.
    await layer.closed;
    scroller?.style.removeProperty("overflow-y");
  };
}

interface Props {
  provider: CoinMallContentProvider;
  /** Tells whose orders are shown. */
  button: TabController;
  layer: Layer;
  top: number;
}

function SortPanel({ provider, button, layer, top }: Props) {
  // An index without a filter kind gives an empty card instead of an error.
  const { options = [], optionPositionId } = filterKinds[useNotifier(button).index] ?? {};
  const choose = (filter: FilterData) => {
    layer.close();
    provider.sortBy(filter);
  };
  // A tap beside the card closes the panel; the card stops its own taps from getting that far.
  return (
    <div class={css.panel} style={{ top: `${top}px` }} onClick={() => layer.close()}>
      <div class={css.card} onClick={(event) => event.stopPropagation()}>
        {options.map((option) => (
          <TrackedButton
            key={option.name}
            event={{ positionId: optionPositionId, remark: JSON.stringify({ name: option.name }) }}
            onTap={() => choose(option)}
            class={css.option}
            aria-pressed={option === provider.choice.filter}
          >
            {option === provider.choice.filter && <AssetImage name="images/coin_mall/choosed_icon.png" />}
            {option.name}
          </TrackedButton>
        ))}
      </div>
    </div>
  );
}

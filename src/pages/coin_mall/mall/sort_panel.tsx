import { useEffect, useRef } from "preact/hooks";
import { AssetImage } from "#kit/asset_image";
import { UKScreenUtil } from "#kit/screen_util";
import { ChangeNotifier, useNotifier } from "#platform/change_notifier";
import type { Layer } from "#platform/overlay";
import { TrackedButton } from "#tracking/tracker_container";
import type { CoinMallContentProvider } from "./coin_mall_content_provider";
import type { FilterData, FilterKind } from "./filter_data";
import css from "./sort_panel.module.css";

/** From the top of the categories to the lower edge of the sort buttons. */
const buttonsEnd = 83;

class ShownKind extends ChangeNotifier {
  value: FilterKind | null = null;

  show(kind: FilterKind): void {
    this.value = kind;
    this.notifyListeners();
  }
}

/** Opens the orders of a sort button right below it. Buttons and tabs above the panel can still be tapped. */
export function useSortPanel(provider: CoinMallContentProvider): (kind: FilterKind) => void {
  const panel = useRef<Layer | null>(null);
  const shownKind = useRef(new ShownKind()).current;
  const tab = useNotifier(provider.tabs, ({ index }) => index);
  useEffect(() => panel.current?.close(), [tab]);

  return async (kind) => {
    shownKind.show(kind);
    if (panel.current?.isOpen) return;
    const top = provider.pinCategories() + UKScreenUtil.relativeWidth(buttonsEnd);
    const layer = provider.page.overlay.open(
      (opened) => <SortPanel provider={provider} shownKind={shownKind} layer={opened} top={top} />,
      { back: "close", takesTaps: false },
    );
    panel.current = layer;
    const { scroller } = provider;
    if (scroller) scroller.style.overflowY = "hidden"; // the panel would stay where it is
    await layer.closed;
    scroller?.style.removeProperty("overflow-y");
  };
}

interface Props {
  provider: CoinMallContentProvider;
  shownKind: ShownKind;
  layer: Layer;
  top: number;
}

function SortPanel({ provider, shownKind, layer, top }: Props) {
  const { value: kind } = useNotifier(shownKind);
  const choose = (filter: FilterData) => {
    layer.close();
    provider.sortBy(filter);
  };
  return (
    <div class={css.panel} style={{ top: `${top}px` }} onClick={() => layer.close()}>
      <div class={css.card} onClick={(event) => event.stopPropagation()}>
        {kind?.options.map((option) => (
          <TrackedButton
            key={option.name}
            event={{ positionId: kind.optionPositionId, remark: JSON.stringify({ name: option.name }) }}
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

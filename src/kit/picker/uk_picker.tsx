import type { ComponentChildren } from "preact";
import { useMemo, useRef } from "preact/hooks";
import { useNotifier } from "#platform/change_notifier";
import type { Layer } from "#platform/overlay";
import type { PageContext } from "#platform/page_context";
import { DialogUtil } from "../dialog_util";
import { UKScreenUtil } from "../screen_util";
import { hideKeyboard } from "../text_field";
import { PickerSelection, textOfItem, type UKPickerAdapter } from "./picker_selection";
import css from "./uk_picker.module.css";
import { Wheel } from "./wheel";
import type { WheelScroller } from "./wheel_scroller";

interface UKPickerOptions {
  title?: string;
  /** The index that each column opens on; an item past a column's end counts as its last. */
  selecteds?: readonly number[];
  /** Whether a turned column leads those after it back to their first items. */
  changeToFirst?: boolean;
  /** The height of a row in plain pixels. */
  itemExtent?: number;
  /** The wheel's diameter in heights of the picker: less is more curved. */
  diameterRatio?: number;
  /** Stands between the title and the wheels. */
  customizedItems?: ComponentChildren;
  /** May set `--item-size`, `--item-color`, `--selected-color`, `--cancel-color` and `--band-line`. */
  class?: string;
}

/** Linked wheels in a sheet at the bottom. */
export const UKPicker = {
  /** The chosen items once the user has confirmed, fewer than columns when some had none; undefined otherwise. */
  show<T>(
    adapter: UKPickerAdapter<T>,
    page: PageContext | null | undefined,
    options: UKPickerOptions = {},
  ): Promise<readonly T[] | undefined> {
    hideKeyboard();
    return DialogUtil.showBottomDialog<readonly T[]>(
      (layer) => <PickerSheet adapter={adapter} options={options} layer={layer} />,
      page,
    );
  },
};

interface Props<T> {
  adapter: UKPickerAdapter<T>;
  options: UKPickerOptions;
  layer: Layer<readonly T[]>;
}

function PickerSheet<T>({ adapter, options, layer }: Props<T>) {
  const { title, diameterRatio = 1.1, customizedItems, class: extra = "" } = options;
  const itemExtent = UKScreenUtil.plainLength(options.itemExtent ?? 52);
  const selection = useMemo(() => new PickerSelection(adapter, options.selecteds, options.changeToFirst), []);
  const wheels = useRef<WheelScroller[]>([]).current;
  useNotifier(selection);

  const confirm = () => {
    selection.catchUp(wheels.map((wheel) => wheel.settle()));
    layer.close(selection.chosen);
  };
  return (
    <div class={`${css.sheet} ${extra}`}>
      <header class={css.header}>
        <button type="button" class={css.cancel} onClick={() => layer.close()}>
          取消
        </button>
        <h2 class={css.title}>{title}</h2>
        <button type="button" class={css.confirm} onClick={confirm}>
          确定
        </button>
      </header>
      {customizedItems}
      <div class={css.wheels} style={{ "--item-extent": `${itemExtent}px` }}>
        {selection.columns.map((items, column) => (
          <Wheel
            key={column}
            items={items}
            textOf={(item) => textOfItem(adapter, item)}
            selected={selection.selecteds[column] ?? 0}
            itemExtent={itemExtent}
            diameterRatio={diameterRatio}
            flex={adapter.flex?.[column] ?? 1}
            onTurn={(index) => selection.turn(column, index)}
            onReady={(wheel) => {
              wheels[column] = wheel;
            }}
          />
        ))}
      </div>
    </div>
  );
}

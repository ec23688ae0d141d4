import { ChangeNotifier } from "#platform/change_notifier";

/**
 * What a picker offers, a function for each of its columns: it answers the column's items from the items chosen in
 * the columns before it, and isn't asked while one of those has none.
 */
export interface UKPickerAdapter<T> {
  columns: readonly ((...chosen: T[]) => readonly T[])[];
  /** The item itself as text when not given. */
  textOf?(item: T): string;
  /** Relative widths of the columns, equal when not given. */
  flex?: readonly number[];
  /** Lets other columns follow the one that the user turned: answers all selected indexes, given them as they are. */
  doSelect?(column: number, selecteds: readonly number[]): readonly number[];
}

export function textOfItem<T>(adapter: UKPickerAdapter<T>, item: T): string {
  return adapter.textOf ? adapter.textOf(item) : String(item);
}

/** Where the items with these texts stand; a column without its text, or without one to look for, at its first item. */
export function findSelecteds<T>(adapter: UKPickerAdapter<T>, texts: readonly (string | null | undefined)[]): number[] {
  const selecteds: number[] = [];
  for (const [column, text] of texts.entries()) {
    const items = new PickerSelection(adapter, selecteds).columns[column] ?? [];
    selecteds.push(Math.max(0, items.map((item) => textOfItem(adapter, item)).lastIndexOf(text ?? "")));
  }
  return selecteds;
}

/** What is chosen in linked columns. Whatever changes, each column stands at one of its items, unless it has none. */
export class PickerSelection<T> extends ChangeNotifier {
  /** The items of each column. A column that a change leaves as it was keeps its list. */
  columns: readonly (readonly T[])[] = [];
  selecteds: readonly number[] = [];
  /** The chosen items, up to the first column without any. */
  chosen: readonly T[] = [];

  constructor(
    readonly adapter: UKPickerAdapter<T>,
    selecteds: readonly number[] = [],
    /** Whether a turned column leads those after it back to their first items. */
    readonly changeToFirst = false,
  ) {
    super();
    this.#settle(selecteds);
  }

  turn(column: number, index: number): void {
    const selecteds = this.selecteds.map((old, other) => {
      if (other === column) return index;
      return this.changeToFirst && other > column ? 0 : old;
    });
    this.#settle(this.adapter.doSelect?.(column, selecteds) ?? selecteds);
    this.notifyListeners();
  }

  /** Turns the columns whose wheels have moved on since they last told. */
  catchUp(indexes: readonly number[]): void {
    const told = this.selecteds;
    for (const [column, index] of indexes.entries()) if (index !== told[column]) this.turn(column, index);
  }

  #settle(wanted: readonly number[]): void {
    const chosen: T[] = [];
    const selecteds: number[] = [];
    this.columns = this.adapter.columns.map((itemsFor, column) => {
      const items = chosen.length === column ? itemsFor(...chosen) : [];
      const index = Math.max(0, Math.min(wanted[column] ?? 0, items.length - 1));
      selecteds.push(index);
      if (items.length > 0) chosen.push(items[index] as T);
      const old = this.columns[column];
      return old && isSame(old, items) ? old : items;
    });
    this.selecteds = selecteds;
    this.chosen = chosen;
  }
}

function isSame(one: readonly unknown[], other: readonly unknown[]): boolean {
  return one.length === other.length && one.every((item, index) => item === other[index]);
}

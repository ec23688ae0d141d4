import type { ComponentChildren } from "preact";
import { UKBaseItemAdapter } from "./item_adapter";

/** Describes a list as sections of rows. What is left out takes no room; rows without `itemOnTap` aren't tappable. */
export interface RefreshListViewItemIPresenter {
  /** 1 when left out. */
  sectionCount?(): number;
  rowCount(section: number): number;
  items(section: number, row: number): ComponentChildren;
  sectionHeader?(section: number): ComponentChildren;
  sectionFooter?(section: number): ComponentChildren;
  headerWidget?(): ComponentChildren;
  footerWidget?(): ComponentChildren;
  itemShouldTap?(section: number, row: number): boolean;
  itemOnTap?(section: number, row: number): void;
}

class PresentedRow extends UKBaseItemAdapter {
  view: () => ComponentChildren = () => null;
  onTap?: () => void;

  override createWidget() {
    return this.onTap ? (
      <div role="button" onClick={this.onTap}>
        {this.view()}
      </div>
    ) : (
      this.view()
    );
  }
}

/** Lays a presenter's sections out as the rows of one list. A place in it keeps its row, whatever is shown there. */
export class ListViewItemBuilder {
  readonly #rows = new Map<string, PresentedRow>();

  build(presenter: RefreshListViewItemIPresenter): UKBaseItemAdapter[] {
    const rows: PresentedRow[] = [];
    const add = (key: string, view: () => ComponentChildren, onTap?: () => void) => {
      const row = this.#rows.get(key) ?? new PresentedRow();
      this.#rows.set(key, row);
      rows.push(Object.assign(row, { view, onTap }));
    };
    if (presenter.headerWidget) add("header", () => presenter.headerWidget?.());
    for (let section = 0; section < (presenter.sectionCount?.() ?? 1); section++) {
      if (presenter.sectionHeader) add(`${section} header`, () => presenter.sectionHeader?.(section));
      for (let row = 0; row < presenter.rowCount(section); row++) {
        const isTappable = presenter.itemOnTap && presenter.itemShouldTap?.(section, row) !== false;
        add(
          `${section}+${row}`,
          () => presenter.items(section, row),
          isTappable ? () => presenter.itemOnTap?.(section, row) : undefined,
        );
      }
      if (presenter.sectionFooter) add(`${section} footer`, () => presenter.sectionFooter?.(section));
    }
    if (presenter.footerWidget) add("footer", () => presenter.footerWidget?.());
    return rows;
  }
}

import type { ComponentChildren } from "preact";
import type { PageContext } from "#platform/page_context";
import { UKSafeChangeNotifier } from "../safe_change_notifier";

/** A row of a list: a view model that makes its own view once the row comes near the screen. */
export abstract class UKBaseItemAdapter extends UKSafeChangeNotifier {
  /** The row's current place in its list. */
  index = -1;
  /** A row that isn't shown takes no room. */
  isShown = true;
  /** Whether the page holds on to the row and may put it back: then it ends with the page, not when it leaves. */
  isKept = false;
  /** Room around the row, as CSS writes it. */
  margin: string | undefined;
  #wasPlaced = false;

  /** Called by the list before each drawing of the row. */
  updateIndex(page: PageContext, index: number): void {
    if (index === this.index) return;
    this.index = index;
    if (this.#wasPlaced) return;
    this.#wasPlaced = true;
    this.firstUpdatedIndex(page);
  }

  /** Runs once, when the row is first placed: for work that needs the page. */
  protected firstUpdatedIndex(_page: PageContext): void {}

  /** The row's whole view. */
  createWidget(): ComponentChildren {
    if (!this.isShown) return null;
    return this.margin ? (
      <div style={{ padding: this.margin }}>{this.createChildWidget()}</div>
    ) : (
      this.createChildWidget()
    );
  }

  /** The row's own view, without its margin. */
  protected createChildWidget(): ComponentChildren {
    return null;
  }
}

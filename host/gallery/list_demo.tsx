/*
 * Drives a list through its states: filled, empty, failed, ended, and with one row that breaks.
 * Page arguments choose the number of pages, the columns and the login flag. The provider waits
 * briefly, fails when offline and otherwise stamps each row with the number of the load that made
 * it, so a reload is visible on screen.
 */
import { ToastErrorException } from "#http/request_error";
import { bool, intOrNull, record } from "#json/record";
import { UKBaseItemAdapter } from "#kit/list/item_adapter";
import { UKListView } from "#kit/list/list_view";
import { type ListPage, UKListViewProvider } from "#kit/list/list_view_provider";
import { UKNavigationBar } from "#kit/navigation_bar";
import { usePageArguments } from "#kit/page/page_arguments";
import { PageFrame } from "#kit/page/page_frame";
import type { PageContext } from "#platform/page_context";
import { wait } from "#platform/time";
import css from "./demo_page.module.css";

class DemoRow extends UKBaseItemAdapter {
  constructor(
    readonly number: number,
    readonly load: number,
  ) {
    super();
  }

  /**
   * Heights repeat every five rows: row 3 gets 72 + 3 × 12 = 108px, row 5 is back at 72px.
   */
  protected override createChildWidget() {
    if (this.number === 3 && this.load === 1) throw new Error("This row is broken on purpose, until the next load");
    return (
      <div class={css.card} style={{ height: `${72 + (this.number % 5) * 12}px` }}>
        第 {this.number} 行<small> {this.load}</small>
      </div>
    );
  }
}

class DemoProvider extends UKListViewProvider<DemoRow> {
  /**
   * Counts for this provider alone; a new provider starts over, and its row 3 breaks again.
   */
  #loads = 0;

  constructor(
    page: PageContext,
    private readonly pages: number,
  ) {
    super(page);
  }

  protected override async onRequest(): Promise<ListPage<DemoRow>> {
    await wait(300);
    if (!navigator.onLine) throw new ToastErrorException("网络不给力");
    // Raised after the offline check, so a failed request uses up no number.
    const load = ++this.#loads;
    const first = (this.pageNum - 1) * this.pageSize + 1;
    const items = Array.from({ length: this.pageSize }, (_, index) => new DemoRow(first + index, load));
    // With pages at 0 the first request returns no items and reports the end, as 1 >= 0.
    return { items: this.pages === 0 ? [] : items, isEnd: this.pageNum >= this.pages };
  }
}

/** How long and wide the list is, and whether it is only for users who are logged in. */
class ListArguments extends record({ pages: intOrNull, columns: intOrNull, needsLogin: bool }) {}

/** A list in all its states. */
export function ListDemo() {
  const { pages, columns, needsLogin } = usePageArguments(ListArguments);
  // The login flag is set after construction, so the constructor can't rely on it.
  return (
    <UKListView
      create={(page) => Object.assign(new DemoProvider(page, pages ?? 100), { needsLogin })}
      frame={(content) => <PageFrame bar={<UKNavigationBar title="List" />}>{content}</PageFrame>}
      columns={columns ?? 1}
    />
  );
}

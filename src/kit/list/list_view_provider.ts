import { reportError } from "#platform/errors";
import { RefreshType, UKPageViewProvider } from "../page/page_view_provider";
import { UKBaseItemAdapter } from "./item_adapter";

/** What stands under the rows. */
type UKListViewFooterState = "complete" | "loading" | "noData" | "failed";

export interface ListPage<Row> {
  items: Row[];
  /** Whether this is the last page; when the server doesn't say, a page that isn't full is. */
  isEnd?: boolean | null;
  /** What the request for the next page takes as `pageToken`. Without one the token stays as it is. */
  token?: string | null;
}

/**
 * Loads a list page by page. Only a successful load moves the page number, and rows on the screen are never lost to
 * a failed one.
 */
export abstract class UKListViewProvider<Row = UKBaseItemAdapter, Choice = unknown> extends UKPageViewProvider<
  Row[],
  ListPage<Row>
> {
  /** The page to request, from 1. */
  pageNum = 1;
  /** What the page before it has brought along for the request, null for the first one. */
  pageToken: string | null = null;
  readonly pageSize: number = 20;
  enablePullUp = true;
  enablePullDown = true;
  footerState: UKListViewFooterState = "complete";
  /** The element that scrolls the rows, while the list is shown. */
  scroller: HTMLElement | null = null;
  /** What the user wants to see, such as a category: `onRequest` loads by it. */
  choice!: Choice;
  /** What the rows on the screen were loaded by. */
  #shownChoice!: Choice;
  #lastPage = 1;
  #lastToken: string | null = null;
  #isLoading = false;
  readonly #keptRows = new Set<UKBaseItemAdapter>();

  protected override async load(refreshType: RefreshType): Promise<void> {
    this.pageNum = refreshType === RefreshType.loadMore ? this.#lastPage + 1 : 1;
    this.pageToken = this.#lastToken;
    this.#isLoading = true;
    await super.load(refreshType);
  }

  /** Shows by another choice. The rows stay until its own are there; when those can't be had, the last choice is back. */
  async choose(choice: Choice): Promise<void> {
    this.choice = choice;
    if (this.state !== "onNormal") return this.beginLoading();
    this.safetyNotifyListeners();
    await this.load(RefreshType.choice);
  }

  /** Whether the rows on the screen are still those of the last choice. */
  get isChoosing(): boolean {
    return this.state === "onNormal" && this.choice !== this.#shownChoice;
  }

  /**
   * A silent load brings as many pages as the user has loaded: what he reads stays where it is. At the top of the list
   * a full page does, too.
   */
  protected override async requestData(refreshType: RefreshType): Promise<ListPage<Row>> {
    const lastPage = this.#lastPage;
    const isNewest = this.beginLoad("pages");
    const first = await this.onRequest(refreshType);
    const isEnough = this.scroller?.scrollTop === 0 && first.items.length >= this.pageSize;
    if (refreshType !== RefreshType.silent || isEnough) return first;
    const items = [...first.items];
    let page = first;
    while (isNewest() && this.pageNum < lastPage && !this.isNoMoreData(page.isEnd, page.items)) {
      this.pageNum++;
      this.pageToken = page.token === undefined ? this.pageToken : page.token;
      page = await this.onRequest(RefreshType.loadMore);
      items.push(...page.items);
    }
    return { ...first, items, token: page.token, isEnd: page.isEnd ?? page.items.length < this.pageSize };
  }

  /** The user pulled the list down; settles when the answer is there. */
  onRefresh(): Promise<void> {
    return this.load(RefreshType.pullDown);
  }

  /** The user came near the end of the list, or wants to try again there. */
  async onLoading(): Promise<void> {
    if (this.#isLoading) return;
    this.footerState = "loading";
    this.safetyNotifyListeners();
    await this.load(RefreshType.loadMore);
  }

  protected override onPageSuccess({ items, isEnd, token = this.pageToken }: ListPage<Row>): void {
    this.#isLoading = false;
    this.#lastPage = this.pageNum;
    this.#lastToken = token;
    this.#shownChoice = this.choice;
    const isNextPage = this.refreshType === RefreshType.loadMore;
    const rows = isNextPage ? [...(this.data ?? []), ...items] : items;
    this.footerState = this.isNoMoreData(isEnd, items) ? "noData" : "complete";
    this.showData(this.isEmptyData(rows) ? null : rows);
  }

  protected override async onError(error: unknown): Promise<void> {
    this.#isLoading = false;
    this.pageNum = this.#lastPage;
    if (this.isChoosing) this.choice = this.#shownChoice;
    if (this.refreshType === RefreshType.loadMore) this.footerState = "failed";
    else if (this.footerState === "loading") this.footerState = "complete"; // a refresh took the place of the next page
    this.safetyNotifyListeners(); // also when nothing has changed: the end may have been reached meanwhile
    await super.onError(error);
  }

  /** Rows that leave the list end what they began, such as listeners and timers, unless the page keeps them. */
  protected override replaceData(rows: Row[] | null): void {
    const left = new Set(this.data);
    for (const row of rows ?? []) {
      left.delete(row);
      if (row instanceof UKBaseItemAdapter && row.isDisposed) reportError(new Error("A row came back that isn't kept"));
    }
    super.replaceData(rows);
    for (const row of left) {
      if (!(row instanceof UKBaseItemAdapter)) continue;
      if (row.isKept) this.#keptRows.add(row);
      else row.dispose();
    }
  }

  override dispose(): void {
    super.dispose();
    this.replaceData(null);
    for (const row of this.#keptRows) row.dispose();
  }

  protected isEmptyData(rows: Row[]): boolean {
    return rows.length === 0;
  }

  protected isNoMoreData(isEnd: boolean | null | undefined, items: Row[]): boolean {
    return (isEnd ?? items.length < this.pageSize) || items.length === 0;
  }
}

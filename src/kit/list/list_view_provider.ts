import { reportError } from "#platform/errors";
import { aMoment, wait } from "#platform/time";
import { RefreshType, UKPageViewProvider } from "../page/page_view_provider";
import { UKBaseItemAdapter } from "./item_adapter";

/** What stands under the rows. */
type UKListViewFooterState = "complete" | "loading" | "noData" | "failed";

export interface ListPage<Row> {
  items: Row[];
  /** Whether this is the last page; when the server doesn't say, a page that isn't full is. */
  isEnd?: boolean | null;
  /** How many rows the server has sent, where some may be missing in `items`. */
  sent?: number;
  /** What the request for the next page takes as `pageToken`. Without one the token stays as it is. */
  token?: string | null;
  /** Whether the rows couldn't be had, though the rest of the page could. The list's end offers to try again. */
  isLost?: boolean;
}

/** What has been loaded of a list. */
interface LoadedPage<Row> {
  rows: Row[];
  /** What the next page is asked for with. */
  token: string | null;
  isLast: boolean;
  /** Whether the first page has been loaded anew since, and it hasn't. */
  isOld?: boolean;
}

/** Places in the list. */
interface Range {
  first: number;
  last: number;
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
  /** What the page before it has brought along for the request. The first one gets the last page's; null when there is none. */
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
  #pages: LoadedPage<Row>[] = [];
  /** The rows that the user sees: as far as nobody tells, all of them. */
  #seen: Range = { first: 0, last: Number.POSITIVE_INFINITY };
  #isLoading = false;
  /** Whether pages that the user sees are being loaded anew. */
  #isRenewing = () => false;
  readonly #keptRows = new Set<UKBaseItemAdapter>();

  protected override async load(refreshType: RefreshType): Promise<void> {
    this.pageNum = refreshType === RefreshType.loadMore ? this.#pages.length + 1 : 1;
    this.pageToken = this.#pages.at(-1)?.token ?? null;
    this.beginLoad("seen");
    this.#isLoading = true;
    await super.load(refreshType);
    if (!this.#isLoading) await this.#renewSeen();
  }

  /** Shows by another choice. The rows stay until its own are there; when those can't be had, the last choice is back. */
  async choose(choice: Choice): Promise<void> {
    this.choice = choice;
    if (this.state !== "onNormal") return this.beginLoading();
    this.safetyNotifyListeners();
    await this.load(RefreshType.choice);
  }

  /** What is chosen is seen from its first row on. */
  protected showFirstRow(scroller: HTMLElement): void {
    scroller.scrollTop = 0;
  }

  /** Whether the rows on the screen are still those of the last choice. */
  get isChoosing(): boolean {
    return this.state === "onNormal" && this.choice !== this.#shownChoice;
  }

  /** The list tells which rows the user sees. */
  seeRows(seen: Range): void {
    this.#seen = seen;
    if (!this.#isLoading) void this.#renewSeen();
  }

  /**
   * A silent load brings the first page. What the user reads further down stays in place, and is loaded anew as he sees
   * it: page by page, each shown as it comes. A lost one is asked for again when he moves the list after a moment.
   */
  async #renewSeen(): Promise<void> {
    if (this.#isRenewing() || this.#oldPageSeen < 0) return;
    const isNewest = this.beginLoad("seen");
    this.#isRenewing = isNewest;
    while (isNewest() && this.#oldPageSeen >= 0) {
      const index = this.#oldPageSeen;
      this.pageNum = index + 1;
      this.pageToken = this.#pages[index - 1]?.token ?? null;
      const page = await this.onRequest(RefreshType.loadMore).catch(reportError);
      if (!page) await wait(aMoment);
      if (!page || !isNewest()) break;
      this.#takePage(index, page);
    }
    if (isNewest()) this.#isRenewing = () => false;
  }

  /** The first page that the user sees and that is old; -1 when there is none. */
  get #oldPageSeen(): number {
    const [first, last] = [this.#pageAt(this.#seen.first), this.#pageAt(this.#seen.last)];
    return this.#pages.findIndex(({ isOld }, index) => isOld && index >= first && index <= last);
  }

  /** The page with a row, or the last one. */
  #pageAt(row: number): number {
    let end = 0;
    const index = this.#pages.findIndex(({ rows }) => {
      end += rows.length;
      return row < end;
    });
    return index < 0 ? this.#pages.length - 1 : index;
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

  protected override onPageSuccess(page: ListPage<Row>): void {
    const isChosen = this.isChoosing; // also when a silent load has taken the place of the choice's own
    const isSilent = this.refreshType === RefreshType.silent && !isChosen;
    this.#isLoading = false;
    this.#shownChoice = this.choice;
    if (isSilent) for (const old of this.#pages) old.isOld = true;
    this.#takePage(this.pageNum - 1, page, isSilent ? this.#pageAt(this.#seen.last) + 1 : this.pageNum);
    if (isChosen && this.scroller) this.showFirstRow(this.scroller);
  }

  /** Puts a page in its place. Of those behind it, so many are left as `count` says, and none behind the last of the list. */
  #takePage(index: number, answer: ListPage<Row>, count = this.#pages.length): void {
    const { items, isEnd, sent = items.length, token = this.pageToken, isLost } = answer;
    const page = { rows: items, token, isLast: sent === 0 || (isEnd ?? sent < this.pageSize) };
    const next = page.isLast ? [] : this.#pages.slice(index + 1, count);
    this.#pages = isLost ? [] : [...this.#pages.slice(0, index), page, ...next];
    this.footerState = this.#pages.at(-1)?.isLast ? "noData" : "complete";
    if (isLost) this.footerState = "failed";
    const rows = this.#pages.flatMap((loaded) => loaded.rows);
    this.showData(this.isEmptyData(rows) ? null : rows);
  }

  protected override async onError(error: unknown): Promise<void> {
    this.#isLoading = false;
    this.pageNum = this.#pages.length || 1;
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
    if (!rows) this.#pages = [];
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
}

import { NotificationCenter } from "#bridge/notification_center";
import { UKBaseItemAdapter } from "#kit/list/item_adapter";
import { type ListPage, UKListViewProvider } from "#kit/list/list_view_provider";
import { reportError } from "#platform/errors";
import type { PageContext } from "#platform/page_context";
import { atMost } from "#platform/time";

/** After these the server recommends other jobs. */
const resumeChanges = ["userResumeInfoDidChange", "realNameAuthSuccess"] as const;

/** How long the page waits for what it says of the application, in ms; then it shows what the host has told. */
const patience = 3000;

/** The first row of such a page, with what came of the application. */
export abstract class ResultHead extends UKBaseItemAdapter {
  override isKept = true;

  /** Fetches what the row shows, once for the page; a load that fails is tried again with the next load of jobs. */
  abstract load(): Promise<unknown>;
}

/** The rows of a page that tells what came of an application: the outcome, and below it further jobs. */
export abstract class ResultListProvider<Head extends ResultHead = ResultHead> extends UKListViewProvider {
  #headLoad: Promise<unknown> | null = null;

  constructor(
    page: PageContext,
    readonly head: Head,
  ) {
    super(page);
  }

  override init(): void {
    super.init();
    this.addRemover(() => this.head.dispose());
    for (const event of resumeChanges) {
      this.addRemover(NotificationCenter.addEventListener(event, () => void this.onlyRequest()));
    }
  }

  protected abstract fetchJobRows(): Promise<UKBaseItemAdapter[]>;

  protected override async onRequest(): Promise<ListPage<UKBaseItemAdapter>> {
    const jobRows = this.fetchJobRows();
    jobRows.catch(() => {}); // it is looked at once the head stands
    this.#headLoad ??= this.head.load().catch((error) => {
      this.#headLoad = null;
      reportError(error);
    });
    await atMost(patience, this.#headLoad);
    if (this.state === "onLoading" && !this.isDisposed) {
      this.footerState = "loading";
      this.showData([this.head]);
    }
    return { items: [this.head, ...(await jobRows)], isEnd: true };
  }

  /** The page tells of one user's application: there is nothing to load for the next one. */
  protected override observedLogout(): void {
    this.page.pop().catch(reportError);
  }

  /** There is one page of jobs: whoever wants more gets those that were lost. */
  override async onLoading(): Promise<void> {
    if (this.footerState !== "failed") return;
    this.footerState = "loading";
    this.safetyNotifyListeners();
    await this.onlyRequest();
  }

  protected override async onError(error: unknown): Promise<void> {
    await super.onError(error);
    if (this.footerState !== "noData") this.footerState = "failed"; // else the last jobs stay, be it that there are none
    this.safetyNotifyListeners();
  }
}

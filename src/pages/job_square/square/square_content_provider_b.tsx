import { NotificationCenter } from "#bridge/notification_center";
import type { UKBaseItemAdapter } from "#kit/list/item_adapter";
import { type ListPage, UKListViewProvider } from "#kit/list/list_view_provider";
import { RefreshType } from "#kit/page/page_view_provider";
import type { Remover } from "#platform/change_notifier";
import { reportError } from "#platform/errors";
import type { PageContext } from "#platform/page_context";
import { aMoment, atMost } from "#platform/time";
import { FeedEnd } from "./feed_end";
import { feedRows } from "./feed_rows";
import type { JobSquareSeckillEntity } from "./seckill_records";
import { JobSquareService } from "./service";
import type { SquarePageProvider } from "./square_page_provider";
import { TitleLimitTimeViewModel } from "./title_limit_time_view_model";

const longFeed = 6;
const saleLoad = "flash sale";
/**
 * How long after a lost answer, or one that knows nothing of the beginning yet, a slot that begins is asked for again, in
 * ms; a busy server has longer each time.
 */
const retryTime = 5000;

/** What the user has done on other pages: each makes the slots of the flash sale stale. */
const userActions = [
  "apply_partJob_success_notification",
  "seckill_job_refresh_event",
  "pay_order_success_notification",
] as const;

/** Loads the feed page by page, and with its first page the flash sale. */
export class SquareContentProviderB extends UKListViewProvider {
  /** The flash sale stands, but there is no feed to show under it. */
  hasFailed = false;
  #stopWaiting: Remover = () => {};

  constructor(
    page: PageContext,
    readonly square: SquarePageProvider,
  ) {
    super(page);
  }

  override init(): void {
    this.stateViewPresenter.noMoreCanLoadView = () => <FeedEnd provider={this} />;
    super.init();
    for (const event of userActions) {
      this.addRemover(NotificationCenter.addEventListener(event, () => this.#refreshInPlace()));
    }
    // With another resume other jobs are recommended, from the first one on.
    this.addRemover(NotificationCenter.addEventListener("userResumeInfoDidChange", () => this.normalRefreshData()));
    this.addRemover(
      NotificationCenter.addEventListener("get_home_address_event", (_, { isRefreshList }) => {
        void this.square.address.refresh();
        if (isRefreshList) this.normalRefreshData();
      }),
    );
  }

  /** Loads everything anew from the top, while the page keeps showing what it shows. */
  normalRefreshData(): void {
    if (this.scroller) this.scroller.scrollTop = 0;
    void this.onlyRequest();
  }

  /** Who applies for one job after the other goes on where the last one stood: a feed that was scrolled stays. */
  #refreshInPlace(): void {
    void (this.scroller?.scrollTop ? this.#refreshSeckill() : this.onlyRequest());
  }

  /** Nothing of the last user stays to be seen. */
  protected override observedLogout(): void {
    this.square.forgetUser();
    super.observedLogout();
  }

  protected override async onRequest(refreshType: RefreshType): Promise<ListPage<UKBaseItemAdapter>> {
    if (refreshType === RefreshType.loadMore) return this.#getFeedPage();
    const isNewest = this.beginLoad("first page");
    const isNewestSale = this.beginLoad(saleLoad);
    const sale = this.#getSlots();
    const [feed] = await Promise.allSettled([this.#getFeedPage()]);
    const isLoaded = feed.status === "fulfilled";
    const slots = await atMost(aMoment, sale);
    if (!isNewest()) return { items: [] };
    if (slots === undefined) void sale.then((late) => late && this.#takeSeckill(late, isNewestSale));
    else if (isNewestSale() && (slots || isLoaded)) this.#showSeckill(slots ?? []);

    this.hasFailed = !isLoaded;
    if (isLoaded) {
      this.square.setRecommendListThan6(feed.value.items.length >= longFeed);
      return feed.value;
    }
    if (this.data?.length || !this.square.seckill) throw feed.reason;
    reportError(feed.reason);
    return { items: [], isEnd: true };
  }

  /** Without jobs there may still be a flash sale: the end of the list says what is wrong. */
  protected override isEmptyData(): boolean {
    return false;
  }

  async #getFeedPage(): Promise<ListPage<UKBaseItemAdapter>> {
    const page = await JobSquareService.getFeedPage(this.pageNum, this.pageSize);
    return { items: feedRows(page?.results ?? []), isEnd: page?.isEnd ?? true };
  }

  /** The slots of the flash sale; null when they can't be had. */
  async #getSlots(): Promise<JobSquareSeckillEntity[] | null> {
    return (await JobSquareService.getSeckillSlots().catch(reportError)) ?? null;
  }

  /** Loads the flash sale alone: the feed stays where the user is, and the sale at the slot that is shown. */
  async #refreshSeckill(wait = retryTime): Promise<void> {
    const isNewest = this.beginLoad(saleLoad);
    const slots = await this.#getSlots();
    if (slots) this.#takeSeckill(slots, isNewest, wait);
    else if (isNewest()) this.#refreshLater(wait);
  }

  #refreshLater(wait: number): void {
    this.#stopWaiting();
    this.#stopWaiting = this.addTimeout(() => void this.#refreshSeckill(wait * 2), wait);
  }

  /** A flash sale that comes after the jobs would push them down: it waits until the user looks elsewhere. */
  #takeSeckill(slots: JobSquareSeckillEntity[], isNewest: () => boolean, wait?: number): void {
    const show = () => isNewest() && this.#showSeckill(slots, this.square.seckill?.currentSeckill, wait);
    if (this.square.seckill || slots.length === 0 || !this.page.isInView) return void show();
    const remove = this.addRemover(
      this.page.observe({
        onPageHide: () => {
          remove();
          show();
        },
      }),
    );
  }

  #showSeckill(slots: JobSquareSeckillEntity[], shown?: JobSquareSeckillEntity, wait = retryTime): void {
    const refresh = () => void this.#refreshSeckill();
    this.square.setSeckill(slots.length > 0 ? new TitleLimitTimeViewModel(slots, refresh, shown) : null);
    if (slots.some(({ isBehind }) => isBehind)) this.#refreshLater(wait);
  }
}

import { NotificationCenter } from "#bridge/notification_center";
import { jsonToBoolNullable } from "#json/json_safety";
import type { UKBaseItemAdapter } from "#kit/list/item_adapter";
import { type ListPage, UKListViewProvider } from "#kit/list/list_view_provider";
import { RefreshType } from "#kit/page/page_view_provider";
import { reportError } from "#platform/errors";
import type { PageContext } from "#platform/page_context";
import { FeedEnd } from "./feed_end";
import { feedRows } from "./feed_rows";
import type { JobSquareSeckillEntity } from "./seckill_records";
import { JobSquareService } from "./service";
import type { SquarePageProvider } from "./square_page_provider";
import { TitleLimitTimeViewModel } from "./title_limit_time_view_model";

const longFeed = 6;
const saleLoad = "flash sale";
/** Who waits for a slot to begin gets it so many milliseconds after a lost answer; a busy server has longer each time. */
const retryTime = 5000;

/** What the user has done on other pages: each makes the slots of the flash sale stale, and the choice of jobs. */
const userActions = [
  "apply_partJob_success_notification",
  "seckill_job_refresh_event",
  "pay_order_success_notification",
  "userResumeInfoDidChange",
];

/** Loads the feed page by page, and with its first page the flash sale. */
export class SquareContentProviderB extends UKListViewProvider {
  /** The flash sale stands, but there is no feed to show under it. */
  hasFailed = false;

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
    this.addRemover(
      NotificationCenter.addEventListener("get_home_address_event", (_, { isRefreshList }) => {
        this.square.loadAddress().catch(reportError);
        if (jsonToBoolNullable(isRefreshList)) this.normalRefreshData();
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

  protected override async onRequest(refreshType: RefreshType): Promise<ListPage<UKBaseItemAdapter>> {
    if (refreshType === RefreshType.loadMore) return this.#getFeedPage(this.data?.length ?? 0);
    const isNewest = this.beginLoad("first page");
    const isNewestSale = this.beginLoad(saleLoad);
    const [slots, feed] = await Promise.allSettled([JobSquareService.getSeckillSlots(), this.#getFeedPage(0)]);
    if (!isNewest()) return { items: [] };
    if (slots.status === "rejected") reportError(slots.reason);
    else if (isNewestSale()) this.#showSeckill(slots.value);

    this.hasFailed = feed.status === "rejected";
    if (feed.status === "fulfilled") {
      if (slots.status === "rejected" && isNewestSale()) this.#showSeckill([]);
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

  async #getFeedPage(position: number): Promise<ListPage<UKBaseItemAdapter>> {
    const page = await JobSquareService.getFeedPage(this.pageNum, this.pageSize);
    return { items: feedRows(page?.results ?? [], position), isEnd: page?.isEnd ?? true };
  }

  /** Loads the flash sale alone: the feed stays where the user is, and the sale at the slot that is shown. */
  async #refreshSeckill(wait = retryTime): Promise<void> {
    const isNewest = this.beginLoad(saleLoad);
    try {
      const slots = await JobSquareService.getSeckillSlots();
      if (isNewest()) this.#showSeckill(slots, this.square.seckill?.currentSeckill);
    } catch (error) {
      reportError(error);
      if (isNewest()) this.addTimeout(() => isNewest() && this.#refreshSeckill(wait * 2), wait);
    }
  }

  #showSeckill(slots: JobSquareSeckillEntity[], shown?: JobSquareSeckillEntity): void {
    const refresh = () => void this.#refreshSeckill();
    this.square.setSeckill(slots.length > 0 ? new TitleLimitTimeViewModel(slots, refresh, shown) : null);
  }
}

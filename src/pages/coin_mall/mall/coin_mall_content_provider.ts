import { coinBalance } from "#activity/accounts";
import type { UKBaseItemAdapter } from "#kit/list/item_adapter";
import { type ListPage, UKListViewProvider } from "#kit/list/list_view_provider";
import { ViewRow } from "#kit/list/view_row";
import { UKLoadingHUD } from "#kit/loading_hud";
import { RefreshType } from "#kit/page/page_view_provider";
import { keepTapsSafe } from "#kit/page/place_above";
import { listenToRest } from "#kit/page/settling";
import { UKScreenUtil } from "#kit/screen_util";
import { TabController } from "#kit/tabs/tab_controller";
import { isAndroid } from "#platform/device";
import { reportError } from "#platform/errors";
import { aMoment, atMost } from "#platform/time";
import { defaultOrder, type FilterData } from "./filter_data";
import { GoodsCard } from "./goods_card";
import { raffleOfUser } from "./raffle/raffle_of_user";
import { GoodCategoryEntity } from "./records";
import { MallService } from "./service";

/** What the goods are, and in which order. */
interface Choice {
  tab: number;
  /** Null until the user has chosen one. */
  filter: FilterData | null;
}

interface GoodsPage extends ListPage<UKBaseItemAdapter> {
  /** There only when the whole page was loaded. */
  categories?: GoodCategoryEntity[];
  /** Whether they are all that could be loaded. */
  hasLostGoods?: boolean;
}

const everything = new GoodCategoryEntity({ id: 0, name: "全部" });

/** How many goods reach the end of the screen, with the categories at its top. */
const goodsToPin = 5;

/** Loads the goods of the mall by category and order, and gives the raffle its place above them. */
export class CoinMallContentProvider extends UKListViewProvider<UKBaseItemAdapter, Choice> {
  override isOfTheDay = true;
  override choice: Choice = { tab: 0, filter: null };
  categories: GoodCategoryEntity[] = [];
  /** The category that the user has tapped. */
  readonly tabs = new TabController();
  /** Whether the goods couldn't be had, though all else is there. */
  hasLostGoods = false;
  isRaffleShow = false;

  override init(): void {
    super.init();
    this.stateViewPresenter.noMoreDataText = () => (this.data?.length ? "我是有底线的" : "");
    for (const fact of [coinBalance, raffleOfUser]) this.addRemover(fact.follow(this.page));
    // A raffle that came too late for the first goods is there when the user is back.
    this.addRemover(this.page.observe({ onPageHide: () => this.#placeRaffle() }));
    this.addRemover(
      this.tabs.addListener(() => {
        if (this.tabs.index !== this.choice.tab) void this.#showGoods({ ...this.choice, tab: this.tabs.index });
      }),
    );
  }

  /** Gives the raffle its place, or takes it away. The goods move by it, unless they are all that is seen. */
  #placeRaffle(): void {
    const { scroller, stickyOffset } = this;
    const scrolled = scroller?.scrollTop ?? 0;
    const isRaffleShow = Boolean(raffleOfUser.value);
    if (isRaffleShow === this.isRaffleShow) return;
    if (scroller) keepTapsSafe(scroller);
    this.isRaffleShow = isRaffleShow;
    this.reloadData();
    if (!scroller || scrolled < stickyOffset) return;
    requestAnimationFrame(() => {
      scroller.scrollTop = scrolled + this.stickyOffset - stickyOffset;
    });
  }

  /** In units of the design. */
  get topAreaHeight(): number {
    return this.isRaffleShow ? 353 : 194;
  }

  /** How far the page is scrolled when the categories reach the bar; whole pixels, as pages scroll by no others. */
  get stickyOffset(): number {
    return Math.ceil(UKScreenUtil.relativeWidth(this.topAreaHeight) - UKScreenUtil.navigationBarHeight);
  }

  /** The goods are the same for everybody, and the coins follow by themselves. The raffle waits for a finger to leave. */
  protected override observedLogin(): void {
    void raffleOfUser.refresh().then(() => {
      if (!this.scroller || !this.page.isInView) return this.#placeRaffle();
      const place = () => {
        stopWaiting();
        this.#placeRaffle();
      };
      const stopWaiting = this.addRemover(listenToRest(this.scroller, place, { isAnyRest: true }));
    });
  }

  protected override observedLogout(): void {
    if (this.state === "onLoading") return super.observedLogout();
    this.#placeRaffle();
    if (this.isChoosing || this.footerState === "loading") void this.load(this.refreshType); // the last user's answer is dropped
  }

  /** Shows the goods in another order. */
  sortBy(filter: FilterData): void {
    void this.#showGoods({ ...this.choice, filter });
  }

  async #showGoods(choice: Choice): Promise<void> {
    const load = () => this.choose(choice);
    await UKLoadingHUD.during(this.page, load, () => {}).catch(reportError);
  }

  /** When the chosen goods can't be had, be it by a later load, the last choice is back, and with it its tab. */
  protected override onError(error: unknown): Promise<void> {
    const told = super.onError(error);
    this.tabs.index = this.choice.tab;
    return told;
  }

  /** The user pulled the page down. The loading box stays a little, so that the refresh is seen. */
  override async onRefresh(): Promise<void> {
    const hideLoading = UKLoadingHUD.show(this.page);
    await super.onRefresh();
    this.addTimeout(hideLoading, 1000);
  }

  protected override async onRequest(refreshType: RefreshType): Promise<GoodsPage> {
    const { choice } = this;
    const isFirst = refreshType === RefreshType.first;
    if (refreshType === RefreshType.silent) void raffleOfUser.refresh(); // its draws are of the day
    if (!isFirst && refreshType !== RefreshType.pullDown) return this.#loadGoods(choice);
    const top = Promise.all([coinBalance.refresh(), raffleOfUser.refresh()]);
    const lostGoods = (error: unknown): GoodsPage => {
      if (!isFirst) throw error; // the last ones stay
      reportError(error);
      return { items: [], isEnd: true, hasLostGoods: true };
    };
    const [categories, goods] = await Promise.all([
      this.#loadCategories(),
      this.#loadGoods({ ...choice, tab: 0 }).catch(lostGoods),
    ]);
    await atMost(aMoment, top);
    this.#placeRaffle();
    return { ...goods, categories };
  }

  /** Refused categories leave those goods that need none. */
  async #loadCategories(): Promise<GoodCategoryEntity[]> {
    const { success, data } = await MallService.getGoodCategory.envelope({ deviceOS: isAndroid() ? 2 : 1 });
    return [everything, ...((success && data) || [])];
  }

  async #loadGoods({ tab, filter }: Choice): Promise<GoodsPage> {
    const categoryId = (tab > 0 && this.categories[tab]?.id) || 0;
    const { pageNum, pageSize } = this;
    const { sortType, sortMethod } = filter ?? defaultOrder;
    const page = await MallService.getGoodsList({ categoryId, pageNum, pageSize, sortType, sortMethod });
    const items = (page?.results ?? []).map((goods) => new ViewRow(GoodsCard, { goods, listIndex: tab }));
    return { items, isEnd: page?.isEnd ?? true };
  }

  protected override onPageSuccess(page: GoodsPage): void {
    this.hasLostGoods = page.hasLostGoods ?? false;
    if (page.categories) {
      this.categories = page.categories;
      this.choice.tab = 0;
      this.tabs.index = 0;
    }
    super.onPageSuccess(page);
  }

  /** An empty category is shown as such, below the user's coins. */
  protected override isEmptyData(): boolean {
    return false;
  }

  get #canPin(): boolean {
    return (this.data?.length ?? 0) >= goodsToPin;
  }

  /** Few goods leave the whole page in sight. The place of many is there once they are drawn. */
  protected override showFirstRow(scroller: HTMLElement): void {
    requestAnimationFrame(() => {
      scroller.scrollTop = this.#canPin ? this.stickyOffset : 0;
    });
  }

  /** Brings the categories to the top, if there are goods enough below them, and tells where their bar begins. */
  pinCategories(): number {
    const { stickyOffset, scroller } = this;
    if (scroller && this.#canPin) scroller.scrollTop = Math.max(scroller.scrollTop, stickyOffset);
    return UKScreenUtil.navigationBarHeight + Math.max(0, stickyOffset - (scroller?.scrollTop ?? 0));
  }
}

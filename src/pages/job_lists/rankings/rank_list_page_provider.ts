import { RequestError } from "#http/request_error";
import { UKPageViewProvider } from "#kit/page/page_view_provider";
import { hasConnection } from "#platform/device";
import { reportError } from "#platform/errors";
import type { PageContext } from "#platform/page_context";
import { aMoment, atMost } from "#platform/time";
import { RankTabNotifier } from "./rank_tab_notifier";
import type { RankingConfigParamsBean } from "./records";
import { RankListNewService } from "./service";

/** Fewer rankings get no tabs: the page shows the one for which it was opened. */
export const leastTabs = 4;

/** Learns which rankings a label has. Without an answer the page still opens, with the ranking it was asked for. */
export class RankListPageProvider extends UKPageViewProvider<RankingConfigParamsBean[]> {
  readonly tabs = new RankTabNotifier();

  constructor(
    page: PageContext,
    readonly labelId: string,
    readonly rankingType: number,
  ) {
    super(page);
  }

  protected override async onRequest(): Promise<RankingConfigParamsBean[]> {
    try {
      const askedTabs = RankListNewService.getRankTab({ labelId: this.labelId });
      // A user who sees no jobs yet can have them without the tabs.
      const collection = await (this.data ? askedTabs : atMost(4 * aMoment, askedTabs));
      if (collection === undefined) throw RequestError.lost();
      const rankings = collection?.rankingConfigParams ?? [];
      this.isOfTheVisit = false;
      if (rankings.length >= leastTabs) return rankings;
      // It brings little more than a picture, which may come later than the jobs.
      const asked = RankListNewService.getRankTabDetail({ id: this.rankingType });
      const ranking = await atMost(aMoment, asked);
      if (ranking === undefined) void asked.then((late) => late && this.data?.length === 0 && this.showData([late]));
      return ranking ? [ranking] : (this.data ?? []);
    } catch (error) {
      // What is on the screen stays; and who is back online tries again to have the tabs, too.
      if (this.data || !hasConnection()) throw error;
      reportError(error);
      this.isOfTheVisit = true; // the tabs may come when the user is back
      return [];
    }
  }

  protected override showData(rankings: RankingConfigParamsBean[]): void {
    const types = rankings.map(({ type }) => type);
    // Other rankings bring lists of their own: whoever reads on in this one gets them at another return.
    const isRead = this.data?.length === 0 && this.tabs.list?.scroller?.scrollTop;
    if (isRead && types.some((type) => type !== this.rankingType)) {
      this.isOfTheVisit = true;
      return;
    }
    if (!this.data?.length) this.tabs.index = Math.max(0, types.lastIndexOf(this.rankingType));
    super.showData(rankings);
  }
}

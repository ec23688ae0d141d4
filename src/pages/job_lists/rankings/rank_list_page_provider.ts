import { UKPageViewProvider } from "#kit/page/page_view_provider";
import { reportError } from "#platform/errors";
import type { PageContext } from "#platform/page_context";
import { RankTabNotifier } from "./rank_tab_notifier";
import type { RankingConfigParamsBean } from "./records";
import { RankListNewService } from "./service";

/** Fewer rankings get no tabs: the page shows the one for which it was opened. */
export const leastTabs = 4;

/** Learns which rankings a label has. Without an answer the page still opens, with the ranking it was asked for. */
export class RankListPageProvider extends UKPageViewProvider<RankingConfigParamsBean[]> {
  tabs = new RankTabNotifier();

  constructor(
    page: PageContext,
    readonly labelId: string,
    readonly rankingType: number,
  ) {
    super(page);
  }

  protected override async onRequest(): Promise<RankingConfigParamsBean[]> {
    const collection = await RankListNewService.getRankTab({ labelId: this.labelId }).catch(reportError);
    const rankings = collection?.rankingConfigParams ?? [];
    if (rankings.length >= leastTabs) return rankings;
    const ranking = await RankListNewService.getRankTabDetail({ id: this.rankingType }).catch(reportError);
    return ranking ? [ranking] : [];
  }

  protected override onPageSuccess(rankings: RankingConfigParamsBean[]): void {
    const types = rankings.map(({ type }) => type);
    this.tabs = new RankTabNotifier(Math.max(0, types.lastIndexOf(this.rankingType)));
    super.onPageSuccess(rankings);
  }
}

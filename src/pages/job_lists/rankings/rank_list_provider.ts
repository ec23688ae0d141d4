import { HostLocationPlugin } from "#bridge/host_location_plugin";
import { NotificationCenter } from "#bridge/notification_center";
import { fetchModule, ModuleParam } from "#http/module_api";
import { pageOf } from "#http/readers";
import { JobEntity } from "#jobs/job_records";
import { type Id, jsonToId } from "#json/json_safety";
import { UKBaseConfig } from "#kit/config";
import { EmptyItemViewModel } from "#kit/list/empty_rows";
import type { UKBaseItemAdapter } from "#kit/list/item_adapter";
import { type ListPage, UKListViewProvider } from "#kit/list/list_view_provider";
import { ViewRow } from "#kit/list/view_row";
import { RefreshType } from "#kit/page/page_view_provider";
import { px } from "#kit/screen_util";
import { Dropped, reportError } from "#platform/errors";
import type { PageContext } from "#platform/page_context";
import { aMoment, atMost } from "#platform/time";
import { RankJobVideModel } from "./rank_job_row";
import type { RankTabNotifier } from "./rank_tab_notifier";
import { RecommendTitle, recommendItem } from "./recommend_rows";
import { RankJobEntity } from "./records";

const rankingGroup = 1121;
const recommendationsGroup = 1188;
const reloadEvents = ["userResumeInfoDidChange", "realNameAuthSuccess"] as const;

/** The jobs of one ranking. A short one is followed by what else the label has to offer. */
export class RankListProvider extends UKListViewProvider {
  /** Whether the first page has the whole ranking: the next one has what the label recommends. */
  #isShort = false;

  constructor(
    page: PageContext,
    readonly labelId: string,
    /** Null for a ranking that the server has not described: it has no jobs. */
    readonly rankingType: number | null,
    readonly tabs: RankTabNotifier,
  ) {
    super(page);
  }

  override init(): void {
    this.tabs.list = this;
    this.stateViewPresenter.noMoreDataText = () => (isBlank(this.data) ? "" : "没有更多数据了～");
    super.init();
    this.addRemover(
      NotificationCenter.addEventListener("apply_partJob_success_notification", (_, { partJobId }) =>
        this.#onApplySuccess(jsonToId(partJobId)),
      ),
    );
    for (const event of reloadEvents) {
      this.addRemover(NotificationCenter.addEventListener(event, () => this.renew()));
    }
  }

  protected override async onRequest(refreshType: RefreshType): Promise<ListPage<UKBaseItemAdapter>> {
    if (this.pageNum > 1 && this.#isShort) return this.#fetchRecommendations();
    try {
      const page = await this.#fetchRanked(refreshType);
      this.isOfTheVisit = false;
      return page;
    } catch (error) {
      if (refreshType !== RefreshType.first || error instanceof Dropped) throw error;
      // Without this ranking the label may still have something to offer, unless nothing gets through.
      const recommendations = await atMost(4 * aMoment, this.#fetchRecommendations());
      if (!recommendations) throw error;
      reportError(error);
      this.isOfTheVisit = true; // the ranking may come when the user is back
      return { ...recommendations, items: [emptyNotice(), ...recommendations.items] };
    }
  }

  async #fetchRanked(refreshType: RefreshType): Promise<ListPage<UKBaseItemAdapter>> {
    const isFirst = this.pageNum === 1;
    const ranking = await this.#fetchPage(refreshType);
    this.tabs.setLabelName(ranking?.title ?? null);
    const jobs = (ranking?.jobList ?? []).filter(({ partJobId }) => partJobId !== 0); // any other can't be opened
    const items = jobs.map((job) => new RankJobVideModel(job, this));
    const hasNext = jobs.length > 0 && ranking?.hasNext === true;
    if (isFirst) this.#isShort = !hasNext;
    return {
      items: isFirst && items.length === 0 ? [emptyNotice()] : items,
      isEnd: !isFirst && !hasNext,
      token: jobs.length > 0 ? ranking?.callbackToken : undefined,
    };
  }

  async #fetchPage(refreshType: RefreshType): Promise<RankJobEntity | null> {
    const { labelId, rankingType, pageNum, pageSize } = this;
    if (rankingType === null) return null;
    // Who pulls the list down wants to see other jobs than the last ones.
    const callbackToken = refreshType === RefreshType.silent ? null : this.pageToken;
    const params = { labelId, rankingType, pageNum, pageSize, abTest: true, callbackToken };
    return fetchModule(new ModuleParam(rankingGroup, RankJobEntity, await HostLocationPlugin.assembleParams(params)));
  }

  async #fetchRecommendations(): Promise<ListPage<UKBaseItemAdapter>> {
    const params = await HostLocationPlugin.assembleParams({ labelId: this.labelId });
    const jobs = (await fetchModule(new ModuleParam(recommendationsGroup, pageOf(JobEntity), params)))?.results ?? [];
    const rows = jobs.map((job, index) => recommendItem(job, index, this));
    return { items: rows.length > 0 ? [new ViewRow(RecommendTitle, {}), ...rows] : [], isEnd: true };
  }

  #onApplySuccess(partJobId: Id): void {
    const row = this.data?.find((item) => item instanceof RankJobVideModel && item.data.partJobId === partJobId);
    if (!(row instanceof RankJobVideModel)) return;
    row.data.applyStatus = true;
    this.reloadData();
  }
}

/** Whether there is nothing at all, so that it needn't be said that there is no more. */
function isBlank(rows: UKBaseItemAdapter[] | null): boolean {
  return rows?.length === 1 && rows[0] instanceof EmptyItemViewModel;
}

function emptyNotice(): EmptyItemViewModel {
  const info = { icon: UKBaseConfig.emptyNoDataImage, subtitle: "这里空空如也，先去看看其它榜单吧～" };
  return new EmptyItemViewModel(info, px(246));
}

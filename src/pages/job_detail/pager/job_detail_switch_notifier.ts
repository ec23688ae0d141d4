import { HostBridgePlugin } from "#bridge/host_bridge_plugin";
import { fetchModule, ModuleParam } from "#http/module_api";
import { type JsonMap, jsonToInt } from "#json/json_safety";
import { UKSafeChangeNotifier } from "#kit/safe_change_notifier";
import { UKToast } from "#kit/toast";
import { ChangeNotifier } from "#platform/change_notifier";
import { Dropped, reportError } from "#platform/errors";
import type { PageContext } from "#platform/page_context";
import type { WorkDetailPageEntity } from "../records";
import { fetchJobDetail, JobDetailListEntity } from "../service";

const idsGroupId = 1195;
const fullPage = 20;
/** Jobs further away than this are loaded again when the user comes back to them: the memory of a phone is small. */
const keptNeighbours = 5;
const noMoreText = "没有更多职位了";

/** One of the jobs between which the user swipes. Its view follows it. */
export class JobPageViewItemEntity extends ChangeNotifier {
  entity: WorkDetailPageEntity | null = null;
  hasFailed = false;
  /** Set while the loaded data may be old: after a login, and when it could not be loaded anew. */
  needRefresh = false;
  isLoading = false;

  constructor(
    /** Under which it is loaded. */
    readonly partJobId: string,
  ) {
    super();
  }

  /** As the job itself and the host name it, which a list may do by another id. */
  get ownId(): string {
    return this.entity?.globalData.partJobId || this.partJobId;
  }

  change(values: Partial<Pick<this, "entity" | "hasFailed" | "needRefresh" | "isLoading">>): void {
    Object.assign(this, values);
    this.notifyListeners();
  }
}

/** The jobs between which the user swipes. It notifies when there are more of them, and when another comes into view. */
export class JobDetailSwitchNotifier extends UKSafeChangeNotifier {
  readonly items: JobPageViewItemEntity[];
  /** Told when another job comes into view, null while it is still to come, and whenever its data has come. */
  onJobInView: (job: WorkDetailPageEntity | null) => void = () => {};
  /** Told when the next job is there to be swiped to. */
  onNextJobReady: () => void = () => {};
  #pageNum: number;
  #isLoadingIds = false;
  #noMoreData = false;

  constructor(
    partJobList: string[],
    public currentIndex: number,
    private readonly requestParams: JsonMap | null,
    private readonly page: PageContext,
  ) {
    super();
    this.items = partJobList.map((partJobId) => new JobPageViewItemEntity(partJobId));
    this.#pageNum = Math.max(1, jsonToInt(requestParams?.pageNum));
  }

  get current(): JobPageViewItemEntity {
    return this.items[this.currentIndex]!;
  }

  /** Loads the jobs beside the one that the user looks at. */
  loadNeighbours(): void {
    void this.requestJobDetail(this.currentIndex - 1);
    void this.requestJobDetail(this.currentIndex + 1);
  }

  /** Loads a job unless it is there; a loaded one only when its data may have changed. */
  async requestJobDetail(index: number): Promise<void> {
    const item = this.items[index];
    if (!item || item.isLoading || (item.entity && !item.needRefresh)) return;
    await this.load(item).catch(reportError); // the job's own view says that it failed
    if (item.entity && index > this.currentIndex) this.onNextJobReady();
  }

  /** Loads a job anew. Fails when the server has none; gives null when a newer load has taken this one's place. */
  async load(item: JobPageViewItemEntity, params?: { seckill?: string }): Promise<WorkDetailPageEntity | null> {
    const isNewest = this.beginLoad(String(this.items.indexOf(item)));
    item.change({ isLoading: true, hasFailed: false, needRefresh: false });
    try {
      const entity = await fetchJobDetail(item.partJobId, params);
      if (!isNewest()) return null;
      item.change({ isLoading: false, entity });
      if (item === this.current) this.onJobInView(entity);
      return entity;
    } catch (error) {
      if (!isNewest()) return null;
      if (error instanceof Dropped) return this.load(item, params); // a logout changes nothing here
      item.change({ isLoading: false, hasFailed: true, needRefresh: true });
      throw error;
    }
  }

  onPageChanged(index: number): void {
    if (index === this.currentIndex || !this.items[index]) return;
    const direction = index > this.currentIndex ? 1 : -1;
    this.currentIndex = index;
    this.safetyNotifyListeners();
    this.onJobInView(this.current.entity);
    const { entity, hasFailed } = this.current;
    if (entity || !hasFailed) void this.requestJobDetail(index); // it may be old; one that failed waits for a tap
    void this.requestJobDetail(index + direction);
    this.#forgetFarJobs();
    if (index === this.items.length - 1) void this.requestJobIdList();
  }

  #forgetFarJobs(): void {
    this.items.forEach((item, index) => {
      if (Math.abs(index - this.currentIndex) > keptNeighbours) item.entity = null;
    });
  }

  /** The user swipes on. At the last job that asks once more for ids that could not be had before. */
  onSwipeForward(): void {
    if (this.currentIndex === this.items.length - 1 && this.#mayHaveMore) void this.requestJobIdList();
  }

  get #mayHaveMore(): boolean {
    return this.requestParams !== null && !this.#noMoreData && this.items.length >= fullPage;
  }

  /** The user has reached the last job: asks the server for the next ones. */
  async requestJobIdList(): Promise<void> {
    const { requestParams } = this;
    if (!requestParams || !this.#mayHaveMore) {
      void HostBridgePlugin.invokeMethod("nativeToast", noMoreText);
      return;
    }
    if (this.#isLoadingIds) return;
    this.#isLoadingIds = true;
    requestParams.pageNum = this.#pageNum + 1;
    try {
      const ids = await fetchModule(new ModuleParam(idsGroupId, JobDetailListEntity, requestParams));
      if (ids && !this.isDisposed) this.#addJobs(ids);
    } catch (error) {
      reportError(error); // tried again at the next swipe
    } finally {
      this.#isLoadingIds = false;
    }
  }

  #addJobs({ results, isEnd, callbackToken }: JobDetailListEntity): void {
    this.#pageNum++;
    const partJobIds = results ?? [];
    this.#noMoreData = partJobIds.length === 0 || (isEnd ?? partJobIds.length < fullPage);
    if (partJobIds.length === 0) return UKToast.show(noMoreText, this.page);
    if (callbackToken !== null && this.requestParams) this.requestParams.callbackToken = callbackToken;
    const firstNew = this.items.length;
    this.items.push(...partJobIds.map((partJobId) => new JobPageViewItemEntity(partJobId)));
    this.safetyNotifyListeners();
    void this.requestJobDetail(firstNew);
  }
}

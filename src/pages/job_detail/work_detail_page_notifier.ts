import { NotificationCenter } from "../../bridge/notification_center";
import { jsonToNum, jsonToString } from "../../json/json_safety";
import { observeLogin } from "../../kit/login";
import { UKSafeChangeNotifier } from "../../kit/safe_change_notifier";
import { reportError } from "../../platform/errors";
import { TrackerModuleData } from "../../tracking/tracker_event";
import { type ComponentItem, ComponentManager } from "./components/component_manager";
import { headerImageUrlOf } from "./components/header/header_image_url";
import { moduleIdOf, type RecommendedJob } from "./components/recommend/recommended_job";
import type { VideoOptionNotifier } from "./components/video/video_option_notifier";
import type { GlobalDataBean } from "./global_data";
import { type ComponentListBean, WorkDetailPageEntity } from "./records";
import { type FamousBroadcastEntity, loadDetailBroadcast } from "./service";

/** After these the server may recommend other jobs. */
const recommendationEvents = ["userResumeInfoDidChange", "realNameAuthSuccess", "apply_partJob_success_notification"];

/** A user who stays this long with a job reads it, and may want to see others like it. */
const readingTime = 500;

/** A tab, and where the component that it leads to stands in `listData`. */
export interface ElevatorListBean {
  name: string;
  index: number;
}

/** The state of one job on the screen, or waiting beside it. Its components find it with `useProvided`. */
export class WorkDetailPageNotifier extends UKSafeChangeNotifier {
  globalDataBean: GlobalDataBean;
  /** The job as module data of its components' tracking events. */
  readonly trackerEntity: TrackerModuleData;
  /** The page's components in their order, recommendations included; a new list whenever one comes or goes. */
  listData: readonly ComponentItem[] = [];

  /** The header's picture when it stands behind the core card, and not in a header of its own. */
  headerImageUrl = "";
  /** The video that plays, or played last: there is one at a time. */
  video: VideoOptionNotifier | null = null;
  broadcast: FamousBroadcastEntity | null = null;
  /** What the host has to say of the agreement with the publisher. */
  protocolText = "";

  /** Where the tabs stand in `listData`; null without tabs. */
  elevatorIndex: number | null = null;
  elevatorList: ElevatorListBean[] = [];

  /** Ids of the recommended jobs that are listed now, in their order. */
  partJobList: string[] = [];
  selectedTabIndex = 0;
  selectedModuleId: string | null = null;
  #componentList: readonly ComponentListBean[];
  /** What has been read stays as it is, with its view. */
  #items = new Map<ComponentListBean, ComponentItem | null>();
  #recommendations: ComponentItem[] = [];
  #recommendedModuleId: string | null = null;
  #stopWaiting = () => {};

  constructor(
    { componentList, globalData }: WorkDetailPageEntity,
    /** Whether this is the job that the user looks at, and not a neighbour that waits beside the screen. */
    public isInView = false,
  ) {
    super();
    this.globalDataBean = globalData;
    this.#componentList = componentList;
    this.trackerEntity = new TrackerModuleData({ businessType: 1, businessId: jsonToNum(globalData.partJobId) });
    this.assembleListData();
  }

  /** Starts what goes on while the job's view exists. */
  init(): void {
    const reload = () => this.#reloadRecommendations();
    const isOwn = (partJobId: unknown) => jsonToString(partJobId) === this.partJobId;
    this.addRemover(ComponentManager.addListener(() => this.assembleListData()));
    if (this.listData.some(({ kind }) => !kind)) this.assembleListData(); // the code may have come meanwhile
    this.addRemover(observeLogin(reload));
    for (const event of recommendationEvents) this.addRemover(NotificationCenter.addEventListener(event, reload));
    this.addRemover(
      // Heard here, since the host may speak before the publisher's card is there.
      NotificationCenter.addEventListener("jobUserProtocolInfo", (_, { protocolTxt }) => {
        this.protocolText = jsonToString(protocolTxt);
        this.safetyNotifyListeners();
      }),
    );
    this.addRemover(
      NotificationCenter.addEventListener("refreshRecommendJobList", (_, { partJobId }) => {
        if (isOwn(partJobId)) reload();
      }),
    );
    this.addRemover(
      NotificationCenter.addEventListener("workDetailRebuild", (_, { workData, partJobId }) => {
        if (isOwn(partJobId) && workData instanceof WorkDetailPageEntity) this.#rebuild(workData);
      }),
    );
  }

  /** Whether recommendations have come, or the news that there are none. */
  get isRecommendShown(): boolean {
    return this.#recommendations.length > 0;
  }

  get partJobId(): string {
    return this.globalDataBean.partJobId;
  }

  /** Reads the components; those that have been read already stay. */
  assembleListData(): void {
    for (const component of this.#componentList) {
      const item = this.#items.get(component);
      const isRead = item === null || item?.kind;
      if (!isRead) this.#items.set(component, ComponentManager.getComponent(component));
    }
    // The jobs may have come before the code that draws them.
    this.#recommendations = this.#recommendations.map((item) =>
      item.kind ? item : ComponentManager.create(item.componentCode, item.entity),
    );
    this.headerImageUrl = this.#findHeaderImageUrl() || this.headerImageUrl;
    this.#updateList();
  }

  #findHeaderImageUrl(): string {
    const [first] = this.#componentList;
    return first?.componentCode === "job_detail_header" ? headerImageUrlOf(first.componentData?.widgetInfo) : "";
  }

  #updateList(): void {
    const items = this.#componentList.flatMap((component) => this.#items.get(component) ?? []);
    const elevatorIndex = items.findIndex(({ componentCode }) => componentCode === "job_detail_elevator");
    this.elevatorList = items.flatMap(({ locationTabName: name }, index) =>
      elevatorIndex >= 0 && index > elevatorIndex && name ? { name, index } : [],
    );
    this.elevatorIndex = this.elevatorList.length > 0 ? elevatorIndex : null;
    this.listData = [...items, ...this.#recommendations];
    this.safetyNotifyListeners();
  }

  /** The server has sent this job's page anew. */
  #rebuild({ componentList, globalData }: WorkDetailPageEntity): void {
    this.#componentList = componentList;
    this.#items.clear();
    this.#recommendations = [];
    this.globalDataBean = globalData;
    this.assembleListData();
    this.#loadFirstRecommendations();
  }

  /** The job's data was loaded again: what the host gets from here on, the favourite above all, follows it. */
  takeGlobalData(globalData: GlobalDataBean): void {
    if (globalData === this.globalDataBean) return;
    this.globalDataBean = globalData;
    this.safetyNotifyListeners();
  }

  /** The user has collected the job, or, with null, no longer has. */
  setFavorite(partJobFavoriteId: string | null): void {
    Object.assign(this.globalDataBean, { hasFavorite: partJobFavoriteId !== null, partJobFavoriteId });
    this.safetyNotifyListeners();
  }

  /** Tells whether the user looks at this job now. */
  setInView(isInView: boolean): void {
    this.#stopWaiting();
    if (isInView && this.selectedModuleId === null) {
      this.#stopWaiting = this.addTimeout(() => this.#loadFirstRecommendations(), readingTime);
    }
    if (isInView === this.isInView) return;
    this.isInView = isInView;
    this.safetyNotifyListeners();
  }

  #loadFirstRecommendations(): void {
    const header = this.#componentList.find(({ componentCode }) => componentCode === "job_detail_recommend");
    const moduleId = moduleIdOf(header?.componentData?.widgetInfo, this.selectedTabIndex);
    if (moduleId !== null) void this.getRecommendListData(moduleId);
  }

  #reloadRecommendations(): void {
    if (this.selectedModuleId !== null) void this.getRecommendListData(this.selectedModuleId);
  }

  /** The user has chosen a tab of the recommendations. */
  selectTab(index: number, moduleId: string): void {
    this.selectedTabIndex = index;
    this.safetyNotifyListeners();
    void this.getRecommendListData(moduleId);
  }

  /** Loads the jobs of a recommendation tab, in place of those that are listed. */
  async getRecommendListData(moduleId: string): Promise<void> {
    this.selectedModuleId = moduleId;
    const isNewest = this.beginLoad("recommendations");
    try {
      const { loadRecommendedJobs } = await import("./components/recommend/load_recommended_jobs");
      const jobs = await loadRecommendedJobs(moduleId, this.partJobId);
      if (!isNewest()) return;
      this.partJobList = jobs.map(({ partJobId }) => String(partJobId));
      this.#recommend(jobs.length > 0 ? jobs.map((job, index) => ({ job, index, retry: null })) : [nothing]);
    } catch (error) {
      reportError(error);
      if (!isNewest()) return;
      // Jobs of this tab that are listed already are better than none.
      if (this.#recommendedModuleId === moduleId && this.partJobList.length > 0) return;
      this.partJobList = [];
      this.#recommend([{ ...nothing, retry: () => void this.getRecommendListData(moduleId) }]);
    }
    this.#recommendedModuleId = moduleId;
  }

  #recommend(jobs: RecommendedJob[]): void {
    this.#recommendations = [
      ...jobs.map((job) => ComponentManager.create("job_recommend_item", job)),
      ComponentManager.create("job_placeholder", true),
    ];
    this.#updateList();
  }

  /** Loads the lines of the sign-up broadcast, once. */
  async getDetailBroadcast(): Promise<void> {
    if (this.broadcast) return;
    const broadcast = await loadDetailBroadcast(this.partJobId);
    if (!broadcast) return;
    this.broadcast = broadcast;
    if (broadcast.displayList.length > 0) this.safetyNotifyListeners();
  }
}

const nothing: RecommendedJob = { job: null, index: 0, retry: null };

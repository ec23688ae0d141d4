import { NotificationCenter } from "#bridge/notification_center";
import { jsonToId } from "#json/json_safety";
import { UKSafeChangeNotifier } from "#kit/safe_change_notifier";
import { TrackerModuleData } from "#tracking/tracker_event";
import { type ComponentItem, ComponentManager } from "./components/component_manager";
import { TopAreaEntity } from "./components/header/top_area_entity";
import type { VideoOptionNotifier } from "./components/video/video_option_notifier";
import type { GlobalDataBean } from "./global_data";
import { type ComponentListBean, underBarPage, WorkDetailPageEntity } from "./records";
import { type ApplysBean, loadDetailBroadcast } from "./service";

/** A tab, and where the component that it leads to stands in `listData`. */
export interface ElevatorListBean {
  name: string;
  index: number;
}

/** The cards behind which the header's picture can stand. */
const coreCards = ["job_detail_core1", "job_detail_core2", "job_detail_core3"];

/** The state of one job on the screen, or waiting beside it. Its components find it with `useProvided`. */
export class WorkDetailPageNotifier extends UKSafeChangeNotifier {
  globalDataBean: GlobalDataBean;
  /** When the components' data came. */
  readAt: number;
  /** The job as module data of its components' tracking events. */
  readonly trackerEntity: TrackerModuleData;
  /** The page's components in their order; a new list whenever one comes or goes. */
  listData: readonly ComponentItem[] = [];

  /** The header's picture when it stands behind the core card, and not in a header of its own. */
  headerImageUrl = "";
  /** The video that plays, or played last: there is one at a time. */
  video: VideoOptionNotifier | null = null;
  /** The lines of the sign-up broadcast, once they are there. */
  broadcast: ApplysBean[] | null = null;

  /** Where the tabs stand in `listData`; null without tabs. */
  elevatorIndex: number | null = null;
  elevatorList: ElevatorListBean[] = [];

  /** The chosen tab of the recommendations. */
  selectedTabIndex = 0;
  /** The header stays where it reaches up under the bar. */
  readonly #isUnderBar: boolean;
  #componentList: readonly ComponentListBean[];
  /** What has been read stays as it is, with its view. */
  #items = new Map<ComponentListBean, ComponentItem | null>();

  constructor(
    { componentList, globalData, pageInfo, readAt }: WorkDetailPageEntity,
    /** Whether this is the job that the user looks at, and not a neighbour that waits beside the screen. */
    public isInView = false,
  ) {
    super();
    this.globalDataBean = globalData;
    this.readAt = readAt;
    this.#componentList = componentList;
    this.#isUnderBar = pageInfo.pageType === underBarPage;
    this.trackerEntity = new TrackerModuleData({ businessType: 1, businessId: jsonToId(globalData.partJobId) });
    this.assembleListData();
  }

  /** Starts what goes on while the job's view exists. */
  afterFirstLook(): void {
    this.addRemover(ComponentManager.addListener(() => this.assembleListData()));
    if (this.listData.some(({ kind }) => !kind)) this.assembleListData(); // the code may have come meanwhile
    this.addRemover(
      NotificationCenter.addEventListener("workDetailRebuild", (_, { workData, partJobId }) => {
        const isOwn = partJobId === this.partJobId;
        if (isOwn && workData instanceof WorkDetailPageEntity) this.#rebuild(workData);
      }),
    );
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
    this.listData = this.#componentList.flatMap((component) => this.#items.get(component) ?? []);
    this.headerImageUrl = this.#findHeaderImageUrl();
    this.#findTabs();
    this.safetyNotifyListeners();
  }

  #findHeaderImageUrl(): string {
    const [first] = this.#componentList;
    const hasCoreCard = this.listData.some(({ componentCode }) => coreCards.includes(componentCode));
    if (this.#isUnderBar || !hasCoreCard || first?.componentCode !== "job_detail_header") return "";
    return TopAreaEntity.fromJson(first.componentData?.widgetInfo).headerImageUrl;
  }

  #findTabs(): void {
    const elevatorIndex = this.listData.findIndex(({ componentCode }) => componentCode === "job_detail_elevator");
    this.elevatorList = this.listData.flatMap(({ locationTabName: name }, index) =>
      elevatorIndex >= 0 && index > elevatorIndex && name ? { name, index } : [],
    );
    this.elevatorIndex = this.elevatorList.length > 0 ? elevatorIndex : null;
  }

  /** The server has sent this job's page anew. What is the same as before stays as the user has left it. */
  #rebuild({ componentList, readAt }: WorkDetailPageEntity): void {
    const known = new Map([...this.#items].map(([component, item]) => [JSON.stringify(component), item]));
    this.#items.clear();
    for (const component of componentList) {
      const key = JSON.stringify(component);
      const item = known.get(key);
      if (item && !item.kind?.ages) this.#items.set(component, item);
      known.delete(key); // two of the same need a view each
    }
    this.#componentList = componentList;
    this.readAt = readAt;
    this.assembleListData();
  }

  /** The job's data was loaded again: what the host gets from here on, the favourite above all, follows it. */
  takeGlobalData(globalData: GlobalDataBean): void {
    if (globalData === this.globalDataBean) return;
    this.globalDataBean = globalData;
    this.safetyNotifyListeners();
  }

  /** Tells whether the user looks at this job now. */
  setInView(isInView: boolean): void {
    if (isInView === this.isInView) return;
    this.isInView = isInView;
    this.safetyNotifyListeners();
  }

  /** Loads the lines of the sign-up broadcast, once. */
  async getDetailBroadcast(): Promise<void> {
    if (this.broadcast) return;
    this.broadcast = await loadDetailBroadcast(this.partJobId);
    this.safetyNotifyListeners();
  }
}

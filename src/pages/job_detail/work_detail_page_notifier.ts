import { jsonToNum } from "../../json/json_safety";
import { UKSafeChangeNotifier } from "../../kit/safe_change_notifier";
import { TrackerModuleData } from "../../tracking/tracker_event";
import { type ComponentItem, ComponentManager } from "./components/component_manager";
import { ElevatorEntity } from "./components/elevator/elevator_entity";
import type { GlobalDataBean } from "./global_data";
import type { ComponentListBean, WorkDetailPageEntity } from "./records";
import type { FamousBroadcastEntity } from "./service";

/** The state of one job on the screen, or waiting beside it. Its components find it with `useProvided`. */
export class WorkDetailPageNotifier extends UKSafeChangeNotifier {
  globalDataBean: GlobalDataBean;
  /** The job as module data of its components' tracking events. */
  trackerEntity: TrackerModuleData;
  /** The page's components in their order; a new list whenever one comes or goes. */
  listData: readonly ComponentItem[] = [];

  /** Whether this is the job that the user looks at, and not a neighbour that waits beside the screen. */
  isInView = false;
  /** The header's picture when it stands behind the core card, and not in a header of its own. */
  headerImageUrl = "";
  /** Whether the header's video plays in the floating window. */
  isVideoFloating = false;
  broadcast: FamousBroadcastEntity | null = null;

  /** Where the tabs stand in `listData`. */
  elevatorIndex: number | null = null;
  elevatorEntity = new ElevatorEntity();

  /** Ids of the recommended jobs that are listed now, in their order. */
  partJobList: string[] = [];
  selectedTabIndex = 0;
  selectedModuleId: string | null = null;
  /** Whether the recommended jobs have been handed to the page since the first load. */
  isRecommendShown = false;

  #componentList: ComponentListBean[];

  constructor({ componentList, globalData }: WorkDetailPageEntity) {
    super();
    this.globalDataBean = globalData;
    this.#componentList = componentList;
    this.trackerEntity = new TrackerModuleData({ businessType: 1, businessId: jsonToNum(globalData.partJobId) });
  }

  get partJobId(): string {
    return this.globalDataBean.partJobId;
  }

  get hasElevator(): boolean {
    return this.elevatorIndex !== null && Boolean(this.elevatorEntity.elevatorList?.length);
  }

  /** Reads the components, once for each page data. */
  assembleListData(): void {
    this.listData = this.#componentList.flatMap((component) => ComponentManager.getComponent(component) ?? []);
    this.safetyNotifyListeners();
  }

  showFloatingVideo(): void {
    this.#setVideoFloating(true);
  }

  hideFloatingVideo(): void {
    this.#setVideoFloating(false);
  }

  #setVideoFloating(isVideoFloating: boolean): void {
    if (isVideoFloating === this.isVideoFloating) return;
    this.isVideoFloating = isVideoFloating;
    this.safetyNotifyListeners();
  }

  /** Loads the jobs of a recommendation tab in place of those that are listed. */
  async getRecommendListData(_moduleId: string, _notify: boolean): Promise<void> {}

  /** The recommendation header came into view: true when this has just brought loaded jobs to the screen. */
  loadRecommendJob(): boolean {
    return false;
  }

  /** Loads the lines of the sign-up broadcast, once. */
  async getDetailBroadcast(): Promise<void> {}
}

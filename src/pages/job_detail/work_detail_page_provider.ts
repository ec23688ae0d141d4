import { NotificationCenter } from "#bridge/notification_center";
import {
  type JsonMap,
  jsonToBool,
  jsonToIntNullable,
  jsonToList,
  jsonToMapWithStringKeyNullable,
  jsonToString,
  parseJson,
} from "#json/json_safety";
import { observeLogin } from "#kit/login";
import { UKSafeChangeNotifier } from "#kit/safe_change_notifier";
import { reportError } from "#platform/errors";
import type { PageContext } from "#platform/page_context";
import { JobDetailSwitchNotifier, type JobPageViewItemEntity } from "./pager/job_detail_switch_notifier";
import { JobSwitchTips } from "./pager/job_switch_tips";
import { WorkDetailPageEntity } from "./records";

/** The page was opened for the flash sale of its job. */
const flashSale = 1;
/** After these the user may see another job page, or the host another apply bar. */
const refreshEvents = ["jobDetailRefresh", "apply_partJob_success_notification", "apply_pay_notification"];

/** The page data that the host has brought along; null when there is none that can be read. */
export function readPageData(params: JsonMap): WorkDetailPageEntity | null {
  const pageData = jsonToMapWithStringKeyNullable(parseJson(params.workDetailData));
  return pageData && WorkDetailPageEntity.fromJson(pageData);
}

/** What the opened page shows: one job, or the jobs of a list, of which the host has brought the first one along. */
export class WorkDetailPageProvider extends UKSafeChangeNotifier {
  readonly seckill: number;
  readonly jobs: JobDetailSwitchNotifier;
  /** Teaches the user to swipe; null when there is nothing to swipe to. */
  readonly tips: JobSwitchTips | null;

  constructor(params: JsonMap, pageEntity: WorkDetailPageEntity, page: PageContext) {
    super();
    this.seckill = jsonToIntNullable(params.seckill) ?? 0;
    const partJobId = jsonToString(params.partJobId) || pageEntity.globalData.partJobId;
    const listed = jsonToList(parseJson(params.partJobList)).map(jsonToString);
    const partJobList = listed.includes(partJobId) ? listed : [partJobId];
    const requestParams = jsonToMapWithStringKeyNullable(parseJson(params.requestParams));
    this.jobs = new JobDetailSwitchNotifier(partJobList, partJobList.indexOf(partJobId), requestParams, page);
    this.jobs.current.entity = pageEntity;
    const mayTeach = partJobList.length > 1 && !jsonToBool(params.isFirstLaunch);
    this.tips = mayTeach ? new JobSwitchTips(() => this.partJobId) : null;
  }

  /** Starts what goes on while the page is open. */
  init(): void {
    this.jobs.onJobInView = (job) => this.#tellHost(job);
    this.jobs.onNextJobReady = () => void this.tips?.jobSwitchCount().catch(reportError);
    this.jobs.loadNeighbours();
    for (const event of refreshEvents) {
      this.addRemover(
        NotificationCenter.addEventListener(event, (_, { partJobId }) =>
          this.onPageRefreshCall(jsonToString(partJobId)),
        ),
      );
    }
    this.addRemover(observeLogin(() => this.refresh()));
    this.addRemover(() => this.jobs.dispose());
    this.addRemover(() => this.tips?.dispose());
  }

  get hasPager(): boolean {
    return this.jobs.items.length > 1;
  }

  /** The job in view. */
  get partJobId(): string {
    return this.jobs.current.partJobId;
  }

  onPageRefreshCall(partJobId: string): void {
    const item = this.jobs.items.find((job) => job.partJobId === partJobId);
    if (item) void this.refreshJobDetail(item);
  }

  /** Loads a job again. */
  async refreshJobDetail(item: JobPageViewItemEntity): Promise<void> {
    const isFlashSale = this.seckill === flashSale;
    try {
      const workData = await this.jobs.load(item, isFlashSale ? { seckill: String(flashSale) } : {});
      if (!isFlashSale || !workData) return;
      NotificationCenter.sendEvent("workDetailRebuild", { workData, partJobId: workData.globalData.partJobId });
    } catch (error) {
      const { partJobId, seckill } = this;
      NotificationCenter.sendEvent("jobDetailRequestErrorEvent", { partJobId, seckill });
      reportError(error);
    }
  }

  /** Another user may see other data: the job in view is loaded at once, the others when they are needed. */
  refresh(): void {
    for (const item of this.jobs.items) item.needRefresh = true;
    void this.refreshJobDetail(this.jobs.current);
  }

  /** The page was hidden for so long that its recommendations are old. */
  timeToRefresh(): void {
    NotificationCenter.sendEvent("refreshRecommendJobList", { partJobId: this.partJobId });
  }

  /** The host draws the apply bar of the job in view. */
  #tellHost({ globalData, layoutInfo }: WorkDetailPageEntity): void {
    NotificationCenter.sendEvent("jobDetailRefreshFromModule", {
      jobDetail: JSON.stringify(globalData),
      layoutInfo: layoutInfo ? JSON.stringify(layoutInfo) : "",
      partJobId: globalData.partJobId,
      seckill: this.seckill,
    });
  }
}

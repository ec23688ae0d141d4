import type { EventParams } from "#bridge/events";
import { observeLogin } from "#bridge/login_events";
import { NotificationCenter } from "#bridge/notification_center";
import { RequestError } from "#http/request_error";
import { UKSafeChangeNotifier } from "#kit/safe_change_notifier";
import { reportError } from "#platform/errors";
import { listen } from "#platform/listen";
import type { PageContext } from "#platform/page_context";
import { JobDetailSwitchNotifier, type JobPageViewItemEntity } from "./pager/job_detail_switch_notifier";
import { JobSwitchTips } from "./pager/job_switch_tips";
import type { WorkDetailArguments, WorkDetailPageEntity } from "./records";

/** The page was opened for the flash sale of its job. */
const flashSale = 1;
/** How long after a lost refresh the job is asked for again, in ms; a busy server has longer each time. */
const retryTime = 5000;
/** After these the user may see another job page, or the host another apply bar. */
const refreshEvents = ["jobDetailRefresh", "apply_partJob_success_notification", "apply_pay_notification"] as const;

/** What the opened page shows: one job, or the jobs of a list, of which the host has brought the first one along. */
export class WorkDetailPageProvider extends UKSafeChangeNotifier {
  readonly seckill: number;
  readonly jobs: JobDetailSwitchNotifier;
  /** Teaches the user to swipe; null when there is nothing to swipe to. */
  readonly tips: JobSwitchTips | null;
  /** What the host has to say of the agreement with the publisher, by job. */
  readonly protocolTexts = new Map<string, string>();

  constructor(
    {
      seckill,
      partJobId: openedId,
      partJobList: listed,
      requestParams,
      isFirstLaunch,
      workDetailData,
    }: WorkDetailArguments,
    private readonly page: PageContext,
  ) {
    super();
    this.seckill = seckill;
    const partJobId = openedId || (workDetailData?.globalData.partJobId ?? "");
    const partJobList = listed.includes(partJobId) ? listed : [partJobId];
    this.jobs = new JobDetailSwitchNotifier(partJobList, partJobList.indexOf(partJobId), requestParams, page);
    this.jobs.current.change({ entity: workDetailData, hasFailed: !workDetailData });
    this.tips = partJobList.length > 1 ? new JobSwitchTips(() => this.partJobId, !isFirstLaunch) : null;
  }

  /** Starts what goes on while the page is open. */
  afterFirstLook(): void {
    this.jobs.onJobInView = (job) => this.#tellHost(job);
    this.jobs.onNextJobReady = () => void this.tips?.jobSwitchCount();
    this.jobs.loadNeighbours();
    for (const event of refreshEvents) {
      this.addRemover(
        NotificationCenter.addEventListener(event, (_, { partJobId }) => this.onPageRefreshCall(partJobId)),
      );
    }
    this.addRemover(
      // Heard here, since the host may speak before the publisher's card is there.
      NotificationCenter.addEventListener("jobUserProtocolInfo", (_, params) => this.#takeProtocolText(params)),
    );
    this.addRemover(
      NotificationCenter.addEventListener("partJob_collection_changed_notification", (_, params) =>
        this.#takeFavorite(params),
      ),
    );
    this.addRemover(observeLogin(() => this.refresh()));
    const onPageHide = () => this.tips?.dismissTips();
    this.addRemover(this.page.observe({ onPageShow: () => this.#catchUp(), onPageHide }));
    this.addRemover(listen(window, "online", () => this.#catchUp()));
    this.addRemover(() => this.jobs.dispose());
    this.addRemover(() => this.tips?.dispose());
  }

  get hasPager(): boolean {
    return this.jobs.items.length > 1;
  }

  /** The job in view. */
  get partJobId(): string {
    return this.jobs.current.ownId;
  }

  onPageRefreshCall(partJobId: string): void {
    const item = this.jobs.items.find((job) => [job.partJobId, job.ownId].includes(partJobId));
    if (item) void this.refreshJobDetail(item);
  }

  /** Loads a job again. */
  async refreshJobDetail(item: JobPageViewItemEntity): Promise<void> {
    try {
      await this.#load(item);
    } catch (error) {
      NotificationCenter.sendEvent("jobDetailRequestErrorEvent", { partJobId: item.ownId, seckill: this.seckill });
      this.#retryLater(item, error);
    }
  }

  async #load(item: JobPageViewItemEntity): Promise<void> {
    const isFlashSale = this.seckill === flashSale;
    const workData = await this.jobs.load(item, isFlashSale ? { seckill: String(flashSale) } : {});
    if (!isFlashSale || !workData) return;
    NotificationCenter.sendEvent("workDetailRebuild", { workData, partJobId: workData.globalData.partJobId });
  }

  /**
   * Asks for a lost job again for as long as the user looks at it: its flash sale may have begun, which the host's bar
   * would never learn. One that has no page yet waits for a tap.
   */
  #retryLater(item: JobPageViewItemEntity, error: unknown, wait = retryTime): void {
    reportError(error);
    const isLost = error instanceof RequestError && (!error.isRefusal || error.isStatus);
    if (!isLost || !item.entity) return;
    const isNewest = this.beginLoad(item.partJobId);
    this.addTimeout(() => {
      const isSeen = this.page.isInView && item === this.jobs.current && isNewest();
      if (isSeen && item.needRefresh) this.#load(item).catch((next) => this.#retryLater(item, next, wait * 2));
    }, wait);
  }

  /** Another user may see other data: the job in view is loaded at once, the others when they are needed. */
  refresh(): void {
    for (const item of this.jobs.items) item.change({ needRefresh: true, hasFailed: false });
    void this.refreshJobDetail(this.jobs.current);
  }

  /** After a lost refresh the host's bar may still offer to apply once more. */
  #catchUp(): void {
    const { current } = this.jobs;
    if (current.needRefresh) void this.refreshJobDetail(current);
  }

  /** The user has collected a job, or given it up, on this page or on another one. */
  #takeFavorite({ partJobId, ...favorite }: EventParams<"partJob_collection_changed_notification">): void {
    for (const item of this.jobs.items) {
      const globalData = item.entity?.globalData;
      if (globalData?.partJobId !== partJobId) continue;
      Object.assign(globalData, favorite);
      item.notifyListeners();
    }
  }

  /** The page was hidden for so long that its recommendations are old. */
  timeToRefresh(): void {
    NotificationCenter.sendEvent("refreshRecommendJobList", { partJobId: this.partJobId });
  }

  /** Without a job's id the host speaks of the one that the user looks at. */
  #takeProtocolText({ protocolTxt, partJobId }: EventParams<"jobUserProtocolInfo">): void {
    const inView = this.page.isShown ? this.jobs.current.entity?.globalData.partJobId : null;
    const told = partJobId || inView;
    if (!told) return;
    this.protocolTexts.set(told, protocolTxt);
    this.safetyNotifyListeners();
  }

  /** The host draws the apply bar of the job in view, and none while that job is still to come. */
  #tellHost(job: WorkDetailPageEntity | null): void {
    const { uniqueId } = this.page;
    if (!job) return NotificationCenter.sendEvent("noJobInView", { uniqueId });
    const { globalData, layoutInfo } = job;
    NotificationCenter.sendEvent("jobDetailRefreshFromModule", {
      jobDetail: JSON.stringify(globalData),
      layoutInfo: layoutInfo ? JSON.stringify(layoutInfo) : "",
      partJobId: globalData.partJobId,
      seckill: this.seckill,
      uniqueId,
    });
  }
}

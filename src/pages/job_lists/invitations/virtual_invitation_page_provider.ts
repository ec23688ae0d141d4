import { HostLocationPlugin } from "#bridge/host_location_plugin";
import { NotificationCenter } from "#bridge/notification_center";
import { userMessageOf } from "#http/request_error";
import type { JobEntity } from "#jobs/job_records";
import { isLogin } from "#kit/login";
import { RefreshType, UKPageViewProvider } from "#kit/page/page_view_provider";
import { reportError } from "#platform/errors";
import { aMoment, atMost } from "#platform/time";
import { InvitationQuota } from "./invitation_quota";
import { fetchInvitations, type InvitationBatch } from "./service";
import { VirtualInvitationNotifier } from "./virtual_invitation_notifier";

const similarJobsSize = 8;

/** The card under all others: it leads on from there. */
export type BottomCard = "change" | "finish" | "empty" | "failed";

/** Loads the day's invitations and, once they have been seen, similar jobs. */
export class VirtualInvitationPageProvider extends UKPageViewProvider<JobEntity[], InvitationBatch | null> {
  override isOfTheDay = true;
  readonly quota = new InvitationQuota();
  readonly notifier = new VirtualInvitationNotifier(this.quota);
  bottomCard: BottomCard = "empty";
  /** The last page of jobs; 0 where they begin anew. */
  #pageNum = 0;
  /** Whether it was the end of the list. */
  #isEnd = false;
  #callbackToken: string | null = null;
  #isResumeChanged = false;
  /** Whether the front card stays on top of the next ones. */
  #keepsFront = false;

  override init(): void {
    super.init();
    this.addRemover(
      NotificationCenter.addEventListener("userResumeInfoDidChange", () => {
        this.#isResumeChanged = true;
        this.renew();
      }),
    );
  }

  /** Goes on with similar jobs. */
  async loadMore(): Promise<void> {
    if (this.#isEnd) this.toastMsg("暂无更多推荐");
    else await this.load(RefreshType.loadMore);
  }

  /** Tries the first load once more, and says so when it fails again. */
  retry(): Promise<void> {
    return this.load(RefreshType.pullDown);
  }

  override dispose(): void {
    super.dispose();
    this.notifier.dispose();
  }

  /** Who has logged in to apply for the front job finds it in front. */
  protected override observedLogin(): void {
    this.#keepsFront = true;
    super.observedLogin();
  }

  /** The server may choose other jobs now. Who has reached the end gets them with the next batch. */
  override async onlyRequest(): Promise<void> {
    await this.quota.refresh();
    if (this.quota.restInvitationNum > 0 || !this.notifier.isLastCard) return super.onlyRequest();
    this.#beginAnew();
    void this.notifier.loadFrontAnew();
  }

  protected override async onRequest(refreshType: RefreshType): Promise<InvitationBatch | null> {
    this.notifier.doneJobIds.clear();
    if (refreshType === RefreshType.loadMore) {
      this.quota.restInvitationNum = 0;
      return fetchInvitations(this.#pageNum + 1, similarJobsSize, this.#callbackToken);
    }
    if (refreshType === RefreshType.first) await this.#prepare();
    await this.quota.refresh();
    const { restInvitationNum, invitationNum } = this.quota;
    return fetchInvitations(1, restInvitationNum || invitationNum || similarJobsSize, null);
  }

  protected override onPageSuccess(batch: InvitationBatch | null): void {
    const isNextBatch = this.refreshType === RefreshType.loadMore;
    const { doneJobIds } = this.notifier;
    const jobs = (batch?.jobs ?? []).filter((job) => !job.isVirtual && !doneJobIds.has(job.partJobId)).reverse();
    this.#pageNum = isNextBatch ? this.#pageNum + 1 : 1;
    this.#callbackToken = batch?.callbackToken ?? null;
    this.#isEnd = batch?.isEnd ?? false;
    if (isNextBatch && jobs.length === 0) return this.toastMsg("暂无更多推荐");
    if (!isNextBatch) this.quota.shrinkTo(jobs.length);
    this.#show(jobs);
  }

  /** The cards on the screen stay. Without any, the card that takes their place offers to try again. */
  protected override async onError(error: unknown): Promise<void> {
    this.#beginAnew();
    if (this.data) return super.onError(error);
    reportError(error);
    this.#show([], "failed");
  }

  protected override messageOf(error: unknown): string {
    return this.refreshType === RefreshType.loadMore ? userMessageOf(error) : super.messageOf(error);
  }

  #beginAnew(): void {
    this.#pageNum = 0;
    this.#isEnd = false;
  }

  #show(jobs: JobEntity[], bottomCard?: BottomCard): void {
    const keepsFront = (this.#keepsFront || this.notifier.isAppliedFor) && this.refreshType === RefreshType.silent;
    this.#keepsFront = false;
    const isUsedUp = this.quota.restInvitationNum === 0;
    const hasCards = jobs.length > 0;
    this.bottomCard = bottomCard ?? this.#bottomCardUnder(hasCards, isUsedUp);
    this.notifier.initData(jobs, isUsedUp, this.#isResumeChanged, keepsFront);
    if (hasCards) this.#isResumeChanged = false;
    this.showData(jobs);
  }

  #bottomCardUnder(hasCards: boolean, isUsedUp: boolean): BottomCard {
    if (!isUsedUp) return hasCards ? "finish" : "empty";
    return hasCards || this.#isResumeChanged ? "change" : "finish";
  }

  /** What is good to know before the first request; a host that takes long keeps nobody from the cards. */
  #prepare(): Promise<unknown> {
    const learnPermission = async () => {
      this.notifier.hasLocationPermission = await HostLocationPlugin.getIsOpenLocationPermission();
    };
    return atMost(aMoment, Promise.all([isLogin(), learnPermission()].map((answer) => answer.catch(reportError))));
  }
}

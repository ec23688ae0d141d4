import { HostLocationPlugin } from "#bridge/host_location_plugin";
import { ApplyJobPlugin } from "#bridge/page_plugins";
import { HostLoginPlugin, HostUserInfoPlugin } from "#bridge/user_plugins";
import type { JobEntity } from "#jobs/job_records";
import type { Id } from "#json/json_safety";
import { UKCardSwiperController } from "#kit/card_swiper";
import { loginState } from "#kit/login";
import { UKSafeChangeNotifier } from "#kit/safe_change_notifier";
import { UKToast } from "#kit/toast";
import { isAndroid } from "#platform/device";
import { reportError } from "#platform/errors";
import type { PageContext } from "#platform/page_context";
import { HostTrackerPlugin } from "#tracking/host_tracker_plugin";
import { applicationFor } from "./application";
import type { InvitationQuota } from "./invitation_quota";
import type { AgreementEntity, CardJobEntity } from "./records";
import { fetchCard, VirtualInvitationService } from "./service";

const applyPositionId = "829521381928";
/** A card that has just been filled is seen before it can be swiped away. */
const firstLookTime = 300;
/** How long the outcome of an application can be read before its card leaves, in ms. */
const outcomeTime = 2000;
/** How long the user may take to complete an application in the host, in ms. It doesn't tell of those that he gives up. */
const applicationTime = 30 * 60_000;

/** What is known of one card. */
class InvitationCard {
  detail: CardJobEntity | null = null;
  hasFailed = false;
  /** The way to the job, in words. */
  routePlan: string | null = null;
  /** What the user accepts by applying. */
  agreement: AgreementEntity | null = null;
  loading: Promise<void> | null = null;
  /** When the host was asked to apply for the job, in ms since 1970. */
  appliedAt = 0;
  /** Whether the card is about to leave by itself. */
  isLeaving = false;
}

/** The deck: its cards, what is known of each, and the application for the front one. */
export class VirtualInvitationNotifier extends UKSafeChangeNotifier {
  /** From the lowest card to the front one. */
  jobList: JobEntity[] = [];
  /** The deck's own: the next deck gets another. */
  controller = new UKCardSwiperController();
  /** How many jobs are left, of which the front one is the last. */
  cardCount = 0;
  /** Whether today's invitations have been seen. */
  isInvitationUsedUp = false;
  /** Whether the deck holds similar jobs, or is to hold some. */
  isSimilar = false;
  hasLocationPermission = false;
  /** Jobs of which the host has told how the application went since cards were last asked for: these may still hold them. */
  readonly doneJobIds = new Set<Id | null>();
  #cards = new Map<Id, InvitationCard>();
  /** Whether the first card of the deck has been counted among those that the user has seen. */
  #isFirstCounted = false;

  constructor(private readonly quota: InvitationQuota) {
    super();
  }

  get hasCards(): boolean {
    return this.cardCount > 0;
  }

  get isLastCard(): boolean {
    return this.jobList.length > 0 && this.cardCount <= 1;
  }

  get #front(): JobEntity | undefined {
    return this.jobList[this.cardCount - 1];
  }

  /** The job in front; -1 when there is none left. */
  get currentPartJobId(): Id {
    return this.#front?.partJobId ?? -1;
  }

  get frontCard(): InvitationCard {
    return this.cardOf(this.currentPartJobId);
  }

  /** Whether the host may still tell how the application for the front job went. */
  get isAppliedFor(): boolean {
    return Date.now() - this.frontCard.appliedAt < applicationTime;
  }

  get title(): string {
    if (this.isSimilar) return "相似职位";
    return this.hasCards ? `邀请你报名·${this.cardCount}` : "邀请你报名";
  }

  cardOf(partJobId: Id): InvitationCard {
    const card = this.#cards.get(partJobId) ?? new InvitationCard();
    this.#cards.set(partJobId, card);
    return card;
  }

  /** Puts new cards in place of the old ones, or under the front one if that is to stay. */
  initData(newJobs: JobEntity[], isInvitationUsedUp: boolean, isResumeChanged: boolean, keepsFront = false): void {
    const front = keepsFront ? this.#front : undefined;
    const { detail, appliedAt, isLeaving } = this.frontCard;
    const jobs = front ? [...newJobs.filter(({ partJobId }) => partJobId !== front.partJobId), front] : newJobs;
    this.#isFirstCounted = front !== undefined;
    this.controller = new UKCardSwiperController();
    this.controller.setDisable();
    this.jobList = jobs;
    this.cardCount = jobs.length;
    this.isInvitationUsedUp = isInvitationUsedUp;
    this.isSimilar = this.hasCards ? isInvitationUsedUp : isResumeChanged;
    this.#cards = new Map();
    if (front) {
      Object.assign(this.frontCard, { detail, appliedAt });
      if (isLeaving) this.leaveSoon(front.partJobId); // its flight may have ended with the old deck
      this.loadFrontAnew();
    }
    this.safetyNotifyListeners();
  }

  /** The front card has left. */
  onScrolled(): void {
    this.cardCount = Math.max(0, this.cardCount - 1);
    this.#reduceRestInvitationNum();
    this.safetyNotifyListeners();
  }

  /** A card stays until the user can have read it, or until it turns out that it can't be read. */
  onDragStart(partJobId: Id): void {
    const { detail, hasFailed } = this.cardOf(partJobId);
    if (!detail && !hasFailed) this.controller.setDisable();
  }

  /** The user gets to see a card, or the edge of the next one. */
  onCardVisible(partJobId: Id): void {
    if (this.cardOf(partJobId).detail) this.controller.cancelDisable();
    else void this.getDetailData(partJobId);
  }

  getDetailData(partJobId: Id): Promise<void> {
    const card = this.cardOf(partJobId);
    if (card.hasFailed) {
      card.hasFailed = false;
      this.safetyNotifyListeners();
    }
    card.loading ??= this.#loadCard(partJobId, card).finally(() => {
      card.loading = null;
    });
    return card.loading;
  }

  /** What is known of the front card may be another for another user. */
  loadFrontAnew(): void {
    if (this.hasCards) void this.getDetailData(this.currentPartJobId);
  }

  async #loadCard(partJobId: Id, card: InvitationCard): Promise<void> {
    const { jobList, controller } = this;
    const detail = await fetchCard(partJobId).catch(reportError);
    if (jobList !== this.jobList || this.isDisposed) return;
    card.detail = detail ?? card.detail;
    card.hasFailed = !card.detail;
    if (detail) this.#completeCard(partJobId, detail);
    this.addTimeout(() => controller.cancelDisable(), firstLookTime);
    this.safetyNotifyListeners();
  }

  /** Asks the host for the way to a job, now that it may know where the user is. */
  async getRoutePlan(partJobId: Id): Promise<void> {
    const card = this.cardOf(partJobId);
    const place = card.detail?.place;
    if (!place || card.routePlan) return;
    const isAllowed = await HostLocationPlugin.getIsOpenLocationPermission();
    if (!isAllowed) return;
    this.hasLocationPermission = true;
    this.safetyNotifyListeners();
    const way = await HostLocationPlugin.getNavigationInfo(place.latitude, place.longitude);
    if (!way?.routePlanStr) return;
    card.routePlan = way.routePlanStr;
    this.safetyNotifyListeners();
  }

  /** Applies for the front job, which is loaded first if need be. The host tells the outcome by an event. */
  async apply(page: PageContext): Promise<void> {
    const partJobId = this.currentPartJobId;
    if (this.frontCard.isLeaving) return;
    const isLoaded = this.cardOf(partJobId).detail !== null;
    const isLoggedIn = (await HostUserInfoPlugin.getLoginState()) === true;
    if (isLoggedIn && !isLoaded) await this.getDetailData(partJobId);
    if (partJobId !== this.currentPartJobId) return; // the user has gone on
    const { detail } = this.cardOf(partJobId);
    const isOffline = Boolean(detail?.extInfo?.payInfo);
    if (isLoggedIn && isOffline) {
      UKToast.show("职位已下架", page);
      this.leaveSoon(partJobId);
      return;
    }
    HostTrackerPlugin.addClick({
      positionId: applyPositionId,
      distinctFields: {
        partJobId: String(partJobId),
        jobCardStatus: this.isSimilar ? "1" : "0",
        detailStatus: isLoaded ? "1" : "0",
        isLogin: isLoggedIn ? "1" : "0",
      },
    });
    if (!isLoggedIn) {
      await HostLoginPlugin.login(page);
    } else if (detail) {
      this.#saveAgreementStatus(partJobId);
      this.frontCard.appliedAt = Date.now();
      await ApplyJobPlugin.applyJobNoResultPage(page, applicationFor(detail));
    }
  }

  /** Takes the front card away in a moment, unless the user is faster. */
  leaveSoon(partJobId: Id): void {
    this.cardOf(partJobId).isLeaving = true;
    this.doneJobIds.add(partJobId);
    this.addTimeout(() => {
      if (partJobId === this.currentPartJobId) this.controller.swipeLeft();
    }, outcomeTime);
  }

  #completeCard(partJobId: Id, detail: CardJobEntity): void {
    if (this.hasLocationPermission) void this.getRoutePlan(partJobId);
    if (!this.#isFirstCounted && partJobId === this.jobList.at(-1)?.partJobId) {
      this.#isFirstCounted = true;
      this.#reduceRestInvitationNum();
    }
    const organizationId = detail.company?.organizationId ?? null;
    if (organizationId !== null && loginState.value) void this.#getAgreement(organizationId, partJobId);
  }

  #reduceRestInvitationNum(): void {
    if (!this.isInvitationUsedUp) void this.quota.countSeen();
  }

  async #getAgreement(businessId: Id, partJobId: Id): Promise<void> {
    const card = this.cardOf(partJobId);
    const agreement = await VirtualInvitationService.getAgreement({ businessId, businessType: 2 });
    if (!agreement?.isOpen) return;
    card.agreement = agreement;
    this.safetyNotifyListeners();
  }

  /** Who applies accepts the protocol that stands under the button; Android hosts see to it themselves. */
  #saveAgreementStatus(partJobId: Id): void {
    const protocolId = this.cardOf(partJobId).agreement?.id;
    if (protocolId && !isAndroid()) void VirtualInvitationService.saveAgreement({ protocolId });
  }
}

import { UKSafeChangeNotifier } from "#kit/safe_change_notifier";
import { UKToast } from "#kit/toast";
import { hasWifi } from "#platform/device";
import { listen } from "#platform/listen";
import type { PageContext } from "#platform/page_context";
import type { WorkDetailPageNotifier } from "../../work_detail_page_notifier";

/** The video's place on the page: on the screen, gone with the page's scrolling, or turned away with its pager. */
export type Place = "seen" | "scrolledAway" | "turnedAway";

const mediaEvents = ["play", "playing", "waiting", "canplay", "timeupdate", "pause", "ended", "error"];
const loadTimeLimit = 20_000;

/**
 * One video on a job's page and what its controls show. It plays as long as the user wants it to and can see it: out
 * of sight it pauses by itself, and goes on when it comes back.
 */
export class VideoOptionNotifier extends UKSafeChangeNotifier {
  /** The views of the video hand this one element on: in a second one it would load and begin anew. */
  readonly element = document.createElement("video");
  isPlaying = false;
  isLoading = false;
  isMute = true;
  showCover = true;
  /** Whether it goes on in the small window over the page, because its place has scrolled away while it was playing. */
  isFloating = false;
  /** Where the user has put that window. */
  floatingPlace = { isOnRight: false, top: 120 };

  /** Whether the user wants it to play. */
  #shouldPlay = false;
  /** Whether the element was told to run. */
  isRunning = false;
  #place: Place = "turnedAway";
  #hasBeenSeen = false;
  #isInBackground = false;
  #stopWaiting = () => {};

  constructor(
    private readonly videoUrl: string,
    readonly job: WorkDetailPageNotifier,
    private readonly page: PageContext,
  ) {
    super();
    const { element } = this;
    element.preload = "none";
    element.muted = true;
    element.playsInline = true;
    element.src = videoUrl;
  }

  /** Follows the element, and everything that decides whether the user can see it. */
  afterFirstLook(): void {
    const { element, job, page } = this;
    const update = () => this.#update();
    const setInBackground = (isInBackground: boolean) => () => {
      this.#isInBackground = isInBackground;
      update();
    };
    const pageObserver = {
      onPageShow: update,
      onPageHide: update,
      onBackground: setInBackground(true),
      onForeground: setInBackground(false),
    };
    for (const event of mediaEvents) this.addRemover(listen(element, event, () => this.#follow()));
    this.addRemover(job.addListener(update));
    this.addRemover(page.observe(pageObserver));
    this.addRemover(() => {
      element.removeAttribute("src");
      element.load(); // frees the decoder: phones have few
    });
  }

  get progress(): number {
    const { currentTime, duration } = this.element;
    return duration > 0 ? currentTime / duration : 0;
  }

  get timeText(): string {
    return `${minutesText(this.element.currentTime)}/${minutesText(this.element.duration)}`;
  }

  /** Starts the video in place of any other of this job. */
  play(): void {
    const { job } = this;
    if (job.video !== this) job.video?.close();
    job.video = this;
    this.#shouldPlay = true;
    this.#update();
  }

  pause(): void {
    this.#shouldPlay = false;
    this.#update();
  }

  /** Stops the video and takes its small window away. */
  close(): void {
    this.isFloating = false;
    this.pause();
  }

  clickMuteButton(): void {
    this.isMute = !this.isMute;
    this.element.muted = this.isMute;
    this.safetyNotifyListeners();
  }

  setPlace(place: Place): void {
    if (place === this.#place) return;
    this.#place = place;
    this.isFloating = place === "scrolledAway" && this.isRunning && !this.showCover;
    if (place === "seen" && !this.#hasBeenSeen) {
      this.#hasBeenSeen = true;
      void this.#startOnWifi();
    }
    this.#update();
  }

  /** Unless the user has started a video of this job meanwhile. */
  async #startOnWifi(): Promise<void> {
    if (!(await hasWifi()) || this.isDisposed) return;
    if (!this.job.video?.isRunning) this.play();
  }

  get #isSeen(): boolean {
    const isPageSeen = this.job.isInView && this.page.isShown && !this.#isInBackground;
    return isPageSeen && (this.#place === "seen" || this.isFloating);
  }

  /** Runs or pauses the element when that is no longer what it should do. */
  #update(): void {
    const shouldRun = this.#shouldPlay && this.#isSeen;
    if (shouldRun !== this.isRunning) {
      this.isRunning = shouldRun;
      if (shouldRun) this.element.play().catch((error) => error.name === "NotAllowedError" && this.pause());
      else this.element.pause();
    }
    this.#follow();
  }

  /**
   * Takes over the element's state. An event says only that it may have changed: the one of a pause comes late, when
   * the video may be running again.
   */
  #follow(): void {
    const { element } = this;
    if (element.error) return this.#fail();
    if (this.isRunning && element.paused) {
      // It has ended, or the system has stopped it.
      this.isRunning = false;
      this.#shouldPlay = false;
    }
    this.isPlaying = this.isRunning && element.readyState >= HTMLMediaElement.HAVE_FUTURE_DATA;
    this.#setLoading(this.isRunning && !this.isPlaying);
    const isNearEnd = element.duration - element.currentTime <= 1;
    this.showCover = !this.isPlaying && (this.showCover || (element.paused && isNearEnd));
    this.safetyNotifyListeners();
  }

  #setLoading(isLoading: boolean): void {
    if (isLoading === this.isLoading) return;
    this.isLoading = isLoading;
    this.#stopWaiting();
    if (isLoading) this.#stopWaiting = this.addTimeout(() => this.#fail(), loadTimeLimit);
  }

  #fail(): void {
    // It can be tried again from here. `load()` would try at once, and fail again without end.
    this.element.src = this.videoUrl;
    this.isRunning = false;
    this.#shouldPlay = false;
    this.showCover = true;
    UKToast.show("视频加载失败...", this.page);
    this.#follow();
  }
}

function minutesText(seconds: number): string {
  const whole = Math.trunc(seconds) || 0;
  return [whole / 60, whole % 60].map((number) => String(Math.trunc(number)).padStart(2, "0")).join(":");
}

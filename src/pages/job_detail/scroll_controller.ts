import { UKScreenUtil } from "#kit/screen_util";
import { ChangeNotifier, type Remover } from "#platform/change_notifier";
import { listen } from "#platform/listen";
import type { WorkDetailPageNotifier } from "./work_detail_page_notifier";

const elevatorHeight = () => UKScreenUtil.plainLength(40);
const scrollTime = 300;
/** How far the first card reaches up over the pictures, in px. */
const cardOverlap = 16;

/** Links the scrolling of one job's page with its tabs and its bar. */
export class JobScrollController extends ChangeNotifier {
  /** The tab whose section the user reads. */
  selectedIndex = 0;
  /** Whether the tabs have left their place and stay at the top. */
  isElevatorPinned = false;
  /** Whether the page has scrolled so far that a bar over it needs a ground of its own. */
  isBarOpaque = false;

  #scroller: HTMLElement | null = null;
  /** How much of the list's top lies under the bar. */
  #coveredHeight = 0;
  /** Set while the page scrolls to a tapped tab. */
  #stopScrolling: Remover | null = null;
  /** Where that brought the page. The tapped tab stays lit there, even when its section is too short to reach the top. */
  #landing: number | null = null;

  constructor(private readonly job: WorkDetailPageNotifier) {
    super();
  }

  /** Follows the list, whose children are the job's components in their order. */
  attach(scroller: HTMLElement): Remover {
    this.#scroller = scroller;
    this.#coveredHeight = Number.parseFloat(getComputedStyle(scroller).scrollPaddingTop) || 0;
    const removers = [
      listen(scroller, "scroll", () => this.#follow()),
      listen(scroller, "touchstart", () => this.#stopScrolling?.()),
    ];
    return () => {
      this.#stopScrolling?.();
      for (const remove of removers) remove();
      this.#scroller = null;
    };
  }

  #follow(): void {
    if (!this.#scroller) return;
    const { scrollTop } = this.#scroller;
    const isBarOpaque = scrollTop > 0 && scrollTop >= this.#picturedHeight();
    const isElevatorPinned = this.#isElevatorPinned();
    const selectedIndex = this.#stopScrolling || scrollTop === this.#landing ? this.selectedIndex : this.#findTab();
    const isSame =
      isBarOpaque === this.isBarOpaque &&
      isElevatorPinned === this.isElevatorPinned &&
      selectedIndex === this.selectedIndex;
    if (isSame) return;
    Object.assign(this, { isBarOpaque, isElevatorPinned, selectedIndex });
    this.notifyListeners();
  }

  /** How far the page scrolls before a white card lies under the bar, where light icons would be lost. */
  #picturedHeight(): number {
    const picture = (this.#component(0)?.offsetHeight ?? 0) - cardOverlap;
    return Math.min(this.#coveredHeight, picture - this.#coveredHeight);
  }

  /** A pinned element has moved away from the one before it. */
  #isElevatorPinned(): boolean {
    const index = this.job.elevatorIndex;
    const elevator = index === null ? null : this.#component(index);
    if (!elevator) return false;
    const before = elevator.previousElementSibling as HTMLElement | null;
    return elevator.offsetTop > (before ? before.offsetTop + before.offsetHeight : 0);
  }

  /** The first tab whose component reaches below the tabs; the last one when everything before it is gone. */
  #findTab(): number {
    const tabs = this.job.elevatorList;
    const lastTab = tabs.at(-1);
    if (!lastTab || !this.#scroller) return this.selectedIndex;
    const top = this.#scroller.scrollTop;
    const bottom = top + this.#scroller.clientHeight;
    if (this.#bottomOf(lastTab.index - 1) <= top) return tabs.length - 1;
    const line = top + this.#coveredHeight + elevatorHeight() + 1;
    const found = tabs.findIndex(({ index }) => this.#topOf(index) < bottom && this.#bottomOf(index) >= line);
    return found < 0 ? this.selectedIndex : found;
  }

  #component(index: number): HTMLElement | null {
    return (this.#scroller?.children[index] as HTMLElement | undefined) ?? null;
  }

  /** A component that isn't drawn yet comes below all others. */
  #topOf(index: number): number {
    return this.#component(index)?.offsetTop ?? this.#scroller?.scrollHeight ?? 0;
  }

  #bottomOf(index: number): number {
    return this.#topOf(index) + (this.#component(index)?.offsetHeight ?? 0);
  }

  /** Scrolls to the section of a tab; the first one stands for the top of the page. */
  scrollToTab(tabIndex: number): void {
    const tab = this.job.elevatorList[tabIndex];
    const scroller = this.#scroller;
    if (!tab || !scroller) return;
    this.#stopScrolling?.();
    this.selectedIndex = tabIndex;
    this.notifyListeners();

    const from = scroller.scrollTop;
    const start = performance.now();
    let request = 0;
    const step = () => {
      const share = Math.min(1, (performance.now() - start) / scrollTime);
      // Pictures on the way may still load and move the section.
      const to = tabIndex === 0 ? 0 : this.#topOf(tab.index) - this.#coveredHeight - elevatorHeight();
      scroller.scrollTop = from + (to - from) * easeInOut(share);
      this.#landing = scroller.scrollTop;
      if (share < 1) request = requestAnimationFrame(step);
      else this.#stopScrolling?.();
    };
    this.#stopScrolling = () => {
      cancelAnimationFrame(request);
      this.#stopScrolling = null;
    };
    step();
  }
}

const easeInOut = (share: number) => (1 - Math.cos(Math.PI * share)) / 2;

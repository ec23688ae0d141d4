import { StorageUtil } from "#bridge/settings_plugins";
import { jsonToId, jsonToIntNullable } from "#json/json_safety";
import { noteToday, plainDay } from "#kit/day_notes";
import { UKSafeChangeNotifier } from "#kit/safe_change_notifier";
import type { Remover } from "#platform/change_notifier";
import { HostTrackerPlugin } from "#tracking/host_tracker_plugin";
import { TrackerModuleData } from "#tracking/tracker_event";

/** Where the host keeps how often and when the hint was shown, and when the user last swiped by himself. */
const countKey = "job_switch_tip_count";
const shownDateKey = "last_job_switch_date";
const swipedDateKey = "last_user_scroll_job_switch_date";
const countPrefix = "count-";

const mostHints = 3;
const pauseInDays = 3;
const millisecondsOfDay = 24 * 60 * 60 * 1000;
const delay = 10_000;
const peekDelay = 500;
const shownTime = 3000;
const hintPositionId = "822516491477";

/** Keeps when the user swipes, and a hint that teaches it: shown three times in all, once a day, and not to those who swipe anyway. */
export class JobSwitchTips extends UKSafeChangeNotifier {
  showJobSwitchTip = false;
  /** Whether the pages move aside, so that the next job peeks in. */
  isPeeking = false;
  #tipCount = 0;
  #hasSwiped = false;
  #stopWaiting: Remover = () => {};

  constructor(
    private readonly partJobId: () => string,
    /** Whether the hint may still come on this page. */
    private mayTeach: boolean,
  ) {
    super();
  }

  /** The next job is there to be swiped to. */
  async jobSwitchCount(): Promise<void> {
    if (!this.mayTeach) return;
    this.mayTeach = false;
    const stored = await StorageUtil.getStringValue(countKey);
    const count = stored === "" ? 0 : jsonToIntNullable(stored.split("-")[1]);
    if (count === null || count >= mostHints) return;
    this.#tipCount = count;
    if (await mayShowToday()) this.#stopWaiting = this.addTimeout(() => this.#jobSwitch(), delay);
  }

  /** The user touches the page. */
  dismissTips(): void {
    this.#stopWaiting();
    this.#show(false);
  }

  /** The user has swiped to another job. */
  noteSwipe(): void {
    this.#hasSwiped = true;
  }

  override dispose(): void {
    if (this.#hasSwiped) noteToday(swipedDateKey);
    super.dispose();
  }

  #jobSwitch(): void {
    this.#tipCount++;
    noteToday(shownDateKey);
    void StorageUtil.setStringValue(countKey, countPrefix + this.#tipCount);
    this.#show(true);
    this.addTimeout(() => this.#show(this.showJobSwitchTip, this.showJobSwitchTip), peekDelay);
    this.addTimeout(() => this.#show(false), shownTime);
    const moduleData = new TrackerModuleData({ businessType: 1, businessId: jsonToId(this.partJobId()) });
    HostTrackerPlugin.addEvent({ positionId: hintPositionId, moduleData });
  }

  #show(showJobSwitchTip: boolean, isPeeking = false): void {
    if (showJobSwitchTip === this.showJobSwitchTip && isPeeking === this.isPeeking) return;
    Object.assign(this, { showJobSwitchTip, isPeeking });
    this.safetyNotifyListeners();
  }
}

async function mayShowToday(): Promise<boolean> {
  const shownDate = await StorageUtil.getStringValue(shownDateKey);
  if (shownDate === "") return true;
  if (shownDate === plainDay(Date.now())) return false;
  return isOver3Days(await StorageUtil.getStringValue(swipedDateKey));
}

/** Whether the day lies further back than the pause; also for a text that is no day. */
function isOver3Days(day: string): boolean {
  const [year, month, date, ...rest] = day.split("-").map(jsonToIntNullable);
  if (rest.length > 0 || year == null || month == null || date == null) return true;
  return Math.trunc((Date.now() - new Date(year, month - 1, date).getTime()) / millisecondsOfDay) > pauseInDays;
}

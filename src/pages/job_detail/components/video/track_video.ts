import { HostTrackerPlugin } from "#tracking/host_tracker_plugin";
import type { WorkDetailPageNotifier } from "../../work_detail_page_notifier";

const positionId = "822516471469";

/** Tells the host that the user starts or stops a video of the job. */
export function trackVideo({ trackerEntity: moduleData }: WorkDetailPageNotifier, isPlay: boolean): void {
  HostTrackerPlugin.addEvent({ positionId, remark: JSON.stringify({ isPlay }), moduleData });
}

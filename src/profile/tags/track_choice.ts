import type { TagModel } from "#kit/form/tag_view";
import { HostTrackerPlugin } from "#tracking/host_tracker_plugin";

/** Tells that the user has chosen the tag at this index, or has taken the choice back. */
export function trackChoice({ selected }: TagModel, index: number): void {
  HostTrackerPlugin.addClick({ positionId: `20001003${1001 + index}`, remark: `${selected}` });
}

import type { ComponentChildren, CSSProperties } from "preact";
import { useProvided } from "#platform/provide";
import { TrackerContainer } from "#tracking/tracker_container";
import { WorkDetailPageNotifier } from "../work_detail_page_notifier";

interface Props {
  /** Without one nothing is reported. */
  positionId: string;
  remark?: string;
  onTap?: () => void;
  class?: string;
  style?: CSSProperties;
  children: ComponentChildren;
}

/** A part of a job's page that tells, with the job, when the user sees it and taps it. */
export function JobTracker({ positionId, remark, ...container }: Props) {
  const { trackerEntity: moduleData } = useProvided(WorkDetailPageNotifier);
  return <TrackerContainer event={{ positionId, remark, moduleData }} {...container} />;
}

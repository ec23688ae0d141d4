import type { ComponentChildren } from "preact";
import { BarFade } from "#kit/page/bar_fade";
import { useProvided } from "#platform/provide";
import { TrackerContainer } from "#tracking/tracker_container";

interface Props {
  positionId: string;
  remark?: string;
  onTap: () => void;
  class?: string;
  children: ComponentChildren;
}

/** A control above the goods. It isn't seen any more once the page's bar covers it. */
export function TopTracker({ positionId, remark, ...container }: Props) {
  const bar = useProvided(BarFade);
  return <TrackerContainer event={{ positionId, remark }} canExpose={() => bar.opacity < 1} {...container} />;
}

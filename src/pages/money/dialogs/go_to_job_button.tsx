import { useEffect } from "preact/hooks";
import arrowGlyph from "#images/iconfont/58962_arrow_right_small.svg?raw";
import type { JobEntity } from "#jobs/job_records";
import { useClose } from "#kit/dialog_util";
import { CustomIcon } from "#kit/icon";
import { HostTrackerPlugin } from "#tracking/host_tracker_plugin";
import { GoldButton } from "./gold_button";

export interface JobOffer {
  /** The coins that jobs still pay today. */
  amount: number;
  /** Opens a job, if there is one, and gives it. */
  onCommit: () => JobEntity | null;
}

interface Props extends Pick<JobOffer, "onCommit"> {
  positionId: string;
  class?: string;
}

/** Sends the user to a job that pays coins. */
export function GoToJobButton({ positionId, onCommit, class: extra }: Props) {
  const close = useClose();
  useEffect(() => HostTrackerPlugin.addExposure({ positionId }), []);
  const go = () => {
    HostTrackerPlugin.addClick({ positionId, source: true, moduleData: onCommit() });
    close();
  };
  return (
    <GoldButton onTap={go} class={extra}>
      立即领取
      <CustomIcon glyph={arrowGlyph} size="1em" />
    </GoldButton>
  );
}

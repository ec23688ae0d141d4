import type { ComponentChildren } from "preact";
import { MrvPageRouter } from "#bridge/mrv_page_router";
import type { JsonMap } from "#json/json_safety";
import { useOpening } from "#kit/single_action";
import { reportError } from "#platform/errors";
import { useProvided } from "#platform/provide";
import { TrackerContainer } from "#tracking/tracker_container";
import { MineBaseProvider } from "./mine_base_provider";

interface Props {
  /** An empty one tells nothing of the taps. */
  positionId: string;
  /** Where a tap leads, with parameters. */
  jumpKey?: string;
  params?: JsonMap;
  /** In place of a jump. */
  onOpen?: () => unknown;
  /** Whether users who aren't logged in get the login instead. */
  needsLogin?: boolean;
  class?: string;
  children: ComponentChildren;
}

/** Something on the tab that opens another screen. */
export function Entry({ positionId, jumpKey = "", params, onOpen, needsLogin = false, class: extra, children }: Props) {
  const tab = useProvided(MineBaseProvider);
  const jump = () => void MrvPageRouter.open(jumpKey, params).catch(reportError);
  const run = onOpen ?? jump;
  const open = useOpening(() => (needsLogin ? tab.checkLogin(run) : run()));
  return (
    <TrackerContainer event={{ positionId }} onTap={open} class={extra}>
      {children}
    </TrackerContainer>
  );
}

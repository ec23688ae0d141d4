import type { ComponentChildren } from "preact";
import type { PlainJumpKey } from "#bridge/jumps";
import { MrvPageRouter } from "#bridge/mrv_page_router";
import { useOpening } from "#kit/single_action";
import { usePageContext } from "#platform/page_context";
import { useProvided } from "#platform/provide";
import { TrackerContainer } from "#tracking/tracker_container";
import { MineBaseProvider } from "./mine_base_provider";

interface Props {
  /** An empty one tells nothing of the taps. */
  positionId: string;
  /** Where a tap leads. */
  jumpKey?: PlainJumpKey;
  /** In place of a jump. */
  onOpen?: () => unknown;
  /** Whether users who aren't logged in get the login instead. */
  needsLogin?: boolean;
  class?: string;
  children: ComponentChildren;
}

/** Something on the tab that opens another screen. */
export function Entry({ positionId, jumpKey, onOpen, needsLogin = false, class: extra, children }: Props) {
  const page = usePageContext();
  const tab = useProvided(MineBaseProvider);
  const run = onOpen ?? (() => jumpKey && MrvPageRouter.open(page, jumpKey));
  const open = useOpening(() => (needsLogin ? tab.checkLogin(run) : run()));
  return (
    <TrackerContainer event={{ positionId }} onTap={open} class={extra}>
      {children}
    </TrackerContainer>
  );
}

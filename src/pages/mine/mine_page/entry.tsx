import type { ComponentChildren } from "preact";
import type { PlainJumpKey } from "#bridge/jumps";
import { MrvPageRouter } from "#bridge/mrv_page_router";
import { useOpening } from "#kit/single_action";
import { usePageContext } from "#platform/page_context";
import { useProvided } from "#platform/provide";
import { TrackedButton, TrackerContainer } from "#tracking/tracker_container";
import { MineBaseProvider } from "./mine_base_provider";

interface Target {
  /** An empty one tells nothing of the taps. */
  positionId: string;
  /** Where a tap leads. */
  jumpKey?: PlainJumpKey;
  /** In place of a jump. */
  onOpen?: () => unknown;
  /** Whether users who aren't logged in get the login instead. */
  needsLogin?: boolean;
}

interface Props extends Target {
  class?: string;
  children: ComponentChildren;
}

function useTarget({ positionId, jumpKey, onOpen, needsLogin = false }: Target) {
  const page = usePageContext();
  const tab = useProvided(MineBaseProvider);
  const run = onOpen ?? (() => jumpKey && MrvPageRouter.open(page, jumpKey));
  const onTap = useOpening(() => (needsLogin ? tab.checkLogin(run) : run()));
  return { event: { positionId }, onTap };
}

/** Something on the tab that opens another screen. */
export function Entry({ class: extra, children, ...target }: Props) {
  return (
    <TrackerContainer {...useTarget(target)} class={extra}>
      {children}
    </TrackerContainer>
  );
}

/** The same for an icon. */
export function EntryButton({ label, class: extra, children, ...target }: Props & { label: string }) {
  return (
    <TrackedButton {...useTarget(target)} class={extra} aria-label={label}>
      {children}
    </TrackedButton>
  );
}

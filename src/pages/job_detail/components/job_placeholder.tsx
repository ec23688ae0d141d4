import { px } from "#kit/screen_util";
import { useNotifier } from "#platform/change_notifier";
import { useProvided } from "#platform/provide";
import { WorkDetailPageNotifier } from "../work_detail_page_notifier";
import type { ComponentKind } from "./component_manager";

/** Room at the end of the page, so that the host's apply bar covers nothing; the bar is higher when there is a fee. */
export function Placeholder() {
  const { jobFeeVO, extInfo } = useNotifier(useProvided(WorkDetailPageNotifier)).globalDataBean;
  return <div style={{ height: jobFeeVO || extInfo?.payInfo ? px(160) : px(120) }} />;
}

export const jobPlaceholder: ComponentKind<true> = {
  read: () => null,
  withoutData: true,
  view: Placeholder,
  frame: null,
};

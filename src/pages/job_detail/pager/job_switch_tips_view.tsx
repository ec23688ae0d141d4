import { AssetImage } from "../../../kit/asset_image";
import { useNotifier } from "../../../platform/change_notifier";
import css from "./job_detail_page_view.module.css";
import type { JobSwitchTips } from "./job_switch_tips";

/** The hint over the pages. */
export function JobSwitchTipsView({ tips }: { tips: JobSwitchTips }) {
  const { showJobSwitchTip } = useNotifier(tips);
  return showJobSwitchTip ? <AssetImage class={css.tip} name="images/job_detail/image_job_switch_tips.png" /> : null;
}

import type { RefObject } from "preact";
import { useEffect } from "preact/hooks";
import { AssetImage } from "#kit/asset_image";
import { px } from "#kit/screen_util";
import { useNotifier } from "#platform/change_notifier";
import { listen } from "#platform/listen";
import type { JobSwitchTips } from "./job_switch_tips";
import css from "./job_switch_tips_view.module.css";

/** The pages move aside for a moment, quickly at first, and settle back. */
const peek = [
  { transform: "none", easing: "cubic-bezier(0.18, 1, 0.04, 1)" },
  { transform: `translateX(${px(-70)})`, offset: 0.8, easing: "ease-out" },
  { transform: "none" },
];
const peekTime = 1900;

interface Props {
  tips: JobSwitchTips;
  pager: RefObject<HTMLElement | null>;
}

/** The hint over the pages; a touch takes it away. */
export function JobSwitchTipsView({ tips, pager }: Props) {
  const { showJobSwitchTip, isPeeking } = useNotifier(tips);
  useEffect(() => {
    if (pager.current) return listen(pager.current, "pointerdown", () => tips.dismissTips());
  }, [tips]);
  useEffect(() => {
    const element = pager.current;
    if (!isPeeking || !element) return;
    element.style.scrollSnapType = "none"; // it would scroll after the moving page, and keep it where it is
    const pages = [...element.children].filter((page) => page.firstChild);
    const movements = pages.map((page) => page.animate(peek, peekTime));
    return () => {
      for (const movement of movements) movement.cancel();
      element.style.scrollSnapType = "";
    };
  }, [isPeeking]);
  return showJobSwitchTip ? (
    <AssetImage class={css.tip} name="images/job_detail/image_job_switch_tips.png" alt="左右滑动，查看更多职位" />
  ) : null;
}

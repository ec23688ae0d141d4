import { BarFade } from "#kit/page/bar_fade";
import { useProvided } from "#platform/provide";

/** For what stands above the goods: it isn't seen any more once the page's bar covers it. */
export function useUncovered(): () => boolean {
  const bar = useProvided(BarFade);
  return () => bar.opacity < 1;
}

import { useEffect } from "preact/hooks";
import { StatusBarUtil } from "#kit/status_bar_util";
import { usePageContext, usePageObserver } from "#platform/page_context";

/** Gives the status bar icons that can be seen on a job's page, while the user looks at it. */
export function useStatusBarStyle(isInView: boolean, icons: "light" | "dark"): void {
  const page = usePageContext();
  const apply = () => {
    if (!isInView || !page.isShown) return;
    if (icons === "light") StatusBarUtil.setLightStyle();
    else StatusBarUtil.setDarkStyle();
  };
  useEffect(apply, [isInView, icons]);
  usePageObserver({ onPageShow: apply });
}

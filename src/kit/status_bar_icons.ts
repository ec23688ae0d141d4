import { useEffect, useRef } from "preact/hooks";
import { HostBridgePlugin } from "#bridge/host_bridge_plugin";
import { isIOS } from "#platform/device";
import { MethodChannel } from "#platform/method_channel";
import { topPage } from "#platform/open_pages";
import { type PageContext, usePageContext, usePageObserver } from "#platform/page_context";

/** Light icons can be seen on a dark ground, dark ones on a light ground. */
export type StatusBarIcons = "light" | "dark";

const statusBar = new MethodChannel("status_bar");
/** What the views of each page need, the latest last: a picture over the whole page comes after the page itself. */
const wishes = new WeakMap<PageContext, { icons: StatusBarIcons | null }[]>();

/**
 * The status-bar icons that fit the calling view, for as long as it lies on top of its page and the page can be seen;
 * null when another view decides. The module draws under the status bar, so every page says what it needs.
 */
export function useStatusBarIcons(icons: StatusBarIcons | null): void {
  const page = usePageContext();
  const wish = useRef({ icons }).current;
  useEffect(() => {
    const ofPage = wishes.get(page) ?? [];
    wishes.set(page, ofPage);
    ofPage.push(wish);
    return () => {
      ofPage.splice(ofPage.indexOf(wish), 1);
      apply(page);
    };
  }, [page]);
  useEffect(() => {
    wish.icons = icons;
    apply(page);
  }, [icons]);
  usePageObserver({ onPageShow: () => apply(page) });
}

function apply(page: PageContext): void {
  const icons = wishes
    .get(page)
    ?.filter((wish) => wish.icons)
    .pop()?.icons;
  if (!icons || !page.isShown || page !== topPage()) return;
  statusBar.send("setStyle", { icons });
  if (isIOS()) HostBridgePlugin.tell("ChangeStatusBarStyle", { isDark: icons === "dark" });
}

import { useEffect } from "preact/hooks";
import { HostBridgePlugin } from "#bridge/host_bridge_plugin";
import { isIOS } from "#platform/device";
import { reportError } from "#platform/errors";
import { MethodChannel } from "#platform/method_channel";
import { usePageObserver } from "#platform/page_context";

const statusBar = new MethodChannel("status_bar");

/** The icons of the system's status bar, under which the pages draw. */
export const StatusBarUtil = {
  /** Light icons, for dark pages. */
  setLightStyle: () => setStyle("light"),
  /** Dark icons, for light pages. */
  setDarkStyle: () => setStyle("dark"),
};

/** Dark icons for the calling page, from its opening on and whenever it is shown again. */
export function useDarkStatusBar(): void {
  useEffect(() => StatusBarUtil.setDarkStyle(), []);
  usePageObserver({ onPageShow: () => StatusBarUtil.setDarkStyle() });
}

function setStyle(icons: "light" | "dark"): void {
  statusBar.send("setStyle", { icons });
  if (isIOS()) HostBridgePlugin.invokeMethod("ChangeStatusBarStyle", { isDark: icons === "dark" }).catch(reportError);
}

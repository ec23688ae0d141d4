import { HostBridgePlugin } from "../bridge/host_bridge_plugin";
import { isIOS } from "../platform/device";
import { reportError } from "../platform/errors";
import { MethodChannel } from "../platform/method_channel";

const statusBar = new MethodChannel("status_bar");

/** The icons of the system's status bar, under which the pages draw. */
export const StatusBarUtil = {
  /** Light icons, for dark pages. */
  setLightStyle: () => setStyle("light"),
  /** Dark icons, for light pages. */
  setDarkStyle: () => setStyle("dark"),
};

function setStyle(icons: "light" | "dark"): void {
  statusBar.send("setStyle", { icons });
  if (isIOS()) HostBridgePlugin.invokeMethod("ChangeStatusBarStyle", { isDark: icons === "dark" }).catch(reportError);
}

import { HostBridgePlugin, hostModule } from "#bridge/host_bridge_plugin";
import { observeLogout } from "#bridge/login_events";
import { jsonToMapWithStringKey } from "#json/json_safety";
import { UKScreenUtil } from "#kit/screen_util";
import { reportError } from "#platform/errors";
import { MethodChannel } from "#platform/method_channel";
import { containers } from "#platform/open_pages";
import { wait } from "#platform/time";

const screenInfo = hostModule("screenInfo");
const webProxy = new MethodChannel("web_proxy");

/** Takes the host's screen metrics, which the first page needs. Without an answer the usual phone must do. */
export async function applyScreenInfo(): Promise<void> {
  try {
    const { data } = await screenInfo.call("getScreenInfo", undefined, { timeout: 3000 }); // whatever its code
    UKScreenUtil.applyHostMetrics(data);
  } catch (error) {
    reportError(error);
  }
}

const styleRetryTime = 1000;

/** Without its style sheet no page can be used: one that was lost on the way is fetched until it is there. */
export async function awaitStyles(): Promise<void> {
  const isStyled = () => getComputedStyle(document.documentElement).getPropertyValue("--page-background") !== "";
  while (!isStyled()) {
    await wait(styleRetryTime);
    const lost = document.querySelector("link[rel=stylesheet]");
    const again = lost?.cloneNode() as HTMLLinkElement;
    await new Promise((resolve) => {
      again.onload = again.onerror = resolve;
      lost?.replaceWith(again);
    });
  }
}

/** Sheets and dialogs show what the last user has, and would save it for the next one. */
export function closePopUpsAtLogout(): void {
  observeLogout(() => {
    for (const { page } of containers.values()) page.overlay.closePopUps();
  });
}

/** Testers may send the module's traffic through a proxy of theirs. Certificates stay checked. */
export async function followDebuggingProxy(): Promise<void> {
  const { isSuccess, data } = await HostBridgePlugin.invokeMethod("moduleProxy");
  const { proxySwitch, proxyIp } = jsonToMapWithStringKey(data);
  if (isSuccess && String(proxySwitch) === "true" && proxyIp) webProxy.send("set", { rule: `PROXY ${proxyIp}` });
}

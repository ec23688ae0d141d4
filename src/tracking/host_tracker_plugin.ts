import { FFiBridgePlugin } from "#bridge/ffi_bridge_plugin";
import { HostBridgePlugin, type NativeBridgeResponse } from "#bridge/host_bridge_plugin";
import type { JsonMap } from "#json/json_safety";
import { isIOS } from "#platform/device";
import { click, exposure, type TrackerEvent } from "./tracker_event";

export const HostTrackerPlugin = {
  /** Hands an event to the host's collector. A lost one is lost. */
  addEvent(event: TrackerEvent): void {
    const map = event.toJson();
    if (isIOS()) FFiBridgePlugin.invoke(JSON.stringify(map));
    else HostBridgePlugin.invokeMethod("tracker", map).catch(() => {});
  },

  addExposure(event: TrackerEvent): void {
    event.type = exposure;
    this.addEvent(event);
  },

  addClick(event: TrackerEvent): void {
    event.type = click;
    this.addEvent(event);
  },

  /** Lets the host check an event against its collector. */
  uploadOrrin: (event: JsonMap): Promise<NativeBridgeResponse> =>
    HostBridgePlugin.invokeMethod("tracker_orrin_upload", event),
};

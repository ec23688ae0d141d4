import { FFiBridgePlugin } from "#bridge/ffi_bridge_plugin";
import { HostBridgePlugin, type NativeBridgeResponse } from "#bridge/host_bridge_plugin";
import type { JsonMap } from "#json/json_safety";
import { isIOS } from "#platform/device";
import { click, exposure, TrackerEvent, type TrackerEventOptions } from "./tracker_event";

export const HostTrackerPlugin = {
  /** Hands an event to the host's collector. A lost one is lost. */
  addEvent(event: TrackerEventOptions): void {
    const map = new TrackerEvent(event).toJson();
    if (isIOS()) FFiBridgePlugin.invoke(JSON.stringify(map));
    else HostBridgePlugin.tell("tracker", map);
  },

  addExposure(event: TrackerEventOptions): void {
    this.addEvent({ ...event, type: exposure });
  },

  addClick(event: TrackerEventOptions): void {
    this.addEvent({ ...event, type: click });
  },

  /** Lets the host check an event against its collector. */
  uploadOrrin: (event: JsonMap): Promise<NativeBridgeResponse> =>
    HostBridgePlugin.invokeMethod("tracker_orrin_upload", event),
};

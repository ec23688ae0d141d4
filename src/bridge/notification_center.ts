import { type JsonMap, jsonToMapWithStringKey } from "#json/json_safety";
import type { Remover } from "#platform/change_notifier";
import { reportError } from "#platform/errors";
import { HostBridgePlugin } from "./host_bridge_plugin";
import { MrvEventBus } from "./mrv_event_bus";

export type EventListener = (eventName: string, params: JsonMap) => void;

const busName = (eventName: string) => `NotificationCenter_${eventName}`;

/** Named events between pages and the host; a listener needn't know where an event comes from. */
export const NotificationCenter = {
  addEventListener(eventName: string, listener: EventListener): Remover {
    const removeCallHandler = HostBridgePlugin.addCallHandler(listener, eventName);
    const busListener = (message: unknown) => {
      const { event_params: params } = jsonToMapWithStringKey(message);
      listener(eventName, (params as JsonMap | undefined) ?? {});
    };
    MrvEventBus.on(busName(eventName), busListener);
    return () => {
      removeCallHandler();
      MrvEventBus.off(busName(eventName), busListener);
    };
  },

  sendEvent(eventName: string, params: JsonMap = {}): void {
    const hasParams = Object.keys(params).length > 0;
    const message = { event_name: eventName, ...(hasParams && { event_params: params }) };
    HostBridgePlugin.invokeMethod("module_native_bus", message).catch(reportError);
    MrvEventBus.emit(busName(eventName), message);
  },
};

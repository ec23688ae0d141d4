import type { Remover } from "#platform/change_notifier";
import { type EventName, type EventParams, readEventParams } from "./events";
import { HostBridgePlugin } from "./host_bridge_plugin";

/** Named events between pages and the host; a listener needn't know where an event comes from. */
export const NotificationCenter = {
  addEventListener<N extends EventName>(
    eventName: N,
    listener: (eventName: N, params: EventParams<N>) => void,
  ): Remover {
    return HostBridgePlugin.addCallHandler(
      (_, params) => listener(eventName, readEventParams(eventName, params)),
      eventName,
    );
  },

  sendEvent<N extends EventName>(eventName: N, ...sent: Sent<N>): void {
    const [params = {}] = sent;
    const hasParams = Object.keys(params).length > 0;
    HostBridgePlugin.tell("module_native_bus", { event_name: eventName, ...(hasParams && { event_params: params }) });
    HostBridgePlugin.runCallHandlers(eventName, params);
  },
};

type Sent<N extends EventName> = object extends EventParams<N> ? [] : [params: EventParams<N>];

/*
 * Carries a named event over two routes at once, the host bridge and the event bus. A sent message
 * goes to both, and a listener registers with both, so one callback serves either origin. Both
 * routes end in the same reading of parameters, and the returned remover undoes both
 * registrations.
 */
import { type JsonMap, jsonToMapWithStringKey } from "#json/json_safety";
import type { Remover } from "#platform/change_notifier";
import { type EventName, type EventParams, readEventParams } from "./events";
import { HostBridgePlugin } from "./host_bridge_plugin";
import { MrvEventBus } from "./mrv_event_bus";

const busName = (eventName: string) => `NotificationCenter_${eventName}`;

/** Named events between pages and the host; a listener needn't know where an event comes from. */
export const NotificationCenter = {
  addEventListener<N extends EventName>(
    eventName: N,
    listener: (eventName: N, params: EventParams<N>) => void,
  ): Remover {
    const tell = (params: JsonMap) => listener(eventName, readEventParams(eventName, params));
    const removeCallHandler = HostBridgePlugin.addCallHandler((_, params) => tell(params), eventName);
    const busListener = (message: unknown) =>
      tell(jsonToMapWithStringKey(jsonToMapWithStringKey(message).event_params));
    MrvEventBus.on(busName(eventName), busListener);
    return () => {
      removeCallHandler();
      MrvEventBus.off(busName(eventName), busListener);
    };
  },

  sendEvent<N extends EventName>(eventName: N, ...sent: Sent<N>): void {
    const [params = {}] = sent;
    const hasParams = Object.keys(params).length > 0;
    // With no parameters the `event_params` key is left out; `busListener` unwraps this same
    // shape.
    const message = { event_name: eventName, ...(hasParams && { event_params: params }) };
    HostBridgePlugin.tell("module_native_bus", message);
    MrvEventBus.emit(busName(eventName), message);
  },
};

/**
 * An event without required parameters takes no argument here, even if it has optional ones.
 */
type Sent<N extends EventName> = object extends EventParams<N> ? [] : [params: EventParams<N>];

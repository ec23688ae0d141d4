/*
 * Keeps listeners by event name in one shared map and calls them synchronously, reporting a
 * listener's error instead of passing it to the sender.
 */
import { reportError } from "#platform/errors";

type BusListener = (message: unknown) => void;

const listeners = new Map<string, BusListener[]>();

/** Named events between the module's own pages. */
export const MrvEventBus = {
  on(name: string, listener: BusListener): void {
    const registered = listeners.get(name);
    if (registered) registered.push(listener);
    else listeners.set(name, [listener]);
  },

  off(name: string, listener: BusListener): void {
    const registered = listeners.get(name) ?? [];
    const index = registered.indexOf(listener);
    if (index >= 0) registered.splice(index, 1);
  },

  /** Calls the listeners at once, the latest first. */
  emit(name: string, message: unknown): void {
    const registered = listeners.get(name) ?? [];
    for (const listener of [...registered].reverse()) {
      // The loop runs over a copy, so a listener that an earlier one has just removed is still in
      // it and must be skipped here.
      if (!registered.includes(listener)) continue;
      try {
        listener(message);
      } catch (error) {
        reportError(error);
      }
    }
  },
};

import { MethodChannel } from "./method_channel";

/** The system that the host runs on, told by the web view's user agent; anything unknown counts as Android. */
export function isIOS(): boolean {
  return /iPhone|iPad/.test(navigator.userAgent);
}

export function isAndroid(): boolean {
  return !isIOS();
}

/** Whether the user has told his system that nothing shall move. */
export const wantsNoMotion = () => matchMedia("(prefers-reduced-motion: reduce)").matches;

/** Whether the device has any connection. Where the web view can't tell it counts as one: the request itself will. */
export const hasConnection = (): boolean => navigator.onLine !== false;

const network = new MethodChannel("network");

/**
 * Whether the device is on a network that costs the user nothing. Where the web view doesn't tell, as on iOS, the host
 * does; without its answer the network counts as costly.
 */
export async function hasWifi(): Promise<boolean> {
  const { connection } = navigator as Navigator & { connection?: { type?: string } };
  if (connection?.type) return connection.type === "wifi";
  const answer = await network.invoke("getType", undefined, { timeout: 3000 }).catch(() => null);
  return (answer as { type?: unknown } | null)?.type === "wifi";
}

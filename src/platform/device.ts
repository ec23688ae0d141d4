/** The system that the host runs on, told by the web view's user agent; anything unknown counts as Android. */
export function isIOS(): boolean {
  return /iPhone|iPad/.test(navigator.userAgent);
}

export function isAndroid(): boolean {
  return !isIOS();
}

/** Whether the device has any connection. A failing check counts as one: the request itself will tell. */
export async function hasConnection(): Promise<boolean> {
  return navigator.onLine !== false;
}

/** Whether the device is on a network that costs the user nothing. iOS doesn't tell: there it counts as costly. */
export function hasWifi(): boolean {
  const { connection } = navigator as Navigator & { connection?: { type?: string } };
  return connection?.type === "wifi";
}

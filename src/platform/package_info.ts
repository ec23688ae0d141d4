import { MethodChannel } from "./method_channel";

const channel = new MethodChannel("package_info");

/** The host app's version, as its stores show it; "" when the host doesn't tell. */
export async function getAppVersion(): Promise<string> {
  const info = await channel.invoke("getAll", undefined, { timeout: 5000 });
  const { version } = (info ?? {}) as { version?: unknown };
  return typeof version === "string" ? version : "";
}

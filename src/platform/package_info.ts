import { MethodChannel } from "./method_channel";

interface PackageInfo {
  appName: string;
  packageName: string;
  version: string;
  buildNumber: string;
}

const channel = new MethodChannel("package_info");

/** Facts about the host app, as its stores show them. */
export async function getPackageInfo(): Promise<PackageInfo> {
  const info = ((await channel.invoke("getAll", undefined, { timeout: 5000 })) ?? {}) as Record<string, unknown>;
  const text = (key: string) => (typeof info[key] === "string" ? info[key] : "");
  return {
    appName: text("appName"),
    packageName: text("packageName"),
    version: text("version"),
    buildNumber: text("buildNumber"),
  };
}

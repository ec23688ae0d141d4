import { type JsonMap, jsonToBool, jsonToMapWithStringKey, jsonToStringNullable } from "#json/json_safety";
import { isAndroid } from "#platform/device";
import { HostBridgePlugin, hostModule } from "./host_bridge_plugin";

const acmConfig = hostModule("acmConfig");
const storage = hostModule("storage");
const appUtil = hostModule("appUtil");

const usualAppId = "com.morvi.student";
/** The host app's own identifiers, which name its parts of the remote configuration. */
const androidAppId = import.meta.env.VITE_ANDROID_APP_ID ?? usualAppId;
const iosAppId = import.meta.env.VITE_IOS_APP_ID ?? usualAppId;

/** Values of the remote configuration. */
export const AcmPlugin = {
  /** The configured value as it is stored, a map or a text; the default when nothing is configured. */
  getValue(
    configKey: string,
    defaultValue: string,
    {
      dataId = isAndroid() ? "student" : iosAppId,
      group = isAndroid() ? androidAppId : "switch",
    }: { dataId?: string; group?: string } = {},
  ) {
    return acmConfig.ask("getAcmConfig", (data) => data, { configKey, dataId, group, defaultValue });
  },
};

/** The operator's switches, by their numbers. */
export const YYSwitchPlugin = {
  async getBoolSwitch(key: string): Promise<boolean> {
    const { data } = await HostBridgePlugin.invokeMethod("yySwitch");
    return jsonToBool(jsonToMapWithStringKey(data)[key]);
  },
};

/** Small texts that the host keeps for the module. */
export const StorageUtil = {
  async getStringValue(key: string): Promise<string> {
    const value = await storage.ask("getValue", (data) => data, { key });
    if (value === null) return "";
    return jsonToStringNullable(value) ?? JSON.stringify(value);
  },

  /** The host expects the key itself as the name of the one parameter. */
  setStringValue: (key: string, value: string) => storage.run("setValue", { [key]: value } satisfies JsonMap),
};

export const AppUtil = {
  /** A number; 2 or more means debug mode. The start of the module waits for it. */
  getEnvironment: () =>
    appUtil.ask("getEnvironment", (data) => (typeof data === "number" ? data : null), undefined, { timeout: 3000 }),
  isAliPayInstalled: async () => (await appUtil.ask("isAliPayInstalled", (data) => data === true)) === true,
  isWechatInstalled: async () => (await appUtil.ask("isWechatInstalled", (data) => data === true)) === true,
};

import {
  type JsonMap,
  jsonToBoolNullable,
  jsonToMapWithStringKeyNullable,
  jsonToString,
  jsonToStringNullable,
} from "#json/json_safety";
import { isAndroid } from "#platform/device";
import { HostBridgePlugin, hostModule } from "./host_bridge_plugin";

const acmConfig = hostModule("acmConfig");
const storage = hostModule("storage");
const appUtil = hostModule("appUtil");

/** The host app's own identifier, which names its part of the remote configuration. */
const hostAppId = import.meta.env.VITE_HOST_APP_ID ?? "com.morvi.student";

/** Values of the remote configuration. */
export const AcmPlugin = {
  /** Data: the configured value as it is stored, a map or a text; the default when nothing is configured. */
  getValue(
    configKey: string,
    defaultValue: string,
    {
      dataId = isAndroid() ? "student" : hostAppId,
      group = isAndroid() ? hostAppId : "switch",
    }: { dataId?: string; group?: string } = {},
  ) {
    return acmConfig("getAcmConfig", { configKey, dataId, group, defaultValue });
  },
};

/** The operator's switches, by their numbers. */
export const YYSwitchPlugin = {
  async getAllSwitches(): Promise<Record<string, string> | null> {
    const { data } = await HostBridgePlugin.invokeMethod("yySwitch");
    const switches = jsonToMapWithStringKeyNullable(data);
    return switches && Object.fromEntries(Object.entries(switches).map(([key, value]) => [key, jsonToString(value)]));
  },

  async getBoolSwitchNullable(key: string): Promise<boolean | null> {
    return jsonToBoolNullable((await this.getAllSwitches())?.[key]);
  },

  async getBoolSwitch(key: string): Promise<boolean> {
    return (await this.getBoolSwitchNullable(key)) === true;
  },
};

/** Small texts that the host keeps for the module. */
export const StorageUtil = {
  async getStringValue(key: string): Promise<string> {
    const { isSuccess, data } = await storage("getValue", { key });
    if (!isSuccess || data === null) return "";
    return jsonToStringNullable(data) ?? JSON.stringify(data);
  },

  /** The host expects the key itself as the name of the one parameter. */
  setStringValue: (key: string, value: string) => storage("setValue", { [key]: value } satisfies JsonMap),
};

export const AppUtil = {
  /** Data: a number; 2 or more means debug mode. The start of the module waits for it. */
  getEnvironment: () => appUtil("getEnvironment", undefined, { timeout: 3000 }),
  /** Data: true when the app is installed. */
  isAliPayInstalled: () => appUtil("isAliPayInstalled"),
  /** Data: true when the app is installed. */
  isWechatInstalled: () => appUtil("isWechatInstalled"),
};

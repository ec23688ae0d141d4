/*
 * Answers calls about configuration, switches, storage and the environment. All but storage give
 * fixed values; storage reads and writes what the host holds.
 */
import type { Method } from "./answer";

const remoteConfiguration: Record<string, unknown> = {
  refreshPage: { iOS_page: 30, Android_page: 30 },
};

export const acmConfig: Record<string, Method> = {
  // The caller's default is used only if the key has no value here.
  getAcmConfig: ({ configKey, defaultValue }: { configKey: string; defaultValue: string }) =>
    remoteConfiguration[configKey] ?? defaultValue,
};

/** The operator's switches, by their numbers. */
export const yySwitch: Method = () => ({ "11": "true", "66": "true", "87": "true", "143": "true", "144": "true" });

export const storage: Record<string, Method> = {
  // A key that was never set gives an empty string, not null.
  getValue: ({ key }: { key: string }, host) => host.storage.get(key) ?? "",
  setValue: (entries: Record<string, string>, host) => {
    for (const [key, value] of Object.entries(entries)) host.storage.set(key, value);
  },
};

export const appUtil: Record<string, Method> = {
  getEnvironment: () => 0,
  isAliPayInstalled: () => true,
  isWechatInstalled: () => true,
};

import { AppUtil } from "#bridge/settings_plugins";
import { isAndroid } from "#platform/device";
import { reportError } from "#platform/errors";

const firstDebugEnvironment = 2;

/** Whether the module runs for its developers. Only iOS hosts have such an environment; any failure means no. */
export async function isDebugMode(): Promise<boolean> {
  if (isAndroid()) return false;
  try {
    return ((await AppUtil.getEnvironment()) ?? 0) >= firstDebugEnvironment;
  } catch (error) {
    reportError(error);
    return false;
  }
}

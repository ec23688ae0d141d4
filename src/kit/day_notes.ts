import { StorageUtil } from "#bridge/settings_plugins";

type DayText = (ms: number) => string;

/** 2021-3-7 */
export const plainDay: DayText = (ms) => {
  const date = new Date(ms);
  return `${date.getFullYear()}-${date.getMonth() + 1}-${date.getDate()}`;
};

/** Whether the host keeps today under this key: for what comes at most once a day. */
export async function isNotedToday(key: string, dayText = plainDay): Promise<boolean> {
  return (await StorageUtil.getStringValue(key)) === dayText(Date.now());
}

/** To be called when it comes up. */
export function noteToday(key: string, dayText = plainDay): void {
  void StorageUtil.setStringValue(key, dayText(Date.now()));
}

/*
 * Notes the day first and then asks the host for a calendar entry, so a user who refuses isn't
 * asked again the same day.
 */
import { HostJobSquarePlugin } from "#bridge/page_plugins";
import { HostPushMsgManagerPlugin } from "#bridge/push_plugins";
import { isNotedToday, noteToday } from "#kit/day_notes";
import { UKToast } from "#kit/toast";
import { reportError } from "#platform/errors";
import type { PageContext } from "#platform/page_context";

const remindedDay = "clock_early_set_remind_time";

/** Puts tomorrow's check-in into the user's calendar, once a day, and offers to switch notifications on. */
export async function setRemind(page: PageContext): Promise<void> {
  if (await isNotedToday(remindedDay)) return;
  noteToday(remindedDay);
  const push = await HostPushMsgManagerPlugin.getAppPushState().catch(reportError);
  // Only a definite false opens the settings; after a failed query, `push` is undefined and
  // nothing opens.
  if (push?.mayBeOn === false) void HostPushMsgManagerPlugin.goAppPushSet(page);
  const tomorrow = new Date();
  // Hour 32 rolls over into the next day, giving 8:25 tomorrow in local time, also at the end of a
  // month.
  tomorrow.setHours(24 + 8, 25, 0, 0);
  const isNoted = await HostJobSquarePlugin.requestCalendar(page, {
    recordTitle: "早起打个卡，这些可都是你的了啊！",
    recordTime: tomorrow.getTime(),
    permissionDialogKey: "CLOCK_EARLY_CALENDAR_PERMISSION_DIALOG",
  });
  if (!isNoted) UKToast.show("请在设置页面打开日历权限哦～", page);
}

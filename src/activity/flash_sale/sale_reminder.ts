import { HostJobSquarePlugin } from "#bridge/page_plugins";
import { change } from "#http/endpoint";
import { userMessageOf } from "#http/request_error";
import { UKLoadingHUD } from "#kit/loading_hud";
import { UKToast } from "#kit/toast";
import { reportError } from "#platform/errors";
import type { PageContext } from "#platform/page_context";
import type { GoodsSeckillEntity } from "./goods_seckill_entity";

const setNotice = change("/resourceLogistics/seckill/notice/set");

const announcements = { job: "-优质急招职位上新啦！", goods: "-超低价限量秒杀即将开始！" };

interface Texts {
  done: string;
  /** The user doesn't let the app write to the calendar. */
  noCalendar: string;
  /** The host couldn't even ask; the same text when left out. */
  failed?: string;
}

/**
 * Puts the beginning of a flash sale into the user's calendar, and has the server remember it. The user is told how it
 * went; true when the reminder stands, and the sale should be loaded again.
 */
export async function remindOfSale(
  { id, title, beginTime }: Pick<GoodsSeckillEntity, "id" | "title" | "beginTime">,
  content: keyof typeof announcements,
  { done, noCalendar, failed = noCalendar }: Texts,
  page: PageContext,
): Promise<boolean> {
  const recordTitle = (title ?? "") + announcements[content];
  const isInCalendar = await HostJobSquarePlugin.requestCalendar(page, {
    recordTitle,
    recordTime: beginTime ?? Date.now(),
  }).catch(reportError);
  if (!isInCalendar) {
    UKToast.show(isInCalendar === false ? noCalendar : failed, page);
    return false;
  }
  const hideLoading = UKLoadingHUD.show(page);
  try {
    await setNotice({ id });
    UKToast.show(done, page);
    return true;
  } catch (error) {
    reportError(error);
    UKToast.show(userMessageOf(error), page);
    return false;
  } finally {
    hideLoading();
  }
}

import { HostJobSquarePlugin } from "#bridge/page_plugins";
import { change } from "#http/endpoint";
import { serverErrorText } from "#http/request_error";
import { saveAndTell } from "#kit/form/save_and_tell";
import { UKToast } from "#kit/toast";
import { reportError } from "#platform/errors";
import type { PageContext } from "#platform/page_context";
import type { GoodsSeckillEntity } from "./goods_seckill_entity";

const setNotice = change("/resourceLogistics/seckill/notice/set", undefined, { isAside: true });

const announcements = { job: "-优质急招职位上新啦！", goods: "-超低价限量秒杀即将开始！" };

interface Texts {
  done: string;
  /** The user doesn't let the app write to the calendar. */
  noCalendar: string;
  /** The host couldn't even ask; the same text when left out. */
  failed?: string;
}

/** The sales that stand in the user's calendar. Whoever has to try again gets no second entry. */
const inCalendar = new Set<GoodsSeckillEntity["id"]>();

/**
 * Puts the beginning of a flash sale into the user's calendar, and has the server remember it. The user is told how it
 * went. What the page shows of the sale is brought up to date by `onSet`.
 */
export async function remindOfSale(
  { id, title, beginTime }: Pick<GoodsSeckillEntity, "id" | "title" | "beginTime">,
  content: keyof typeof announcements,
  { done, noCalendar, failed = noCalendar }: Texts,
  page: PageContext,
  onSet: () => unknown,
): Promise<void> {
  if (!inCalendar.has(id)) {
    const recordTitle = (title ?? "") + announcements[content];
    const recordTime = beginTime ?? Date.now();
    const isNoted = await HostJobSquarePlugin.requestCalendar(page, { recordTitle, recordTime }).catch(reportError);
    if (!isNoted) return UKToast.show(isNoted === false ? noCalendar : failed, page);
    inCalendar.add(id);
  }
  const save = async () => {
    await setNotice({ id });
    await onSet();
  };
  await saveAndTell(save, page, { done, refused: serverErrorText, isCovered: true });
}

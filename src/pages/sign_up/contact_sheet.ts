import { ApplyJobPlugin } from "#bridge/page_plugins";
import type { Id } from "#json/json_safety";
import type { PageContext } from "#platform/page_context";

/** What records of an application tell of how to reach the employer. */
interface Contactable {
  partJobApplyId: Id | null;
  partJobId: Id | null;
  partJobContactWay: number | null;
  partJobContactNo: string | null;
  enterpriseWechat: string | null;
  jobWeChatIcon: string | null;
}

/** The way of contact that is a chat in the app. */
export const chat = 0;

const textOf = (value: unknown) => String(value ?? "");

/** Lets the host offer the ways to reach the employer, and tells whether the user has taken one. */
export function showContactSheet(page: PageContext, application: Contactable, positionId: string): Promise<boolean> {
  return ApplyJobPlugin.showJobApplyRecordsActionSheet(page, {
    partJobContactWay: textOf(application.partJobContactWay),
    partJobContactNo: textOf(application.partJobContactNo),
    partJobId: textOf(application.partJobId),
    partJobApplyId: textOf(application.partJobApplyId),
    positionId,
    enterpriseWechat: textOf(application.enterpriseWechat),
    jobWeChatIcon: textOf(application.jobWeChatIcon),
  });
}

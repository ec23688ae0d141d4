/*
 * Lists sample notices and marks them as read, one by id or all at once. Both paths work on the
 * same notices of the session, so what one marks the other shows.
 */
import type { Feature } from "../answer";
import { perSession } from "../session";

const subjects = [
  {
    title: "报名成功提醒",
    content: "你报名的「奶茶店店员」已通过初审，请保持电话畅通",
    jumpKey: "USER_JOB_APPLY_RECORD_LIST",
  },
  {
    title: "面试邀请",
    content: "木棉会展邀请你参加「展会引导员」的面试，点击查看时间和地点",
    jumpKey: "USER_MINE_RESUME_PAGE",
  },
  { title: "工资到账", content: "你的兼职工资 160.00 元已到账，可以在钱包里查看", jumpKey: "USER_SELECT_TAB" },
  { title: "防骗提醒", content: "凡是要求先交押金、培训费的都是诈骗，遇到请立即举报", jumpKey: "USER_STATIC_PAGE" },
];

const noticesOf = perSession(() =>
  Array.from({ length: 20 }, (_, index) => {
    // The remainder stays within the list, so the entry always exists; 20 notices repeat the four
    // subjects five times. The day counts down from 28 to 09, newest first, and the first three
    // start unread.
    const { jumpKey, ...texts } = subjects[index % subjects.length]!;
    return {
      ...texts,
      messageId: `notice-${index + 1}`,
      sendPlanId: index % 3 === 0 ? `plan-${index}` : null,
      templateId: null,
      finishTime: `2026-05-${String(28 - index).padStart(2, "0")} 10:${String(index * 2).padStart(2, "0")}`,
      readed: index >= 3,
      jumpKey,
      param: "[]",
    };
  }),
);

export const systemNotices: Feature = {
  paths: {
    "/nerith/public/message/list": (_form, session) => noticesOf(session),
    "/nerith/public/message/read": ({ id, isAllRead }, session) => {
      for (const notice of noticesOf(session)) {
        if (isAllRead === "true" || notice.messageId === id) notice.readed = true;
      }
      return null;
    },
  },
};

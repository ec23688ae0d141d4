import type { Effect } from "./phone";

/** Where pages show the user's coins. */
export const balances: Record<string, RegExp> = {
  "activity/make_money": /^(\S+)金币 兑换/,
  "activity/my_record": /(\S+) 当前金币数/,
  "mine/page": /(\S+) 金币兑红包/,
  coin_mall: /我的奖品 (\S+) 兑换现金/,
};

/**
 * Pages that say the same again after the module was started anew, but for what the user can choose there, and the words
 * at which that begins.
 */
export const lasting: Record<string, RegExp> = {
  "activity/make_money": /提现 .*/,
  "activity/my_record": /上拉.*/,
  "mine/page": /更多服务.*/,
  "mine/my_resume": / 支付宝一键完善简历 .*? 一键完善(?= |$)/, // a late offer stands below
  "mine/sign_detail": /相似推荐.*/,
  "partJob/apply_pay": /支付方式.*/,
  "partJob/apply_order": /$/,
  "award/award_order_detail": /$/,
  coin_mall: /兑换现金 .*?( \d)?$/, // the reels stand as they like
};

/** What the server is to do once, by path and what the form names. */
const deeds: Record<string, (form: Effect["form"]) => string> = {
  "/jobApplyCenter/applyUserApp/apply/paid": ({ applyId }) => `the fee of ${applyId} paid`,
  "/jobApplyCenter/applyUserApp/cancelApply": ({ partJobApplyId }) => `application ${partJobApplyId} cancelled`,
  "/jobApplyCenter/applyUserApp/v2/apply/resume/saveAssistant": ({ partJobApplyId }) => `form ${partJobApplyId} sent`,
  "/activityCenter/punchCard/coin/paid": () => "the stake of the day paid",
  "/activityCenter/punchCard/coin/punch": () => "clocked in",
  "/activityCenter/activity/play/finish": ({ activityId }) => (activityId === "2225" ? "" : "signed in"),
  "markting/user/prizeWin/receive": ({ prizeWinId }) => `prize ${prizeWinId} claimed`,
  "/accountCenter/userSchoolPractice/add/v2": ({ userSchoolPractices }) => `added ${userSchoolPractices}`,
  "/accountCenter/userCertificate/add": ({ name }) => `added ${name}`,
  "mall/address/add": () => "an address added",
};

const isDone = ({ code }: Effect) => code === 200;

export function doneTwice(effects: Effect[]): string | null {
  const done = new Set<string>();
  for (const { path, form } of effects.filter(isDone)) {
    const deed = (deeds[path] ?? deeds[path.slice(1)])?.(form);
    if (!deed) continue;
    if (done.has(deed)) return `done twice: ${deed}`;
    done.add(deed);
  }
  return null;
}

const claims = ["/activityCenter/coin/activity/task/finish", "/activityCenter/activity/play/finish/query"];

/** Each video that was watched to its end pays once, unless the server refuses. */
export function wrongPay(effects: Effect[]): string | null {
  const watched = effects.filter(({ path, form }) => path === "/sample/watched" && form.positionId === "sample-video");
  const claimed = effects.filter(({ path }) => claims.includes(path));
  return claimed.length === watched.length ? null : `videos watched: ${watched.length}, claimed: ${claimed.length}`;
}

export interface Save {
  text: string;
  /** How many effects and toasts there were before. */
  effects: number;
  toasts: number;
  /** Whether the user has left the form, or logged out, since. */
  isLeft: boolean;
}

/** What the user has typed and saved is with the server, or he was told that it isn't and still has it. */
export function lostText(save: Save, effects: Effect[], toasts: string[], onScreen: string): string | null {
  const { text, isLeft } = save;
  if (effects.slice(save.effects).some((effect) => isDone(effect) && JSON.stringify(effect.form).includes(text)))
    return null;
  const told = toasts.slice(save.toasts);
  if (told.some((toast) => toast.includes("成功"))) return `called saved, but never was: ${text}`;
  return isLeft || onScreen.includes(text) ? null : `typed, saved and gone: ${text}`;
}

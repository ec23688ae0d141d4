import type { Effect } from "./phone";

/** What the server does once at most, by path and by what the form names. */
const deeds: Record<string, (form: Effect["form"]) => string> = {
  "/jobApplyCenter/applyUserApp/apply/paid": ({ applyId }) => `the fee of ${applyId} paid`,
  "/jobApplyCenter/applyUserApp/cancelApply": ({ partJobApplyId }) => `application ${partJobApplyId} cancelled`,
  "/jobApplyCenter/applyUserApp/v2/apply/resume/saveAssistant": ({ partJobApplyId }) => `form ${partJobApplyId} sent`,
  "/activityCenter/punchCard/coin/paid": () => "the stake of the day paid",
  "/activityCenter/punchCard/coin/punch": () => "clocked in",
  "/activityCenter/activity/play/finish": ({ activityId }) => (activityId === "2225" ? "" : "signed in"),
  "/markting/user/prizeWin/receive": ({ prizeWinId }) => `prize ${prizeWinId} claimed`,
  "/accountCenter/userSchoolPractice/add/v2": ({ userSchoolPractices }) => `added ${userSchoolPractices}`,
  "/accountCenter/userCertificate/add": ({ name }) => `added ${name}`,
  "/mall/address/add": () => "an address added",
};

export function doneTwice(effects: Effect[]): string | null {
  const done = new Set<string>();
  for (const { path, form } of effects.filter(({ isDone }) => isDone)) {
    if (path === "/sample/next_time_of_day") done.clear();
    const deed = deeds[path]?.(form);
    if (!deed) continue;
    if (done.has(deed)) return `done twice: ${deed}`;
    done.add(deed);
  }
  return null;
}

/** What the user reads, and the path by which the server has done it. */
const promises: [words: RegExp, path: string][] = [
  [/看视频成功/, "/activityCenter/coin/activity/task/finish"],
  [/请在「金币账户」中查看/, "/activityCenter/activity/play/finish/query"],
  [/.签到成功/, "/activityCenter/activity/play/finish"], // the toast of an interview begins with these words
  [/再抽一次|明日再来|去领奖/, "/activityCenter/activity/play/finish"],
  [/参与成功/, "/activityCenter/punchCard/coin/paid"],
];

export function onlyTold(told: string[], effects: Effect[]): string | null {
  for (const [words, path] of promises) {
    const times = told.filter((text) => words.test(text)).length;
    const count = effects.filter((effect) => effect.path === path && effect.isDone).length;
    if (times > count) return `only told: ${words.source}, ${times} times, done ${count} times`;
  }
  return null;
}

const claims = ["/activityCenter/coin/activity/task/finish", "/activityCenter/activity/play/finish/query"];

/** Each video that was watched to its end is claimed once. */
export function wrongClaims(effects: Effect[]): string | null {
  const watched = effects.filter(({ path, form }) => path === "/sample/watched" && form.positionId === "sample-video");
  const claimed = effects.filter(({ path }) => claims.includes(path));
  return claimed.length === watched.length ? null : `claims: ${claimed.length} for ${watched.length} watched videos`;
}

export interface Save {
  text: string;
  /** How much was done before. */
  effects: number;
  toldFrom: number;
  /** Set once the user has left the form, logged out, or typed something else. */
  toldUntil: number | null;
}

/** What the user has typed and saved is with the server, or else still in its form, and isn't called saved. */
export function lostText(save: Save, effects: Effect[], told: string[], onScreen: string): string | null {
  const { text, toldFrom, toldUntil } = save;
  const isSent = (effect: Effect) => effect.isDone && JSON.stringify(effect.form).includes(text);
  if (effects.slice(save.effects).some(isSent)) return null;
  const answers = told.slice(toldFrom, toldUntil ?? told.length);
  if (answers.includes("保存成功")) return `called saved, but never was: ${text}`;
  return toldUntil !== null || onScreen.includes(text) ? null : `typed, saved and gone: ${text}`;
}

/** What is left out where a page is compared with the same one on another phone: what the user can choose there. */
export const choices: Record<string, RegExp> = {
  "activity/make_money": /提现 .*/,
  "activity/my_record": /上拉.*/,
  "mine/page": /更多服务.*/,
  "mine/my_resume": / 支付宝一键完善简历 .*? 一键完善(?= |$)/, // a late offer stands below
  "mine/push_msg_manager": /(?<=收到新消息时震动 )\w+/, // whether this phone lets notices through
  "mine/sign_detail": /相似推荐.*/,
  "partJob/apply_pay": /支付方式.*/,
  "partJob/apply_order": /$/,
  "award/award_order_detail": /$/,
  coin_mall: /兑换现金 .*(?= \d$)|兑换现金 .*/, // the reels stand as they like
};

/** Where two texts differ, with a little of what stands around it. */
export function difference(one: string, other: string): string {
  const isSame = (index: number) => one.at(index) === other.at(index);
  let [start, end] = [0, -1];
  while (start < one.length && isSame(start)) start++;
  while (-end < Math.min(one.length, other.length) - start && isSame(end)) end--;
  const cut = (text: string) => text.slice(Math.max(0, start - 12), text.length + end + 6);
  return `"${cut(one)}", and on another phone "${cut(other)}"`;
}

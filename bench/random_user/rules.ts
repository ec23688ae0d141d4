import type { Effect } from "./phone";

export const feePath = "/jobApplyCenter/applyUserApp/apply/paid";

/** What the server does for a user, by path; if it does so once at most, with what it is done to. */
const deeds: Record<string, [name: string, thingOf?: (form: Effect["form"]) => string | undefined]> = {
  [feePath]: ["fee paid", ({ applyId }) => applyId],
  "/jobApplyCenter/applyUserApp/cancelApply": ["application cancelled", ({ partJobApplyId }) => partJobApplyId],
  "/jobApplyCenter/applyUserApp/v2/apply/resume/saveAssistant": ["form sent"],
  "/activityCenter/punchCard/coin/paid": ["stake paid", () => "today"],
  "/activityCenter/punchCard/coin/punch": ["clocked in", () => "today"],
  "/activityCenter/activity/play/finish": ["coins of the day taken", ({ activityId }) => activityId],
  "/activityCenter/activity/play/finish raffle": ["drawn"],
  "/activityCenter/activity/play/finish/query": ["check-in's video claimed"],
  "/activityCenter/coin/activity/task/finish": ["video claimed"],
  "/markting/user/prizeWin/receive": ["prize claimed", ({ prizeWinId }) => prizeWinId],
  "/mall/address/add": ["address added", () => "once"],
  "/accountCenter/userSchoolPractice/add/v2": ["experience added", ({ userSchoolPractices }) => userSchoolPractices],
  "/accountCenter/userCertificate/add": ["certificate added", ({ name }) => name],
  "/accountCenter/userEducation/update/educationInfo": ["education saved"],
  "/accountCenter/userResume/update/user/resume/base/data/v1": ["basic information saved"],
  "/accountCenter/userPreference/update/v1": ["preferences saved"],
  "/jobApplyCenter/applyUserApp/addUserRemark": ["message sent"],
  "/nerith/public/message/configUpdate": ["switch turned"],
  "/sample/next_time_of_day": ["some hours passed"],
};

export function deedsOf(effects: Effect[]): { name: string; thing?: string }[] {
  return effects.flatMap(({ path, form, isDone }) => {
    const deed = isDone && deeds[form.activityId === "2225" ? `${path} raffle` : path];
    return deed ? { name: deed[0], thing: deed[1]?.(form) } : [];
  });
}

export function doneTwice(effects: Effect[]): string | null {
  let hours = 0;
  const done = new Set<string>();
  for (const { name, thing } of deedsOf(effects)) {
    if (name === "some hours passed") hours++;
    const deed = `${name}: ${thing === "today" ? `${hours}` : thing}`;
    if (done.has(deed)) return `done twice: ${deed}`;
    if (thing) done.add(deed);
  }
  return null;
}

/** What the user reads of it. */
const promises: [words: RegExp, name: string][] = [
  [/看视频成功/, "video claimed"],
  [/账户」中查看继续赚金币/, "check-in's video claimed"],
  [/.签到成功/, "coins of the day taken"], // the toast of an interview begins with these words
  [/已入账|去我的奖品查看/, "drawn"],
  [/参与成功/, "stake paid"],
];

export function onlyTold(told: string[], effects: Effect[]): string | null {
  for (const [words, name] of promises) {
    const times = told.filter((text) => words.test(text)).length;
    const count = deedsOf(effects).filter((deed) => deed.name === name).length;
    if (times > count) return `only told: ${name}, ${times} times, done ${count} times`;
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
  toldFrom: number;
  /** Set once the user has left the form, logged out, or typed something else. */
  toldUntil: number | null;
}

/** What the user has typed and saved is with the server, or else still in its form, and isn't called saved. */
export function lostText(save: Save, effects: Effect[], told: string[], onScreen: string): string | null {
  const { text, toldFrom, toldUntil } = save;
  const isSent = (effect: Effect) => effect.isDone && JSON.stringify(effect.form).includes(text);
  if (effects.some(isSent)) return null;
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
  const cut = (text: string) => text.slice(Math.max(0, start - 12), text.length + end + 6).slice(0, 80);
  return `"${cut(one)}", and on another phone "${cut(other)}"`;
}

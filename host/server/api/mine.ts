/*
 * Answers for the user's own page: account summary, WeChat binding, message switches, identity
 * check and closing the account. What the user changes here lives in one store per session, so a
 * later query sees what an earlier call set. Closing the account takes two calls in order, first
 * the one that sends the code and then the one that checks it. The summary borrows the account
 * record from the resume and adds counts taken from the user's applications.
 */
import { Envelope, type Feature, type Form, refuse } from "../answer";
import { perSession, type Session } from "../session";
import { userOf } from "../user/user";
import { account } from "./resume";
import { stages } from "./sign_up/stages";

const messageSwitches = [
  { title: "系统通知", desc: "报名进度、录取结果和账号安全提醒", type: 1, value: true },
  { title: "个性化开关", desc: "根据你的求职意向推荐合适的兼职", type: 2, value: false },
  { title: "面试通知", desc: "面试时间、地点有变化时第一时间告诉你", type: 3, value: true },
  { title: "活动福利", desc: "签到、抽奖和金币到账提醒", type: 4, value: false },
];

/**
 * The types carry on from the list above, so 1 to 6 tell the switches apart across both lists.
 */
const announcementSwitches = [
  { title: "顶部横幅提醒", desc: "在应用内收到新消息时，从屏幕上方弹出", type: 5, value: true },
  { title: "震动提醒", desc: "收到新消息时震动", type: 6, value: false },
];

/**
 * New sessions start out pointing at the same two lists of switches. Handlers must therefore put a
 * new list in place, as they do now, and not edit one, or the change would show up in other
 * sessions.
 */
const store = perSession(() => ({
  isWechatBound: false,
  switches: { 1: messageSwitches, 3: announcementSwitches } as Record<string, object[]>,
  isCodeSent: false,
}));

/** The code in the text message that cancels an account. */
const verifyCode = "123456";

/**
 * Pairs of key and text in the order in which they are sent; the catch-all has key 0 but stands
 * last.
 */
const logoffReasons = [
  ["1", "找不到合适的兼职"],
  ["2", "担心个人信息安全"],
  ["3", "消息提醒太多"],
  ["4", "有其他账号，这个不再使用"],
  ["0", "其他原因"],
];

/**
 * Null means accepted. The ending 0000 is tested before the format, so even a number that is too
 * short gives code 7004 if it ends that way. Otherwise it takes 17 digits and then a digit or X,
 * and a name that is more than spaces.
 */
function certify({ name = "", identityCardNO = "" }: Form): Envelope | null {
  if (identityCardNO.endsWith("0000")) return refuse("该身份证已实名其他账号", 7004);
  if (!/^\d{17}[\dXx]$/.test(identityCardNO)) return refuse("姓名与身份证号不匹配，请核对后重试");
  return name.trim() ? null : refuse("请输入真实姓名");
}

/** As many as the tabs of the applications have. */
function countApplications(session: Session) {
  const { all } = userOf(session).applications;
  // An application knows only its stage; the tab it belongs to is looked up in the stages table,
  // so moving a stage to another tab changes these counts too.
  const count = (tab: string) => String(all.filter(({ stage }) => stages[stage].tab === tab).length);
  return { toAcceptCount: count("1"), alreadyAcceptCount: count("2"), finishCount: count("3") };
}

export const mine: Feature = {
  paths: {
    "/accountCenter/user/information/refresh": (form, session) => ({
      ...(account(form, session) as object),
      money: "326.50",
      incomeMoney: "326.50",
      userApplyStatistics: countApplications(session),
    }),

    "/mrvWeChat/wechatNotice/queryBindInfo": (_form, session) => store(session).isWechatBound,
    "/mrvWeChat/wechatNotice/getQrcode": () => ({ qrCodeUrl: "https://example.com/wechat/8a3f" }),
    /** Used by the host, in whose place WeChat tells that the user has bound it. */
    "/mrvWeChat/wechatNotice/bound": (_form, session) => {
      store(session).isWechatBound = true;
      return null;
    },
    "/mrvWeChat/wechatNotice/close": (_form, session) => {
      store(session).isWechatBound = false;
      return null;
    },

    "/nerith/public/message/switchConfigDetail/multiple": ({ configType = "" }, session) =>
      configType.split(",").map((type) => ({ configType: Number(type), content: store(session).switches[type] ?? [] })),
    "/nerith/public/message/configUpdate": ({ configType = "", config = "[]" }, session) => {
      // The text replaces the whole list of that type, so the sender has to include the switches
      // that didn't change.
      store(session).switches[configType] = JSON.parse(config);
      return null;
    },

    /** The host has all messages follow what the system lets through. */
    "/sample/notices": ({ isOpen }, session) => {
      // Starts from the default list, so choices made one by one under type 1 are overwritten. Any
      // value but "true" turns them all off; the list of type 3 stays as it is.
      store(session).switches[1] = messageSwitches.map((one) => ({ ...one, value: isOpen === "true" }));
    },

    "/accountCenter/authenticate/certify": certify,

    "/accountCenter/logout/message": () => ({
      categoryList: [
        "账号处于安全状态，近期无异常登录",
        "没有进行中的报名和未完成的工作",
        "工资、红包和金币已全部结清",
      ],
    }),
    "/accountCenter/logout/check/account": () => new Envelope(true, 4000, ""),
    "/accountCenter/logout/account/cancel/reasonList": () => logoffReasons.map(([key, value]) => ({ key, value })),
    "/accountCenter/logout/send/verifyCode": (_form, session) => {
      // Without this mark even the right code is refused, so the code has to be requested first in
      // the same session.
      store(session).isCodeSent = true;
      return `the text message says ${verifyCode}`;
    },
    "/accountCenter/logout/app/logout": (form, session) =>
      store(session).isCodeSent && form.verifyCode === verifyCode ? null : refuse("验证码错误，请重新输入"),
  },
};

/*
 * Answers the invitation deck from sample jobs. Group 1123 gives a page of the list, and group
 * 1063 builds the full card of one job from its id alone. Nothing is stored, so list and cards
 * agree only as far as they draw on the same sample jobs. The agreement is matched for logged-in
 * sessions alone, and saving it is acknowledged with null.
 */
import { type Feature, refuse } from "../answer";
import { pick } from "../pictures/svg";
import { sampleJob, sampleJobPage } from "./samples/jobs";

const firstInvitation = 1601;
/** Enough to go on with similar jobs a few times. */
const invitationCount = 40;
/** A job that has gone since the list was made. */
const goneJob = 1603;

/**
 * The order counts, as cardOf picks by index: 1 for online work, otherwise 2 when id % 3 is 1, and
 * 0 for the rest.
 */
const descriptions = [
  "工作内容：\n1. 迎客点单、制作饮品，保持吧台整洁\n2. 高峰时段和同事互相补位，闲时整理物料\n3. 闭店前清点库存并登记\n\n我们希望你：\n说话清楚、爱笑、守时。没有经验也没关系，店长会带着做满三个班次。排班跟着课表走，考试周提前一天说一声就行。\n\n待遇：\n工资次日到账，每班一份工作餐，满三个月时薪上调两元；节假日双倍工资，表现好的同学毕业后可以直接留下来做店长助理。",
  "在家就能做，每周至少安排三个晚上。会先有一次线上培训，跟着资料一步步来，遇到问题随时在群里问。每单完成后当天结算。",
  "负责现场签到、引导观众入座和发放资料。统一提供服装和工作餐，请穿深色长裤和舒适的鞋。活动结束后当场结算，不收取任何费用。",
] as const;

const dates = ["长期兼职", "5月30日-6月8日", "每周至少两天"] as const;

/** The card of an invitation, as the deck fetches it one by one. */
function cardOf(id: number) {
  const job = sampleJob(id);
  const isPersonal = job.companyType.value === "个人";
  const isOnline = job.jobLineType === 1;
  // The job is spread first so that the fields below replace its own, as with jobLineType, which
  // becomes 1 or 2. The remainders vary the cards: 1602 divides by 2, 3 and 6, so it gets maxAge
  // 35, organizationId 71 and templateId 11, but no health certificate, as 1602 % 5 is 2.
  return {
    ...job,
    jobLineType: isOnline ? 1 : 2,
    dynamicAddr: isOnline ? "就近分配" : job.addressDetail,
    distance: { type: 1, distance: job.distance, distanceNum: job.distance?.replace("km", "") ?? null },
    jobDateDesc: pick(dates, id),
    jobDesc: pick(descriptions, isOnline ? 1 : id % 3 === 1 ? 2 : 0),
    sexRequire: { key: "0", value: "不限" },
    minAge: 18,
    maxAge: id % 3 === 0 ? 35 : 100,
    diploma: id % 4 === 0 ? 4 : 1,
    needHealth: id % 5 === 0,
    buttonStatus: 1,
    company: {
      name: job.companyName,
      logo: job.companyLogo,
      headImg: `/pictures/people/${id}.webp`,
      companyType: isPersonal ? 2 : 1,
      isOfficialAccount: id % 8 === 0,
      organizationId: id % 2 === 0 ? 71 : null,
    },
    template: { templateId: id % 6 === 0 ? 11 : 12 },
    publishTown: { townId: 1, townName: "杭州" },
    secondConfirmList: [{ title: "工作时间", content: job.jobTime }],
  };
}

export const invitations: Feature = {
  groups: {
    1123: (form) => ({
      callbackToken: `invitations-${form.pageNum}`,
      jobList: sampleJobPage(form, invitationCount, firstInvitation),
    }),
    // The id is compared as a number, so "1603" in a form matches too and gets null in place of a
    // card.
    1063: ({ partJobId }) => (Number(partJobId) === goneJob ? null : cardOf(Number(partJobId))),
  },
  paths: {
    "/accountCenter/userProtocol/match": (_form, { isLoggedIn }) =>
      isLoggedIn
        ? { id: "31", title: "兼职服务协议", protocolLink: "https://example.com/protocol", result: 2 }
        : refuse("请先登录"),
    "/accountCenter/userProtocol/save": () => null,
  },
};

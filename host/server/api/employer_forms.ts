/*
 * Serves the questions an employer asks after an application and forgets them once they are
 * answered. The small builders give each entry the shape of its kind: a question with options, a
 * field of the résumé or a set of pictures. `forms` holds the lists by application id for each
 * session, the query reads them and saving deletes them.
 */
import type { Feature } from "../answer";
import { perSession } from "../session";

/**
 * Option ids are built from the question's id, 120 to 123 for question 12, so they stay distinct
 * for up to ten options. A `chosen` of 2 checks the third option, and the default -1 matches none.
 */
const question = (id: number, type: number, description: string, title: string, options: string[], chosen = -1) => ({
  recruitmentProblem: {
    id,
    type,
    description,
    title,
    recruitmentProblemOptions: options.map((optionTitle, index) => ({
      id: id * 10 + index,
      optionTitle,
      check: index === chosen,
    })),
  },
});

/**
 * `titleDesc` is the title without the leading or trailing words of the question, so "你的姓名"
 * becomes "姓名"; a title with neither stays whole.
 */
const field = (key: string, title: string, value = "", desc = "") => ({
  resumeType: 1,
  resumeOption: { key, title, value, desc, titleDesc: title.replace(/^你的|是什么？$/g, "") },
});

const pictures = (count: number) => ({
  userImageList: Array.from({ length: count }, (_, index) => ({
    userImageId: 810 + index,
    imageMin: `/pictures/people/${index}.webp`,
    imageMax: `/pictures/people/${index}.webp`,
  })),
});

const company = { companyLogo: "/pictures/logos/2.webp", companyName: "杭州湖畔书店" };

/** What employers want to know, by application: everything, only what is known, nothing. */
const forms = perSession<Record<string, object[]>>(() => ({
  5201: [
    question(11, 1, "周六和周日都能到岗吗？", "周末到岗", ["都可以", "只有一天", "不确定"]),
    question(12, 2, "做过哪些工作？", "工作经验", ["收银", "理货", "咖啡制作", "活动接待"]),
    field("name", "你的姓名", "", "请输入真实姓名"),
    field("userSex", "你的性别"),
    field("birthday", "你的生日", "", "请选择出生日期"),
    field("professionName", "你的身份", "学生党"),
    field("healthCertificate", "有健康证吗？"),
    field("industryExperience", "有相关行业经验吗？"),
    field("educationType", "你的学历", "4"),
    pictures(0),
  ],
  5202: [
    field("name", "你的姓名", "林小夏"),
    field("userSex", "你的性别", "2"),
    field("birthday", "你的生日", "2004-3-8"),
    field("professionName", "你的身份", "学生党"),
    question(12, 2, "做过哪些工作？", "工作经验", ["收银", "理货", "咖啡制作", "活动接待"], 2),
    pictures(7),
  ],
}));

export const employerForms: Feature = {
  paths: {
    "/jobApplyCenter/applyUserApp/v2/apply/resume/assistant/query": ({ applyId = "" }, session) => ({
      companyVO: company,
      resumeOptionVOS: forms(session)[applyId] ?? [],
      complete: 0,
    }),
    "/jobApplyCenter/applyUserApp/v2/apply/resume/saveAssistant": ({ partJobApplyId = "" }, session) => {
      // The next query for this application then gets an empty list. Deleting an id that is not
      // there changes nothing, so saving twice does no harm.
      delete forms(session)[partJobApplyId];
      return null;
    },
  },
};

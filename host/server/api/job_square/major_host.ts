/*
 * Two sample answers keyed by group number: a fixed list of platforms, each tagged with its
 * position plus one, and a page of jobs whose length and first id follow from the tag sent back.
 */
import type { Answer } from "../../answer";
import { sampleJobPage } from "../samples/jobs";

const platforms = ["星鱼直播", "橙子短视频", "云上课堂", "音浪电台", "小鹿购物", "海风游戏", "花样生活"];
/**
 * The tag of the last platform, which gets an empty page; tag 2 gets 45 jobs with 1514 as the
 * first id.
 */
const withoutJobs = 7;

export const majorHostGroups: Record<number, Answer> = {
  1109: () => ({
    title: "大平台主播招募",
    lable: "平台直签,底薪保障,新人培训",
    description: "在家开播，工资由平台担保",
    detailList: platforms.map((brandName, index) => ({
      brandName,
      loginImage: `/pictures/logos/${index}.webp`,
      tagIds: String(index + 1),
    })),
  }),
  1094: ({ tagIds = "", ...form }) =>
    sampleJobPage(form, Number(tagIds) === withoutJobs ? 0 : 45, 1500 + Number(tagIds) * 7),
};

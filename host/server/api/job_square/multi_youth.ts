/*
 * Sample content for a page of job categories: tiles, highlighted resources, scrolling lines of
 * text and a paged list of courses. The tiles, resources and lines share one helper that makes
 * them open a job list by name, so their titles are more than display text. Courses are generated
 * on request from four templates, and nothing is kept between requests.
 */
import type { Answer } from "../../answer";
import { pick } from "../../pictures/svg";
import { sampleJob } from "../samples/jobs";

/**
 * The target's parameters are put in as JSON text, not as an object, so whoever follows the link
 * has to parse them on their own.
 */
const opensCategory = (classificationName: string) => ({
  jumpKey: "WORK_LIST_PAGE",
  param: JSON.stringify({ classificationName }),
  jumpParam: "",
});

/**
 * The title doubles as the name of the category that opens, so rewording a title also changes
 * which list is asked for.
 */
const resource = (title: string, subTitle: string, image: string, id: number) => ({
  groupResourceId: id,
  title,
  subTitle,
  image,
  ...opensCategory(title),
  dataSource: "1",
  sourceId: `resource-${id}`,
  resourceId: id,
});

/** Each with the number of its picture. */
const occupations: [title: string, picture: number][] = [
  ["家教", 8],
  ["客服", 4],
  ["展会礼仪", 0],
  ["摄影助理", 11],
  ["游戏陪练", 10],
  ["平面设计", 7],
  ["问卷调研", 3],
  ["同城跑腿", 2],
  ["医护助理", 5],
  ["校园安保", 9],
];

const courses = [
  { name: "零基础学短视频剪辑", subTitle: "七天做出第一条作品", teacherName: "周砚", teacherTitle: "资深剪辑师" },
  { name: "咖啡拉花入门", subTitle: "学完可推荐到门店实习", teacherName: "沈乔", teacherTitle: "咖啡师" },
  { name: "Excel 高效办公", subTitle: "二十个场景，边学边练", teacherName: "何晓", teacherTitle: "" },
  { name: "普通话与配音", subTitle: "纠音、气息、角色，一步一步来", teacherName: "苏念", teacherTitle: "配音导演" },
];
const courseCount = 46;

/**
 * Page 3 of 20 starts at 40 and holds the 6 courses left of 46, so isEnd is true. Page 4 would
 * start at 60, where the count of -14 is raised to 0 and the page comes out empty.
 */
function coursePage({ pageNum = "1", pageSize = "20" }) {
  const start = (Number(pageNum) - 1) * Number(pageSize);
  const count = Math.max(0, Math.min(Number(pageSize), courseCount - start));
  const results = Array.from({ length: count }, (_, index) => {
    // Counts across pages, so ids, pictures and learner numbers carry on from one page to the next
    // instead of starting again.
    const number = start + index;
    const partJobCourse = {
      ...pick(courses, number),
      icon: `/pictures/posters/${number}.webp`,
      learnNumber: 86 + number * 37,
    };
    return { ...sampleJob(1301 + number), partJobCourse };
  });
  const jobList = {
    pageNum: Number(pageNum),
    pageSize: Number(pageSize),
    totalCount: courseCount,
    results,
    isEnd: start + count >= courseCount,
  };
  return { callbackToken: `courses-${pageNum}`, jobList };
}

export const multiYouthGroups: Record<number, Answer> = {
  1143: () => null,
  1144: () =>
    occupations.map(([title, picture]) => resource(title, "", `/pictures/conditions/${picture}.webp`, 10 + picture)),
  1145: () => [
    resource("周末赚零花", "两天一结，不耽误上课", "/pictures/shops/1.webp", 21),
    resource("线上兼职", "宿舍里就能做", "/pictures/life/3.webp", 22),
  ],
  1146: () => resource("名企体验官", "走进你向往的公司，拿到第一段实习经历", "/pictures/life/0.webp", 23),
  1130: () => {
    const lines = [
      "暑期岗位上新：游乐园、音乐节、夏令营",
      "防骗提醒：要求先交钱的兼职都不可信",
      "本周有 1286 位同学拿到了工资",
    ];
    const android = lines.map((title) => ({ title, ...opensCategory(title) }));
    return { alipay: [], android };
  },
  1147: coursePage,
};

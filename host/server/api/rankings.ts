/*
 * Answers for job rankings: boards of schools and areas, and rankings that belong to a label. A
 * school or area is called a circle here, and its place in the list of names decides its code, its
 * jobs, its pictures and its figures. Requests turn a code into that place first and then build a
 * page of the circle's own board or short cards of the others. Whether the user has applied for a
 * job is looked up in the user record on each request, so it stays current.
 */
import type { Feature, Form } from "../answer";
import type { Session } from "../session";
import { userOf } from "../user/user";
import { sampleJobPage, sampleJobs } from "./samples/jobs";

const schools = ["浙江大学", "杭州师范大学", "浙江工业大学", "中国美术学院", "浙江理工大学", "杭州电子科技大学"];
const areas = ["下沙大学城", "湖滨商圈", "城西银泰", "滨江星光大道", "文三路数码城", "钱江新城"];
/**
 * Codes are this number plus the place in the list, so the third school has 3303. Reordering the
 * names gives the schools other codes.
 */
const firstSchool = 3301;
const firstArea = 501;
/**
 * Has to stay below the 30 by which the first ids of neighbouring circles differ, or their boards
 * would run into each other.
 */
const jobsOnBoard = 25;

/** One page of the board of a circle; each circle has other jobs. */
function boardPage(form: Form, circle: number, firstJob: number, session: Session) {
  // For circle 2 and a first job of 1101, the page is asked for with 1161 as the first id.
  const page = sampleJobPage(form, jobsOnBoard, firstJob + circle * 30);
  // Views and heat are worked out from page and row so that they fall down the page: the first row
  // of page 1 has 4200 views, the second 4083.
  const results = page.results.map((job, index) => ({
    ...job,
    logo: job.companyLogo,
    applied: userOf(session).applications.ofJob(job.partJobId) ? 1 : 0,
    jobBrowse: 4200 - (page.pageNum - 1) * 900 - index * 117,
    jobHot: 9300 - (page.pageNum - 1) * 1400 - index * 183,
  }));
  // The figures for the whole board depend on the circle alone and stay the same from page to
  // page. With 20 jobs to a page, 25 jobs make 2 pages.
  return {
    browseCount: 1286 + circle * 311,
    background: `/pictures/life/${circle + 1}.webp`,
    headImageUrlList: [1, 2, 3].map((face) => `/pictures/people/${circle * 3 + face}.webp`),
    pageJobs: { ...page, totalPageNum: Math.ceil(jobsOnBoard / page.pageSize), results },
  };
}

/** The boards of all circles but one, each with its hottest jobs. */
function otherBoards<T extends object>(names: string[], own: number, cardOf: (name: string, index: number) => T) {
  // Walks through the full list and skips the own circle inside the loop, so the others keep their
  // place, on which codes, pictures and jobs depend. Filtering beforehand would shift those behind
  // it.
  return names.flatMap((name, index) => {
    if (index === own) return [];
    const jobs = sampleJobs(5, 1100 + index * 30);
    const jobTitles = jobs.map(({ title }) => title);
    return [
      { hot: 8600 - index * 740, jobTitles, jobIds: jobs.map(({ partJobId }) => partJobId), ...cardOf(name, index) },
    ];
  });
}

/** Which circle a code names; the first one for a code that is none. */
const placeOf = (code: string | undefined, first: number, names: string[]) => {
  // The code 3303 gives place 2. A missing code or one without a number gives NaN, which finds no
  // name, just as a number out of range does, and so ends at place 0.
  const place = Number(code) - first;
  return names[place] ? place : 0;
};

/**
 * The types link three things: the tab, the length of its ranking below and the first id of its
 * jobs.
 */
const labelRankings = [
  { type: 4, name: "热门榜", title: "大家都在报", headImgUrl: null, tabImgUrl: null, tabBgColor: "#FF6D00" },
  { type: 5, name: "高薪榜", title: "时薪都在30元以上", headImgUrl: null, tabImgUrl: null, tabBgColor: "#FA5555" },
  { type: 6, name: "新职榜", title: "本周刚刚上线", headImgUrl: null, tabImgUrl: null, tabBgColor: "#1277FF" },
  { type: 7, name: "好评榜", title: "做过的都说好", headImgUrl: null, tabImgUrl: null, tabBgColor: "#00B578" },
  { type: 8, name: "夜班榜", title: "白天上课晚上赚", headImgUrl: null, tabImgUrl: null, tabBgColor: "#6B5CE7" },
];
/** How many jobs the rankings have, by type: several pages, one short page, none at all. */
const rankingLengths: Record<number, number> = { 4: 46, 5: 12, 6: 27, 7: 8, 8: 0 };
/**
 * Handed out in turn to the rows of a ranking.
 */
const praise = ["近7天有362位同学报名", "95%的同学愿意再来", "平均2小时内回复"];
const labelName = "日结兼职";

export const rankings: Feature = {
  groups: {
    1121: (form, session) => {
      const type = Number(form.rankingType);
      // The fallback of 15 is for types not in the table; the 0 of type 8 is kept and gives an
      // empty ranking. Types start 50 ids apart, more than the longest ranking of 46: type 4 at
      // 5201, type 5 at 5251.
      const { results, isEnd } = sampleJobPage(form, rankingLengths[type] ?? 15, 5001 + type * 50);
      // The third row of a page gets no praise, so the page also has a row without it. The fourth
      // starts the texts over, as 3 % 3 is 0.
      const jobList = results.map((job, index) => ({
        ...job,
        applyStatus: userOf(session).applications.ofJob(job.partJobId) !== undefined,
        labelRankingAttachParams: { desc: index === 2 ? "" : praise[index % praise.length] },
      }));
      return { title: labelName, jobList, hasNext: !isEnd, callbackToken: `ranking-${type}-${form.pageNum}` };
    },
    // Size and total are both six and the request's form is ignored, so it is the same single page
    // each time.
    1188: () => sampleJobPage({ pageSize: "6" }, 6, 5801),
  },
  paths: {
    "/companyCenter/bigdata/school/jobs": (form, session) => {
      // The place found is used for the code and name in the answer as well, so an unknown code is
      // answered with the data of the first school, not with the code that was sent.
      const school = placeOf(form.schoolCode, firstSchool, schools);
      // Type "1" has a range of jobs of its own, so switching the type changes the board of the
      // same school.
      const firstJob = form.type === "1" ? 4001 : 1101;
      return {
        schoolCode: firstSchool + school,
        schoolName: schools[school],
        ...boardPage(form, school, firstJob, session),
      };
    },
    "/companyCenter/bigdata/area/jobs": (form, session) => {
      const area = placeOf(form.areaId, firstArea, areas);
      return { areaId: String(firstArea + area), areaName: areas[area], ...boardPage(form, area, 1301, session) };
    },
    "/companyCenter/bigdata/school/other/area": ({ schoolCode }) =>
      otherBoards(schools, placeOf(schoolCode, firstSchool, schools), (schoolName, index) => ({
        schoolName,
        schoolImage: `/pictures/life/${index + 1}.webp`,
        schoolCode: firstSchool + index,
      })),
    "/companyCenter/bigdata/area/other/area": ({ areaId }) =>
      otherBoards(areas, placeOf(areaId, firstArea, areas), (areaName, index) => ({
        areaName,
        areaImage: `/pictures/shops/${index + 1}.webp`,
        areaId: String(firstArea + index),
      })),
    // Only the first label has rankings enough for tabs.
    "/labelCenter/new/collection/page/detailsByLabelId": ({ labelId }) => ({
      labelId,
      rankingConfigParams: labelRankings.slice(0, labelId === "1" ? undefined : 2),
    }),
    "/labelCenter/new/rankingList/detailsById": ({ id }) =>
      labelRankings.find(({ type }) => type === Number(id)) ?? null,
  },
};

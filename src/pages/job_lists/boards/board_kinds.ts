import type { RankListJobBean } from "#jobs/job_records";
import type { JsonMap } from "#json/json_safety";
import type { PageJobsBean, RankBusinessListRes, RankSchoolListRes, RankSchoolOtherRes } from "./records";
import { RankListService } from "./service";

/** What the top of the page tells of the circle whose board it is. */
export interface BoardHeader {
  background: string | null;
  avatars: string[];
  personDoingText: string;
  areaText: string;
}

/** The board of another circle, as a card that leads there. */
export interface OtherBoard extends Pick<RankSchoolOtherRes, "hot" | "jobTitles"> {
  circleCode: string | number | null;
  title: string | null;
  image: string | null;
}

interface BoardPage {
  header: BoardHeader;
  jobs: PageJobsBean | null;
}

/** What the boards of schools and of business circles do each in its own way. */
export interface BoardKind {
  pageType: number;
  /** Whether jobs at a place and online jobs have a list each. */
  hasTabs: boolean;
  title: string;
  othersTitle: string;
  slogan: string;
  /** Lies over the picture, from its first colour to its second. */
  colors: [string, string];
  /** The first part of the tracking positions. */
  position: string;
  fetchPage: (circleCode: string, paging: JsonMap, listType: number) => Promise<BoardPage | null>;
  fetchOthers: (circleCode: string) => Promise<OtherBoard[]>;
  viewsOf: (job: RankListJobBean) => number | null;
  /** Who has looked at one of the three hottest jobs. */
  viewers: string;
}

function boardPage(
  { background, headImageUrlList, pageJobs }: RankSchoolListRes | RankBusinessListRes,
  personDoingText: string,
  areaText: string | null,
): BoardPage {
  const header = { background, avatars: headImageUrlList ?? [], personDoingText, areaText: areaText ?? "" };
  return { header, jobs: pageJobs };
}

const school: BoardKind = {
  pageType: 2,
  hasTabs: true,
  title: "校友热推榜",
  othersTitle: "其他学校热推榜",
  slogan: "images/partJob/rank_slogan_school.png",
  colors: ["#ff044b", "#ff8f1d"],
  position: "2101",
  async fetchPage(schoolCode, paging, listType) {
    const page = await RankListService.getSchoolCircleRecommend({ ...paging, type: String(listType), schoolCode });
    return page && boardPage(page, `${page.browseCount ?? 0}位校友在Morvi找工作`, page.schoolName);
  },
  async fetchOthers(schoolCode) {
    const boards = (await RankListService.getHotSchoolList({ schoolCode })) ?? [];
    return boards.map((board) => ({
      ...board,
      circleCode: board.schoolCode,
      title: board.schoolName,
      image: board.schoolImage,
    }));
  },
  viewsOf: ({ jobBrowse }) => jobBrowse,
  viewers: "位校友浏览过",
};

const business: BoardKind = {
  pageType: 3,
  hasTabs: false,
  title: "商圈热推榜",
  othersTitle: "其他商圈热推榜",
  slogan: "images/partJob/rank_slogan_business.png",
  colors: ["#d100ff", "#1377ff"],
  position: "2102",
  async fetchPage(areaId, paging) {
    const page = await RankListService.getBusinessCircleRecommend({ ...paging, areaId });
    return page && boardPage(page, `当前${page.browseCount ?? 0}人正在浏览`, page.areaName);
  },
  async fetchOthers(areaId) {
    const boards = (await RankListService.getHotBusinessList({ areaId })) ?? [];
    return boards.map((board) => ({
      ...board,
      circleCode: board.areaId,
      title: board.areaName,
      image: board.areaImage,
    }));
  },
  viewsOf: ({ jobHot }) => jobHot,
  viewers: "人浏览过",
};

/** A newer host may ask for boards that this page doesn't know: it says that they can't be loaded. */
const unknown: BoardKind = {
  ...business,
  fetchPage: () => Promise.reject(new Error("There is no such board")),
  fetchOthers: async () => [],
};

/** The kind for a page's `pageType`. */
export function boardKindOf(pageType: number): BoardKind {
  return [school, business].find((kind) => kind.pageType === pageType) ?? unknown;
}

/** The jobs on a board: those at a place, and those that are done from anywhere. */
export const listTypes = { online: 1, offline: 2 };

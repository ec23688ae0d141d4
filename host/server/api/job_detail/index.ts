/*
 * Answers the requests of a job's page: the page data, the broadcast of applicants and viewers,
 * favourites, and further jobs. Adding a favourite returns its id in the envelope, and deleting
 * needs that id, not the job's; an unknown one is refused. Favourites are reached through the
 * session's user, so sessions of different users don't have to share them.
 */
import { type Answer, Envelope, type Feature, refuse } from "../../answer";
import { userOf } from "../../user/user";
import { item } from "../modules";
import { sampleJobPage } from "../samples/jobs";
import { jobPageData } from "./page_data";

/** A page of recommended jobs, each module with jobs of its own. */
const jobs =
  (firstId: number): Answer =>
  (form) => [item("jobItem", sampleJobPage(form, 20, firstId))];

/** The jobs that the user can swipe to after the last one of a list. */
export const furtherJobIds: Answer = (form) => {
  // Splitting off results lets the paging fields pass through unchanged, while each job shrinks to
  // its id as a string.
  const { results, ...page } = sampleJobPage(form, 60);
  return { ...page, results: results.map(({ partJobId }) => String(partJobId)) };
};

export const jobDetail: Feature = {
  paths: {
    "/plate/general/flow/job_detail": ({ bizParam = "{}" }, session) =>
      jobPageData(Number(JSON.parse(bizParam).partJobId), session),

    "/jobCenter/userApp/partJob/getDetailBroadcast": () => ({
      logo: "/pictures/logos/0.webp",
      count: 128,
      applys: [
        { logo: "/pictures/people/2.webp", name: "林**" },
        { logo: null, name: "" },
      ],
      views: [{ logo: "/pictures/people/7.webp", name: "周**" }],
    }),

    "/evaluateCenter/partJobFavorite/add": ({ businessId }, session) =>
      new Envelope(true, 4000, "收藏成功", userOf(session).savedJobs.add(Number(businessId))),

    "/evaluateCenter/partJobFavorite/delete": ({ partJobFavoriteId = "" }, session) =>
      userOf(session).savedJobs.remove(partJobFavoriteId)
        ? new Envelope(true, 4000, "已取消收藏")
        : refuse("收藏不存在"),
  },
  groups: {
    1195: furtherJobIds,
  },
  modules: { "12": jobs(1101), "13": jobs(1201), "14": jobs(1301) },
};

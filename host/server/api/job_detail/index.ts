import { type Answers, Envelope, refuse } from "../../answer";
import { favourites } from "./favourites";
import { jobPageData } from "./page_data";

export const jobDetail: Answers = {
  "/plate/general/flow/job_detail": ({ bizParam = "{}" }, session) =>
    jobPageData(Number(JSON.parse(bizParam).partJobId), session),

  "/jobCenter/userApp/partJob/getDetailBroadcast": () => ({
    logo: "/pictures/logos/0.svg",
    count: 128,
    applys: [
      { logo: "/pictures/people/2.svg", name: "林**" },
      { logo: null, name: "" },
    ],
    views: [{ logo: "/pictures/people/7.svg", name: "周**" }],
  }),

  "/evaluateCenter/partJobFavorite/add": ({ businessId }, session) =>
    new Envelope(true, 200, "收藏成功", favourites(session).add(Number(businessId))),

  "/evaluateCenter/partJobFavorite/delete": ({ partJobFavoriteId = "" }, session) =>
    favourites(session).remove(partJobFavoriteId) ? new Envelope(true, 200, "已取消收藏") : refuse("收藏不存在"),
};

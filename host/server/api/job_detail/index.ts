import { type Answers, Envelope, refuse } from "../../answer";
import { favourites } from "./favourites";
import { jobPageData } from "./page_data";

export const jobDetail: Answers = {
  "/plate/general/flow/job_detail": ({ bizParam = "{}" }, session) =>
    jobPageData(Number(JSON.parse(bizParam).partJobId), session),

  "/evaluateCenter/partJobFavorite/add": ({ businessId }, session) =>
    new Envelope(true, 200, "收藏成功", favourites(session).add(Number(businessId))),

  "/evaluateCenter/partJobFavorite/delete": ({ partJobFavoriteId = "" }, session) =>
    favourites(session).remove(partJobFavoriteId) ? new Envelope(true, 200, "已取消收藏") : refuse("收藏不存在"),
};

import { post } from "#http/endpoint";
import { RankingConfigParamsBean, RankTabEntity } from "./records";

export const RankListNewService = {
  /** All rankings of the label with `labelId`. */
  getRankTab: post("/labelCenter/new/collection/page/detailsByLabelId", RankTabEntity),
  /** The ranking with `id`. */
  getRankTabDetail: post("/labelCenter/new/rankingList/detailsById", RankingConfigParamsBean),
};

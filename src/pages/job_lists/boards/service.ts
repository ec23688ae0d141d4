import { post } from "#http/endpoint";
import { listData } from "#http/readers";
import { RankBusinessListRes, RankBusinessOtherRes, RankSchoolListRes, RankSchoolOtherRes } from "./records";

/** The boards of hot jobs: one circle's own, and those of the others. */
export const RankListService = {
  getSchoolCircleRecommend: post("/companyCenter/bigdata/school/jobs", RankSchoolListRes),
  getBusinessCircleRecommend: post("/companyCenter/bigdata/area/jobs", RankBusinessListRes),
  getHotSchoolList: post("/companyCenter/bigdata/school/other/area", listData(RankSchoolOtherRes)),
  getHotBusinessList: post("/companyCenter/bigdata/area/other/area", listData(RankBusinessOtherRes)),
};

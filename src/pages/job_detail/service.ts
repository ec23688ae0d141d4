import { post } from "../../http/endpoint";
import { list, numOrNull, record, textOrNull } from "../../json/record";
import { WorkDetailPageEntity } from "./records";

/** Somebody who looks at a job or has applied for it. */
export class ApplysBean extends record({ logo: textOrNull, name: textOrNull }) {}

export class FamousBroadcastEntity extends record({
  logo: textOrNull,
  /** How many people follow the job. */
  count: numOrNull,
  views: list(ApplysBean),
  applys: list(ApplysBean),
}) {
  /** The lines to show, made from all of the above. */
  displayList: ApplysBean[] = [];
}

export const JobService = {
  /** The page data of one job; the form holds {partJobId, displayType, seckill} as JSON text in "bizParam". */
  requestJobDetail: post("/plate/general/flow/job_detail", WorkDetailPageEntity),
  getDetailBroadcast: post("/jobCenter/userApp/partJob/getDetailBroadcast", FamousBroadcastEntity),
  /** Data: the id of the new favourite. */
  addCollect: post("/evaluateCenter/partJobFavorite/add", (data) => data),
  cancelCollect: post("/evaluateCenter/partJobFavorite/delete", (data) => data),
};

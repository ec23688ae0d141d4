import { change, post } from "#http/endpoint";
import { jsonToString } from "#json/json_safety";
import { boolOrNull, list, listOf, numOrNull, record, textOrNull } from "#json/record";
import { WorkDetailPageEntity } from "./records";

/** Somebody who looks at a job or has applied for it. */
export class ApplysBean extends record({ logo: textOrNull, name: textOrNull }) {}

export class FamousBroadcastEntity extends record({
  logo: textOrNull,
  /** How many people follow the job. */
  count: numOrNull,
  views: list(ApplysBean),
  applys: list(ApplysBean),
}) {}

/** Ids of further jobs to swipe to. */
export class JobDetailListEntity extends record({
  results: listOf(jsonToString),
  isEnd: boolOrNull,
  callbackToken: textOrNull,
}) {}

export const JobService = {
  requestJobDetail: post("/plate/general/flow/job_detail", WorkDetailPageEntity),
  getDetailBroadcast: post("/jobCenter/userApp/partJob/getDetailBroadcast", FamousBroadcastEntity),
  /** Data: the id of the new favourite. */
  addCollect: change("/evaluateCenter/partJobFavorite/add"),
  cancelCollect: change("/evaluateCenter/partJobFavorite/delete"),
};

const displayType = 3;

/** The page data of one job. An answer without any fails. */
export async function fetchJobDetail(
  partJobId: string,
  params: { seckill?: string } = {},
): Promise<WorkDetailPageEntity> {
  const bizParam = JSON.stringify({ partJobId, displayType, ...params });
  const pageEntity = await JobService.requestJobDetail({ bizParam });
  if (!pageEntity) throw new Error("The answer holds no job");
  return pageEntity;
}

const leastFollowers = 3;

/** Lines about who signs up for a job, follows it and looks at it; none when there are only followers. */
export async function loadDetailBroadcast(partJobId: string): Promise<ApplysBean[]> {
  const data = await JobService.getDetailBroadcast({ partJobId });
  if (!data) return [];
  const tell = (people: ApplysBean[] | null, doing: string) =>
    (people ?? []).map(({ logo, name }) => new ApplysBean({ logo, name: (name || "Mor**") + doing }));
  const followers = Math.max(leastFollowers, data.count ?? 0);
  const lines = [
    ...tell(data.applys, "刚刚报名成功"),
    new ApplysBean({ logo: data.logo, name: `${followers}人正在关注` }),
    ...tell(data.views, "正在浏览"),
  ];
  return lines.length > 1 ? lines : [];
}

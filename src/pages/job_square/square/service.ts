import { HostLocationPlugin } from "#bridge/host_location_plugin";
import { post } from "#http/endpoint";
import { fetchModule, ModuleParam } from "#http/module_api";
import { listData } from "#http/readers";
import { type DataJsonResult, JobSquareRecommendListEntity } from "./records";
import { JobSquareSeckillEntity } from "./seckill_records";

const feedId = 2;
const seckillGroup = 1198;

const getRecommendList = post("/bffCoc/dataAgg/execute", JobSquareRecommendListEntity);

export const JobSquareService = {
  /** One page of the feed; null when the answer holds none. */
  async getFeedPage(pageNum: number, pageSize: number): Promise<DataJsonResult | null> {
    const params = await HostLocationPlugin.assembleParams({ pageNum, pageSize });
    const dataAggParamJson = JSON.stringify({ [feedId]: JSON.stringify(params) });
    const parts = (await getRecommendList({ dataAggId: feedId, dataAggParamJson }))?.dataJson;
    if (parts?.length === 0) throw new TypeError("The answer holds no feed");
    return parts?.[0]?.dataJson ?? null;
  },

  /** The slots of the day's flash sale. */
  getSeckillSlots: async () =>
    (await fetchModule(new ModuleParam(seckillGroup, listData(JobSquareSeckillEntity)))) ?? [],
};
